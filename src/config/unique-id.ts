/** Null on pages without a secure connection. */
export function createUuid(): string | null {
  return globalThis.crypto?.randomUUID?.() ?? null;
}

export function createTimeId(): string {
  return `${Date.now()}-${Math.floor(Math.random() * 1_000_000)}`;
}
