/** A tree. Each element is the list of its occurrences, and one that holds nothing but text is that text. */
export type XmlNode = string | { readonly [element: string]: readonly XmlNode[] };

/** Whether a text is a page, where something else was asked for. */
export const isPage = (text: string): boolean => text.trimStart().startsWith('<');

export async function parseXml(text: string): Promise<XmlNode> {
  const { XMLParser } = await import('fast-xml-parser');
  return new XMLParser({ isArray: () => true, parseTagValue: false }).parse(text, true);
}

/** Follows the path through the first occurrence of each element, and answers all occurrences of the last one. */
export function elements(node: XmlNode | undefined, ...path: readonly string[]): readonly XmlNode[] {
  const [name = '', ...rest] = path;
  if (typeof node !== 'object') return [];
  const found = node[name] ?? [];
  return rest.length ? elements(found[0], ...rest) : found;
}

export function textAt(node: XmlNode | undefined, ...path: readonly string[]): string | undefined {
  const [first] = elements(node, ...path);
  return typeof first === 'string' ? first : undefined;
}

/** The gateway's own words for why it refuses a sign-in. */
export const errorTexts = (answer: XmlNode): string[] =>
  elements(answer, 'AuthenticateResponse', 'AuthenticationRequirements', 'Requirements', 'Requirement')
    .filter((requirement) => textAt(requirement, 'Credential', 'ID') === 'ERROR')
    .map((requirement) => textAt(requirement, 'Label', 'Text') ?? '');

const NAMED: Readonly<Record<string, string>> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };

const decoded = (text: string) =>
  text.replace(/&(?:#x([0-9a-f]{1,6})|#(\d{1,7})|(\w+));/gi, (whole, hexadecimal, decimal, name) => {
    if (name) return NAMED[name] ?? whole;
    const code = hexadecimal ? Number.parseInt(hexadecimal, 16) : Number(decimal);
    return code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });

// Comments, scripts and the like are matched first, so that nothing inside them counts as an element.
const INPUTS =
  /<!--[\s\S]*?-->|<(script|style|textarea|title)\b[\s\S]*?<\/\1\s*>|<input\b((?:"[^"]*"|'[^']*'|[^'">])*)>/gi;
const ATTRIBUTES = /([^\s=/"']+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+)))?/g;

function attributes(text: string): Map<string, string> {
  const all = new Map<string, string>();
  for (const [, name = '', ...values] of text.matchAll(ATTRIBUTES)) {
    const key = name.toLowerCase();
    if (!all.has(key)) all.set(key, decoded(values.find((value) => value !== undefined) ?? ''));
  }
  return all;
}

/** The values of the inputs in an HTML page. If several have the same name, the last one counts. */
export function extractSAMLData<Name extends string>(
  html: string,
  names: readonly Name[],
): Partial<Record<Name, string>> {
  const found: Partial<Record<Name, string>> = {};
  for (const [, , text] of html.matchAll(INPUTS)) {
    const input = attributes(text ?? '');
    const name = names.find((one) => one === input.get('name'));
    const value = input.get('value');
    if (name && value !== undefined) found[name] = value;
  }
  return found;
}
