// The page's one switch for diagnostic lines. Warnings and errors go to the console directly, always.

let isEnabled = false;

export function isAppLoggingEnabled(): boolean {
  return isEnabled;
}

export function setAppLoggingEnabled(enabled: boolean): void {
  isEnabled = enabled;
}

export function logAppLine(text: string, ...details: unknown[]): void {
  if (isEnabled) console.log(text, ...details);
}
