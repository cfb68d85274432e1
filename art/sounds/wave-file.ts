/*
 * Packs samples from -1 to 1 into the bytes of an uncompressed WAV file: a fixed header, then the
 * samples in order.
 */
import { SAMPLE_RATE, type Signal } from './signal';

const HEADER_BYTES = 44;

/** A WAV file with one channel of 16 bits. */
export function encodeWaveFile(signal: Signal): Uint8Array<ArrayBuffer> {
  const dataBytes = signal.length * 2;
  const view = new DataView(new ArrayBuffer(HEADER_BYTES + dataBytes));
  const writeText = (offset: number, text: string) => {
    for (let index = 0; index < text.length; index += 1)
      view.setUint8(offset + index, text.charCodeAt(index));
  };
  writeText(0, 'RIFF');
  // This size leaves out the first 8 bytes: 1000 samples make 2000 bytes of data and 2036 here.
  view.setUint32(4, HEADER_BYTES - 8 + dataBytes, true);
  writeText(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, SAMPLE_RATE, true);
  view.setUint32(28, SAMPLE_RATE * 2, true);
  view.setUint16(32, 2, true);
  view.setUint16(34, 16, true);
  writeText(36, 'data');
  view.setUint32(40, dataBytes, true);
  signal.forEach((sample, index) => {
    // setInt16 wraps round beyond its range, so a sample must not pass 1 in size.
    view.setInt16(HEADER_BYTES + index * 2, Math.round(sample * 32_767), true);
  });
  return new Uint8Array(view.buffer);
}
