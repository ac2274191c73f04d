import { crc32, deflateSync } from 'node:zlib';

import { luckOf } from '../luck';

const SIZE = 420;
/** Width of a thread, in pixels. */
const WIDTH = 6;

/** A picture of a woven cloth, as a PNG file that any program opens. */
export function swatch(colour: string): Uint8Array<ArrayBuffer> {
  const [red, green, blue] = [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));
  const luck = luckOf(colour);
  const threads = () => Array.from({ length: SIZE / WIDTH }, () => luck.between(0.86, 1.08));
  const [warp, weft] = [threads(), threads()];

  const rows = Buffer.alloc(SIZE * (1 + SIZE * 3));
  for (let y = 0; y < SIZE; y++) {
    for (let x = 0; x < SIZE; x++) {
      const [column, row] = [Math.floor(x / WIDTH), Math.floor(y / WIDTH)];
      const isWarp = (column + row) % 2 === 0;
      // Threads are shaded as round: darker at their edges, and where they pass under another
      // thread.
      const across = ((isWarp ? x : y) % WIDTH) / (WIDTH - 1) - 0.5;
      const along = ((isWarp ? y : x) % WIDTH) / (WIDTH - 1) - 0.5;
      const light = (isWarp ? warp[column]! : weft[row]!) * (1 - across ** 2 - 0.6 * along ** 2);
      const at = y * (1 + SIZE * 3) + 1 + x * 3;
      for (const [i, part] of [red!, green!, blue!].entries()) {
        rows[at + i] = Math.min(255, Math.round(part * light));
      }
    }
  }
  return pngOf(rows);
}

/** Encodes rows of RGB pixels as a PNG file. Each row starts with a zero, its filter type. */
function pngOf(rows: Buffer): Uint8Array<ArrayBuffer> {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(SIZE, 0);
  header.writeUInt32BE(SIZE, 4);
  // Bit depth 8 and colour type 2, which is RGB.
  header.set([8, 2], 8);
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  const parts = [part('IHDR', header), part('IDAT', deflateSync(rows)), part('IEND')];
  return new Uint8Array(Buffer.concat([signature, ...parts]));
}

function part(name: string, content = Buffer.alloc(0)): Buffer {
  const named = Buffer.concat([Buffer.from(name), content]);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(content.length);
  check.writeUInt32BE(crc32(named));
  return Buffer.concat([length, named, check]);
}
