import type { Navigation } from '../../../../base/navigation';
import type { Told } from '../core/records';
import type { ENodeBDetailsParams } from '../core/ways';

export interface NodeTarget {
  readonly enodeB: string;
  readonly customerId: string;
  readonly customerName?: Told;
  /** Of the audit that the user chose; the newest one counts without it. */
  readonly auditDate?: string;
}

export function targetOf(navigation: Navigation): NodeTarget {
  const { item, customerId, customerName, chosenAudit } = navigation.state.params as ENodeBDetailsParams;
  const isMeant = chosenAudit?.enodeB === item.enodeB && chosenAudit.customerId === customerId;
  return { enodeB: item.enodeB, customerId, customerName, auditDate: isMeant ? chosenAudit?.auditDate : undefined };
}
