export const saves = {
  sections: {
    manual: 'Manual Saves',
    autosave: 'Autosaves',
  },
  deleteTitle: 'Delete Saved Game?',
  deleteMessage: (name: string) => `Are you sure you want to delete ${name}?`,
  overwriteTitle: 'Overwrite Saved Game?',
  overwriteMessage: (name: string) =>
    `A saved game named "${name}" already exists. Do you want to overwrite it with a new character?`,
  loadExisting: 'Load Existing Save',
  errorLoading: 'Error loading saves',
  loading: 'Loading saves...',
  noneFound: 'No saved games found.',
  savedAt: (date: string) => `Saved: ${date}`,
};
