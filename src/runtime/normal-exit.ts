// The game ends its program by throwing an error, so a normal end must be told from a real failure.

/** What the glue logs, in lower case, when the game can't be resumed: because it has ended, or failed. */
const RESUME_FAILURE_TEXT = 'asyncify wakeup failed';

export function isNormalRuntimeExit(text: string, status: number | null = null): boolean {
  if (status === 0) return true;
  const failure = text.toLowerCase();
  if (failure.includes('exitstatus') && failure.includes('exit(0)')) return true;
  if (failure.includes('program terminated with exit(0)')) return true;
  // A real failure is described after the phrase.
  const [, cause] = failure.split(RESUME_FAILURE_TEXT);
  return cause !== undefined && !/[\p{L}\p{N}]/u.test(cause);
}

export function isResumeFailureLine(text: unknown): boolean {
  return typeof text === 'string' && text.toLowerCase().includes(RESUME_FAILURE_TEXT);
}
