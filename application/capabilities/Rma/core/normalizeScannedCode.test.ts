import { normalizeScannedCode, type ScannedCodeKind } from './normalizeScannedCode';

test.each<[scanned: string, kind: ScannedCodeKind | undefined, carrier: string | undefined, taken: string]>([
  ['1PABC 123 45/00 R1A', 'PartId', undefined, 'ABC12345/00 R1A'],
  ['1/pABC 123', 'PartId', undefined, 'ABC123'],
  ['1pAB  CD', 'PartId', undefined, 'ABCD'],
  ['ABC 123', 'PartId', undefined, 'ABC 123'],
  ['A'.repeat(30), 'PartId', undefined, 'A'.repeat(26)],
  ['SA1B2C3D4E5', 'SerialId', undefined, 'A1B2C3D4E5'],
  ['SA1B2C3D4E', 'SerialId', undefined, 'SA1B2C3D4E'],
  [`s${'7'.repeat(25)}`, 'SerialId', undefined, '7'.repeat(20)],
  ['1234567890123456789012', 'Waybill', 'FEDEX', '890123456789012'],
  ['1234567890123456ABCDEFGHIJKL789012', 'Waybill', 'FEDEX', 'ABCDEFGHIJKL'],
  ['K7Q9X2M+ABC', 'Waybill', 'PANALPINA', 'ABC-K7Q9X2M'],
  ['12+34', 'Waybill', 'PANALPINA', ''],
  ['1+2+ABC', 'Waybill', 'PANALPINA', ''],
  ['12345', 'Waybill', 'PANALPINA', '12345'],
  ['12R345', 'Waybill', 'TNT1', '345'],
  ['G12K45J7', 'Waybill', 'TNT1', '2K45'],
  ['G12K45J7', 'Waybill', 'TNT', 'G12K45J7'],
  ['7'.repeat(40), 'Waybill', undefined, '7'.repeat(30)],
  [`1P ${'7'.repeat(40)}`, undefined, undefined, `1P ${'7'.repeat(40)}`],
])('the code %s, scanned as %s of the carrier %s, gives %s', (scanned, kind, carrier, taken) => {
  expect(normalizeScannedCode(scanned, kind, carrier)).toBe(taken);
});
