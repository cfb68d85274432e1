/** Ends all that the game still asks and shows after a death. */
export const LAST_ANSWERS: readonly string[] = Array(8).fill('Escape');
