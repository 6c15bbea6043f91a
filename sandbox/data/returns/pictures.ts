import { deflateSync } from 'node:zlib';
import { Chance } from '../chance';

const WIDTH = 480;
const HEIGHT = 360;

function checksum(bytes: Buffer): number {
  let sum = -1;
  for (const byte of bytes) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit += 1) sum = (sum >>> 1) ^ (sum & 1 ? 0xedb88320 : 0);
  }
  return ~sum >>> 0;
}

/** Writes one part of a PNG file. */
function chunk(type: string, content: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type), content]);
  const length = Buffer.alloc(4);
  const check = Buffer.alloc(4);
  length.writeUInt32BE(content.length);
  check.writeUInt32BE(checksum(body));
  return Buffer.concat([length, body, check]);
}

/** The photo of a scrapped unit: a housing with cooling ribs and a burnt spot. */
export function pictureOf(complaintId: string, number: number): Buffer {
  const chance = new Chance(`${complaintId} ${number}`);
  const burnX = 90 + chance.below(300);
  const burnY = 80 + chance.below(200);
  const burnt = 30 + chance.below(60);
  const rib = 14 + chance.below(14);
  const colours = [chance.below(30), chance.below(30), chance.below(30)];
  const rows = Buffer.alloc((WIDTH * 3 + 1) * HEIGHT);
  for (let y = 0; y < HEIGHT; y += 1) {
    for (let x = 0; x < WIDTH; x += 1) {
      const isHousing = x > 40 && x < WIDTH - 40 && y > 30 && y < HEIGHT - 30;
      const metal = isHousing ? 150 + (x % rib < rib / 2 ? 30 : 0) - y / 6 : 70 + y / 8;
      const fire = Math.max(0, 1 - Math.hypot(x - burnX, y - burnY) / burnt);
      const light = metal * (1 - fire) + chance.below(12);
      for (const [channel, colour] of colours.entries()) {
        const glow = channel === 0 ? fire * 60 : 0;
        rows[y * (WIDTH * 3 + 1) + 1 + x * 3 + channel] = Math.min(255, Math.max(0, light + colour + glow));
      }
    }
  }
  const head = Buffer.alloc(13);
  head.writeUInt32BE(WIDTH, 0);
  head.writeUInt32BE(HEIGHT, 4);
  // Three colours with eight bits each.
  head.set([8, 2], 8);
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  return Buffer.concat([
    signature,
    chunk('IHDR', head),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** Lists all pictures of a returned unit. Only picture number `asked`, counted from 1, has its content. */
export function picturesOf(complaintId: string, asked: number) {
  const count = 1 + new Chance(complaintId).below(5);
  return Array.from({ length: count }, (_, index) => ({
    inpComplaintId: complaintId,
    complaintId,
    pictureNumber: index + 1,
    fileName: `scrap_${index + 1}.png`,
    count,
    picture: index + 1 === asked ? pictureOf(complaintId, asked).toString('base64') : '',
  }));
}
