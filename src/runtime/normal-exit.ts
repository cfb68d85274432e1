// The game ends its program by throwing an error, so a normal end must be told from a real failure.

/** The glue logs it with the failure when the game can't be resumed: because it has ended, or broken down. */
export const RESUME_FAILURE_LINE = 'Asyncify wakeUp failed:';

export function isNormalRuntimeExit(text: string, status: number | null = null): boolean {
  if (status === 0) return true;
  const failure = text.toLowerCase();
  if (failure.includes('exitstatus') && failure.includes('exit(0)')) return true;
  if (failure.includes('program terminated with exit(0)')) return true;
  // A real failure is described after the phrase.
  const [, cause] = failure.split('asyncify wakeup failed');
  return cause !== undefined && !/[\p{L}\p{N}]/u.test(cause);
}
