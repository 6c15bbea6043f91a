import type { Navigation } from '../../../../base/navigation';

export interface ChosenAudit {
  readonly customerId: string;
  readonly enodeB: string;
  readonly auditDate: string;
}

export interface ENodeBDetailsParams {
  readonly item: { readonly enodeB: string };
  readonly customerId: string;
  readonly customerName?: string;
  /** From the list of a node's audits. It stays in the parameters when the open screen goes on to another node. */
  readonly chosenAudit?: ChosenAudit;
}

export interface NodeTarget {
  readonly enodeB: string;
  readonly customerId: string;
  readonly customerName?: string;
  /** Of the audit that the user chose; the newest one counts without it. */
  readonly auditDate?: string;
}

export function targetOf(navigation: Navigation): NodeTarget {
  const { item, customerId, customerName, chosenAudit } = navigation.state.params as ENodeBDetailsParams;
  const isMeant = chosenAudit?.enodeB === item.enodeB && chosenAudit.customerId === customerId;
  return { enodeB: item.enodeB, customerId, customerName, auditDate: isMeant ? chosenAudit?.auditDate : undefined };
}
