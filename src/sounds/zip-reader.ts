// Reads ZIP archives file by file. The browser unpacks beside the page, which goes on meanwhile, and an archive's list
// tells how large everything is before anything of it is unpacked.

const LIST_END = { signature: 0x06054b50, size: 22, maxCommentSize: 0xffff };
const LISTED_FILE = { signature: 0x02014b50, size: 46 };
const FILE_HEADER_SIZE = 30;
const STORED = 0;
const DEFLATED = 8;

export interface ZippedFile {
  /** When it is unpacked, as the archive has it. */
  size: number;
  /** `whenRead` hears of every part, in bytes. */
  unpack(whenRead?: (size: number) => void): Promise<Blob>;
}

/** The files by their names. */
export async function readZipArchive(archive: Blob): Promise<Map<string, ZippedFile>> {
  const tail = archive.slice(-LIST_END.size - LIST_END.maxCommentSize);
  const end = findListEnd(await readView(tail));
  const count = end.getUint16(10, true);
  const start = end.getUint32(16, true);
  const list = await readView(archive.slice(start, start + end.getUint32(12, true)));
  const files = new Map<string, ZippedFile>();
  let offset = 0;
  for (let index = 0; index < count; index++) {
    if (list.getUint32(offset, true) !== LISTED_FILE.signature) throw new Error('The list is damaged.');
    const method = list.getUint16(offset + 10, true);
    const packedSize = list.getUint32(offset + 20, true);
    const size = list.getUint32(offset + 24, true);
    const nameSize = list.getUint16(offset + 28, true);
    const headerStart = list.getUint32(offset + 42, true);
    const nameStart = offset + LISTED_FILE.size;
    const name = new TextDecoder().decode(new Uint8Array(list.buffer, nameStart, nameSize));
    files.set(name, {
      size,
      async unpack(whenRead) {
        const header = await readView(archive.slice(headerStart, headerStart + FILE_HEADER_SIZE));
        const contentStart =
          headerStart + FILE_HEADER_SIZE + header.getUint16(26, true) + header.getUint16(28, true);
        const packed = archive.slice(contentStart, contentStart + packedSize);
        if (method !== STORED && method !== DEFLATED) throw new Error(`${name} is packed in an unknown way.`);
        return readAll(method === STORED ? packed.stream() : inflate(packed), size, whenRead);
      },
    });
    offset = nameStart + nameSize + list.getUint16(offset + 30, true) + list.getUint16(offset + 32, true);
  }
  return files;
}

async function readView(part: Blob): Promise<DataView<ArrayBuffer>> {
  return new DataView(await part.arrayBuffer());
}

/** A comment may follow it. */
function findListEnd(tail: DataView<ArrayBuffer>): DataView {
  for (let offset = tail.byteLength - LIST_END.size; offset >= 0; offset--) {
    if (tail.getUint32(offset, true) === LIST_END.signature) return new DataView(tail.buffer, offset);
  }
  throw new Error('This is no ZIP archive.');
}

function inflate(packed: Blob): ReadableStream<Uint8Array<ArrayBuffer>> {
  return packed.stream().pipeThrough(new DecompressionStream('deflate-raw'));
}

/** Stops where there is more than the archive has told. */
async function readAll(
  stream: ReadableStream<Uint8Array<ArrayBuffer>>,
  size: number,
  whenRead: (size: number) => void = () => {},
): Promise<Blob> {
  const reader = stream.getReader();
  const parts: Uint8Array<ArrayBuffer>[] = [];
  let left = size;
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    left -= part.value.length;
    if (left < 0) break;
    parts.push(part.value);
    whenRead(part.value.length);
  }
  if (left === 0) return new Blob(parts);
  await reader.cancel();
  throw new Error('The archive does not tell the truth about its files.');
}
