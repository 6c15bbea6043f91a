import { type Navigation, paramsOf } from '../../../../base/navigation';
import type { Told } from '../core/records';

export interface NodeTarget {
  readonly enodeB: string;
  readonly customerId: string;
  readonly customerName?: Told;
  /** The date of the audit that the user has chosen. Without it, the newest one is shown. */
  readonly auditDate?: string;
}

export function targetOf(navigation: Navigation): NodeTarget {
  const { item, customerId, customerName, chosenAudit } = paramsOf<'ENodeBDetails'>(navigation);
  const isMeant = chosenAudit?.enodeB === item.enodeB && chosenAudit.customerId === customerId;
  return { enodeB: item.enodeB, customerId, customerName, auditDate: isMeant ? chosenAudit?.auditDate : undefined };
}
