/** False when the browser refuses in every way. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copySelectedText(text);
  }
}

/** For pages that are not served securely, which have no clipboard. */
function copySelectedText(text: string): boolean {
  const field = document.createElement('textarea');
  field.className = 'vrl-copied-text';
  field.value = text;
  document.body.append(field);
  field.focus();
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  return isCopied;
}
