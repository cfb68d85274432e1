/*
 * Turns a picture of palette indices into the bytes of a PNG or of an 8-bit bitmap, in memory.
 * Both encoders expect one byte for a pixel, rows packed from the top without padding, and at most
 * 256 palette entries. The PNG is a run of chunks with a checksum each; the bitmap is one zeroed
 * buffer filled in at fixed offsets.
 */
import { deflateSync } from 'node:zlib';

/** A picture of palette indices. Colours are red, green, blue, alpha. */
export interface IndexedImage {
  width: number;
  height: number;
  indices: Uint8Array;
  palette: (readonly [number, number, number, number])[];
}

const CRC_TABLE = Uint32Array.from({ length: 256 }, (_, n) => {
  let c = n;
  for (let bit = 0; bit < 8; bit++) c = c & 1 ? 0xedb88320 ^ (c >>> 1) : c >>> 1;
  return c >>> 0;
});

function crc32(bytes: Uint8Array): number {
  let c = 0xffffffff;
  for (const byte of bytes) c = CRC_TABLE[(c ^ byte) & 255] ^ (c >>> 8);
  return (c ^ 0xffffffff) >>> 0;
}

function pngChunk(name: string, data: Uint8Array): Buffer {
  const chunk = Buffer.alloc(data.length + 12);
  chunk.writeUInt32BE(data.length, 0);
  chunk.write(name, 4, 'latin1');
  chunk.set(data, 8);
  // The checksum covers the name and the data but not the length, so both must be in place before
  // it is taken.
  chunk.writeUInt32BE(crc32(chunk.subarray(4, data.length + 8)), data.length + 8);
  return chunk;
}

/** No gamma or profile chunk: the page compares exact colours. */
export function encodePng(image: IndexedImage): Buffer {
  const { width, height, indices, palette } = image;
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 3, 0, 0, 0], 8);
  // Each row has one byte in front for its filter; alloc leaves it 0, which means unfiltered.
  const rows = Buffer.alloc((width + 1) * height);
  for (let y = 0; y < height; y++)
    rows.set(indices.subarray(y * width, (y + 1) * width), y * (width + 1) + 1);
  const chunks = [
    pngChunk('IHDR', header),
    pngChunk('PLTE', Buffer.from(palette.flatMap((colour) => colour.slice(0, 3)))),
  ];
  // Without this chunk all entries count as opaque. It has to stand between PLTE and IDAT.
  if (palette.some((colour) => colour[3] < 255)) {
    chunks.push(pngChunk('tRNS', Buffer.from(palette.map((colour) => colour[3]))));
  }
  chunks.push(
    pngChunk('IDAT', deflateSync(rows, { level: 9, memLevel: 9 })),
    pngChunk('IEND', Buffer.alloc(0)),
  );
  return Buffer.concat([Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]), ...chunks]);
}

/** An uncompressed 8-bit bitmap with its rows from the bottom up. */
export function encodeBmp(image: IndexedImage): Buffer {
  const { width, height, indices, palette } = image;
  // Bitmap rows end on a multiple of four bytes: a width of 5 takes 8.
  const stride = (width + 3) & ~3;
  const offset = 14 + 40 + 256 * 4;
  const file = Buffer.alloc(offset + stride * height);
  file.write('BM', 0, 'latin1');
  file.writeUInt32LE(file.length, 2);
  file.writeUInt32LE(offset, 10);
  file.writeUInt32LE(40, 14);
  file.writeInt32LE(width, 18);
  file.writeInt32LE(height, 22);
  file.writeUInt16LE(1, 26);
  file.writeUInt16LE(8, 28);
  file.writeUInt32LE(stride * height, 34);
  file.writeUInt32LE(256, 46);
  // Colours are stored blue first and lose their alpha; table entries beyond the palette stay
  // black.
  for (const [i, [r, g, b]] of palette.entries()) file.set([b, g, r, 0], 54 + i * 4);
  for (let y = 0; y < height; y++) {
    file.set(indices.subarray(y * width, (y + 1) * width), offset + (height - 1 - y) * stride);
  }
  return file;
}
