const NAMES = {
  copyright: 0,
  family: 1,
  style: 2,
  unique: 3,
  full: 4,
  version: 5,
  postScript: 6,
  licence: 13,
  url: 14,
};
export type FontNames = Readonly<Partial<Record<keyof typeof NAMES, string>>>;

const WINDOWS = { platform: 3, encoding: 1, language: 0x409 };

function nameTable(names: FontNames): Buffer {
  const entries = (Object.keys(NAMES) as (keyof typeof NAMES)[]).flatMap((key) => {
    const text = names[key];
    return text ? [{ id: NAMES[key], text: Buffer.from(text, 'utf16le').swap16() }] : [];
  });
  const head = Buffer.alloc(6 + entries.length * 12);
  head.writeUInt16BE(entries.length, 2);
  head.writeUInt16BE(head.length, 4);
  let offset = 0;
  for (const [index, { id, text }] of entries.entries()) {
    const record = [WINDOWS.platform, WINDOWS.encoding, WINDOWS.language, id, text.length, offset];
    for (const [field, value] of record.entries()) head.writeUInt16BE(value, 6 + index * 12 + field * 2);
    offset += text.length;
  }
  return Buffer.concat([head, ...entries.map(({ text }) => text)]);
}

const padded = (table: Buffer) => Buffer.concat([table, Buffer.alloc(-table.length & 3)]);

function checksum(bytes: Buffer): number {
  let sum = 0;
  for (let at = 0; at < bytes.length; at += 4) sum = (sum + bytes.readUInt32BE(at)) >>> 0;
  return sum;
}

/** Renames a TrueType font. Phones find a font by the names inside its file. */
export function renameFont(font: Buffer, names: FontNames): Buffer {
  const count = font.readUInt16BE(4);
  const tables = Array.from({ length: count }, (_, index) => {
    const record = 12 + index * 16;
    const tag = font.toString('latin1', record, record + 4);
    const start = font.readUInt32BE(record + 8);
    const table = font.subarray(start, start + font.readUInt32BE(record + 12));
    return { tag, table: tag === 'name' ? nameTable(names) : Buffer.from(table) };
  });
  const head = tables.find(({ tag }) => tag === 'head')?.table;
  if (!head) throw new Error('The font has no head table.');
  head.writeUInt32BE(0, 8);

  const directory = Buffer.from(font.subarray(0, 12 + count * 16));
  let offset = directory.length;
  for (const [index, { table }] of tables.entries()) {
    const record = 12 + index * 16;
    directory.writeUInt32BE(checksum(padded(table)), record + 4);
    directory.writeUInt32BE(offset, record + 8);
    directory.writeUInt32BE(table.length, record + 12);
    offset += padded(table).length;
  }
  const whole = () => Buffer.concat([directory, ...tables.map(({ table }) => padded(table))]);
  // The format demands this: a fixed number, less the checksum of the whole file.
  head.writeUInt32BE((0xb1b0afba - checksum(whole())) >>> 0, 8);
  return whole();
}
