// The client has no place for these texts yet. Each group is laid into the one to which it belongs.
export const unshownTexts = {
  common: {
    appName: 'Vorlith',
    downloading: 'Downloading...',
    canceling: 'Canceling...',
    off: 'Off',
    normal: 'Normal',
    fps: 'FPS',
  },
  axisLabels: {
    0: 'Left Stick X',
    1: 'Left Stick Y',
    2: 'Right Stick X',
    3: 'Right Stick Y',
  },
  characterSheet: {
    titleFallback: 'Character Sheet',
  },
  characterSheetSections: {
    basics: 'Basics',
    characteristics: 'Current Characteristics',
    status: 'Current Status',
    attributes: 'Current Attributes',
  },
  update: {
    preparingDownload: 'Preparing download...',
    idleStatus: 'No update is running.',
    // Both numbers are printed as given, with nothing added, so the first must already count from
    // one: fileProgress(2, 5) gives "File 2 of 5", while a zero-based index would start at "File
    // 0". Nothing compares the two either, so the caller has to keep the first within the second.
    // When the total is 0 the text still reads "of 0", since there is no separate wording for an
    // empty list.
    fileProgress: (number: number, count: number) => `File ${number} of ${count}`,
    unexpectedCheckFailure: 'Unexpected update check failure.',
    cancelRequested: 'Canceling the update...',
    stoppingActiveDownloadTask: 'Stopping the download...',
    unableToCancelDownload: 'Unable to cancel the download.',
    noActiveDownloadToCancel: 'There is no download to cancel.',
    startingDownload: 'Starting download...',
    canceled: 'Update canceled.',
    unableToDownloadAndApply: 'Unable to download and apply the update.',
    failed: 'Update failed.',
    latestAlreadyInstalled: 'The newest update is already installed.',
    downloadComplete: 'Download complete.',
    nothingAppliedTryAgain: 'Nothing was updated. Please try again.',
    noFilesApplied: 'No files were updated.',
    unexpectedFailure: 'Unexpected update failure.',
    unsupportedPlatform: 'Updates are not available on this platform.',
  },
  startupUpdate: {
    maintenanceNotice: 'Save your game before you update.',
    summaryAvailable: 'A game update is available.',
    summaryNone: 'No game update is available.',
    clientUpgradeRequired: 'This update needs a newer version of the client.',
    progressTitle: 'Downloading Update',
    canceling: 'Canceling...',
    noActiveTransfer: 'No download is running.',
    waitingForUpdater: 'Waiting for the updater...',
    payloadAvailable: 'An update is ready to download.',
    downloadUpdates: 'Download Updates',
    cancelDownload: 'Cancel Download',
  },
  newGamePrompt: {
    reasonFallback: 'Game over',
  },
  tilesets: {
    currentSelectionFallback: 'this tileset',
  },
  tilePicker: {
    atlasLoaded: 'Tile atlas loaded.',
    solidColorTitle: 'Solid Color Chroma Key Picker',
  },
  tilesetManager: {
    editTitle: 'Edit Tile Set',
    uploadedImage: 'uploaded image',
  },
  soundPack: {
    createDescription: 'Name a new sound pack, then give it sounds of your own.',
  },
  question: {
    amount: 'Amount',
    amountDefault: 'Default amount',
    clearAmount: 'Clear amount',
  },
  questionChoices: {
    eligibleItems: 'Eligible items',
  },
};
