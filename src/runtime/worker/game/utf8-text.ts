const encoder = new TextEncoder();

/** The text up to the last whole character that fits into so many bytes of UTF-8. */
export function cutToUtf8Bytes(text: string, maxBytes: number): string {
  // Encoding into a short buffer stops before a character that doesn't fit.
  const { read } = encoder.encodeInto(text, new Uint8Array(Math.max(0, maxBytes)));
  return text.slice(0, read);
}
