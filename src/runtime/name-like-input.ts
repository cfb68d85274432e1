/** Whether an input may be a typed name. Only the logs of page and worker depend on it. */
export function isLikelyNameInput(input: unknown): boolean {
  if (typeof input !== 'string') return false;
  const text = input.trim();
  if (text.length < 2 || text.length > 30 || text.startsWith('__')) return false;
  return /^\p{L}[\p{L}\p{N} _'-]*$/u.test(text);
}
