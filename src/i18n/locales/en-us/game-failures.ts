/** By the kind of the failure. */
const failures = {
  not_started: {
    title: 'NetHack failed to initialize.',
    explanation: 'Your saved games are as they were.',
  },
  no_graphics: {
    title: "This browser can't show 3D graphics.",
    explanation:
      'Turn on hardware acceleration in the settings of the browser, then start the browser again. Your saved games are as they were.',
  },
  page_outdated: {
    title: 'Vorlith has been updated.',
    explanation:
      'The site changed while this page was open. Reload the page to play. Your saved games are as they were.',
  },
  not_answering: {
    title: 'The game does not answer.',
    explanation: 'On a slow connection, just wait: it begins by itself as soon as everything has arrived.',
  },
  storage_refused: {
    title: 'This browser keeps nothing for this site.',
    explanation:
      'Your hero would be lost when you close the page. Allow site data for this page or leave the private window, then try again.',
  },
  files_unreadable: {
    title: 'Your saved games could not be read.',
    explanation: 'No game was started, so that nothing can take their place. They are as they were.',
  },
  save_damaged: {
    title: 'The game cannot load this save.',
    explanation: 'Its file was left as it is.',
  },
  crashed: {
    title: 'The game has broken down.',
    explanation: 'What happened since the last checkpoint is lost.',
  },
  left_unwritten: {
    title: 'The last part of your game could not be saved.',
    explanation: 'What was stored before is still there.',
  },
};

/**
 * Exposes the failures table, which is private to its module, together with the labels for the
 * ways out. Every kind has a title and an explanation, and a new kind needs both. The explanations
 * make different promises about the player's data: not_started says the saved games are untouched,
 * crashed says that progress since the last checkpoint is lost. Choosing the wrong kind would
 * therefore misinform the player about what survived.
 */
export const gameFailureDialog = {
  failures,
  // Inserts the text unchanged, so a technical message appears in whatever language it arrives in.
  reason: (text: string) => `Reason: ${text}`,
  tryAgain: 'Try again',
  pageBroken: 'This page has broken down.',
  reloadPage: 'Reload the page',
  playWithoutSaving: 'Play without saving',
  backToSaves: 'Back to the saved games',
  continueFromCheckpoint: 'Continue from the last checkpoint',
};

/**
 * A full device has its own text because the player can do something about it; other causes go
 * through otherReason with the reported message. The promise in stillInMemory holds only while the
 * page is open, which is why leaving is labelled as leaving without saving.
 */
export const unwrittenFilesDialog = {
  title: 'Your game is not saved!',
  storageFull: 'There is no room left to store it. Free some space on this device, then try again.',
  // The reason ends the sentence and no full stop is added, so punctuation comes from the reason
  // itself.
  otherReason: (reason: string) => `The browser could not store it: ${reason}`,
  stillInMemory: 'Nothing is lost as long as this page stays open.',
  tryAgain: 'Try again',
  trying: 'Trying...',
  playOn: 'Play on',
  leaveWithoutSaving: 'Leave without saving',
  notice: 'Not saved',
};
