import { COLLECTION } from './constants';

/**
 * To refresh a list of nodes, the name also says which system manages the node: `NODE|OSS` on the server, `NODE (OSS)`
 * for the user. All other collections only name the node.
 */
const hasSource = (report: string) => report.toLowerCase() === COLLECTION.REFRESH_NODE_LIST.toLowerCase();

interface NodeWithSource {
  readonly node: string;
  readonly source: string;
}

/** Splits a name as the user reads it. Answers nothing if it names no system. */
export function splitNodeName(name: string): NodeWithSource | undefined {
  // The name of a node may hold blanks and brackets, too.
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
