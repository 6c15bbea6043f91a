import type { NodeAuditDetails } from './records';

/** The version of a node's software, with its number in brackets. */
export const softwareOf = ({ swVersion, swNumber }: Pick<NodeAuditDetails, 'swVersion' | 'swNumber'>): string =>
  [swVersion, swNumber && `(${swNumber})`].filter(Boolean).join(' ') || '-';
