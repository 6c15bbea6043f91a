export type ScannedCodeKind = 'PartId' | 'SerialId' | 'Waybill';

/** Labels have "1P" before a part number, and blanks in it. " R" begins the revision, which stays as it is. */
function partIdOf(code: string): string {
  const marked = code.replace(/^1\/?P/i, '');
  if (marked === code) return code;
  const revision = marked.indexOf(' R');
  const end = revision < 0 ? marked.length : revision;
  return marked.slice(0, end).replaceAll(' ', '') + marked.slice(end);
}

/** Labels have an "S" before long serial numbers. */
const serialIdOf = (code: string): string => (code.length > 10 ? code.replace(/^s/i, '') : code);

/** Some carriers add other characters to the number of a shipment. */
function waybillOf(code: string, carrier: string): string {
  if (carrier === 'FEDEX') {
    if (code.length === 22) return code.slice(7);
    return code.length > 29 ? code.slice(16, 28) : code;
  }
  if (carrier === 'PANALPINA' && code.includes('+')) {
    const [, number, station] = /^([^+]*)\+(.{3})$/.exec(code) ?? [];
    return station ? `${station}-${number}` : '';
  }
  if (/^TNT./.test(carrier)) {
    if (code[2] === 'R') return code.slice(3);
    return code.startsWith('G') ? code.slice(2, -2) : code;
  }
  return code;
}

/** Takes the number out of a scanned code, and cuts it to the length of its field. */
export function normalizeScannedCode(code: string, kind?: ScannedCodeKind, carrier = ''): string {
  switch (kind) {
    case 'PartId':
      return partIdOf(code).slice(0, 26);
    case 'SerialId':
      return serialIdOf(code).slice(0, 20);
    case 'Waybill':
      return waybillOf(code, carrier).slice(0, 30);
    default:
      return code;
  }
}
