// The game program ends by a failure that runs through it, so both threads have to tell an end from a fault.

/** What the glue logs, in lower case, when the game can't be resumed: because it has ended, or failed. */
const RESUME_FAILURE_TEXT = 'asyncify wakeup failed';

export function isNormalRuntimeExit(text: string, status: number | null = null): boolean {
  if (status === 0) return true;
  const failure = text.toLowerCase();
  if (failure.includes('exitstatus') && failure.includes('exit(0)')) return true;
  if (failure.includes('program terminated with exit(0)')) return true;
  // Words behind the phrase say what went wrong.
  const [, cause] = failure.split(RESUME_FAILURE_TEXT);
  return cause !== undefined && !/[\p{L}\p{N}]/u.test(cause);
}

export function isResumeFailureLine(text: unknown): boolean {
  return typeof text === 'string' && text.toLowerCase().includes(RESUME_FAILURE_TEXT);
}
