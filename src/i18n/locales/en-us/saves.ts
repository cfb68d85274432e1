/**
 * Holds the English wording for listing, loading, deleting and overwriting saved games, and for
 * the cases where a game may not start. Functions insert names, dates and reasons that the caller
 * supplies as finished text. The warnings about overwriting and unreadable saves state what could
 * be lost, so shortening them must not drop that part.
 */
export const saves = {
  sections: {
    manual: 'Manual Saves',
    autosave: 'Autosaves',
  },
  deleteTitle: 'Delete Saved Game?',
  deleteMessage: (name: string) => `Are you sure you want to delete ${name}?`,
  overwriteTitle: 'Overwrite Saved Game?',
  // Quotes the name so that a name with spaces stays recognizable, and says that the old game
  // would give way to a new character.
  overwriteMessage: (name: string) =>
    `A saved game named "${name}" already exists. Do you want to overwrite it with a new character?`,
  loadExisting: 'Load Existing Save',
  tryAgain: 'Try again',
  openElsewhere: {
    title: (build: string) => `${build} is open elsewhere`,
    // An empty heroName is falsy and selects the neutral wording: "Ada" begins the sentence with
    // the quoted name, an empty name with "A hero". Without this case the message would open with
    // a pair of empty quotes.
    message: (heroName: string) =>
      `${heroName ? `"${heroName}"` : 'A hero'} is being played in another tab or window of this browser. Play on there, or leave that game first.`,
  },
  keep: {
    title: 'Keep your heroes',
    message:
      'Your heroes live in this browser, which may delete them when this device runs out of space. It will ask whether this site may store data in persistent storage: choose Allow, and they stay.',
    confirm: 'Continue',
    decline: 'No thanks',
  },
  unreadable: {
    title: 'Your saved games could not be read',
    // Explains why starting was refused before giving the reason. The shorter listNote reports
    // that only some saves could not be read.
    message: (reason: string) =>
      `A new hero could take the place of an old one, so no game was started. Reason: ${reason}`,
    listNote: (reason: string) => `Some saved games could not be read: ${reason}`,
  },
  loading: 'Loading saves...',
  noneFound: 'No saved games found.',
  savedAt: (date: string) => `Saved: ${date}`,
  damaged: 'Damaged',
};
