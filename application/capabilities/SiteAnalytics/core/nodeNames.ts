import { COLLECTION } from './constants';

/**
 * Nodes whose list is to be refreshed are named with the system that manages them: `NODE|OSS` on the server,
 * `NODE (OSS)` for the user. All other collections name the node alone.
 */
const hasSource = (report: string) => report.toLowerCase() === COLLECTION.REFRESH_NODE_LIST.toLowerCase();

interface NodeWithSource {
  readonly node: string;
  readonly source: string;
}

/** Takes a name apart that the user has read. It gives nothing when the name tells no source. */
export function splitNodeName(name: string): NodeWithSource | undefined {
  // Names of nodes hold blanks and brackets too.
  const [, node, source] = /^(.+) \(([^()]+)\)$/.exec(name) ?? [];
  return node && source ? { node, source } : undefined;
}

/** The name as the server keeps it. */
export function encodeNodeName(name: string, report: string): string {
  const parts = hasSource(report) ? splitNodeName(name) : undefined;
  return parts ? `${parts.node}|${parts.source}` : name;
}

/** The names as the user reads them. */
export const decodeNodeNames = (names: readonly string[], report: string): readonly string[] =>
  hasSource(report) ? names.map((name) => (name.includes('|') ? `${name.replace('|', ' (')})` : name)) : names;
