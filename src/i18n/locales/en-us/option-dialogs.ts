/*
 * Holds the English wording for the client options, the controller remapping, the tile set manager
 * and the question about enabling a controller. Most entries are fixed strings; functions insert
 * option names, file names, layouts and slot numbers. The tile set texts start from
 * unshownTexts.tilesetManager and are completed here. Some strings are fragments meant to follow
 * other text, so their spacing matters as much as their words.
 */
import { unshownTexts } from './unshown-texts';

/**
 * Most texts under hints begin with a space because they are written to follow another sentence;
 * trimming them would glue the two together. The hint languageAfterGame has no such space and
 * stands alone. The two notStored messages describe different outcomes: changed options still
 * count until the page closes, but a language that could not be stored does not change, since it
 * takes effect through a reload.
 */
export const clientOptionsDialog = {
  closeLabel: 'Close Vorlith options',
  title: 'Vorlith Client Options',
  categoriesLabel: 'Settings categories',
  // Places the option's visible label first, so several information buttons remain distinguishable
  // by name: "Autopickup" gives "Autopickup: information".
  informationAbout: (option: string) => `${option}: information`,
  resetPrompt: 'Reset Vorlith options to defaults? Custom tile sets will be kept.',
  notStored: {
    title: 'Your options are not stored.',
    message: 'They only count until you close this page. Maybe there is no room left on this device.',
  },
  languageNotStored: {
    title: 'The language stays as it is.',
    message: 'The page has to reload for another one, and this browser could not store your choice.',
  },
  updates: {
    checkOnLaunchLabel: 'Check for updates at startup',
    checkOnLaunchDescription: 'Look for new releases on GitHub when the client starts.',
    title: 'Game updates',
    description: 'Compare this version with the newest release on GitHub.',
    idle: 'Press Check for Updates to compare this build against GitHub releases.',
    button: 'Check for Updates',
    notSetUp: 'This build has no releases to check',
    openGitHubReleases: 'Open GitHub Releases',
  },
  buttons: {
    manageTileSets: 'Manage Tile Sets',
    remapController: 'Remap Controller',
    resetControllerDefaults: 'Reset Controller Defaults',
  },
  hints: {
    darkWallsAlwaysEnabled: ' Always enabled while Vulture tiles are active.',
    darkWallsDisabledByVulture: ' Disabled while Vulture tiles are active.',
    enableDarkWallsFirst: ' Enable legacy dark corridor walls or NetHack 5.0 dark wall overrides first.',
    enableFpsFirst: ' Enable First-person mode in Display first.',
    languageAfterGame: 'The new language shows as soon as you leave this game.',
  },
  darkWallControls: {
    normal: 'Normal',
    fps: 'FPS',
    normalAria: 'Dark wall solid color (normal mode)',
    fpsAria: 'Dark wall solid color (FPS mode)',
    gridLines: 'Grid lines',
    intensity: 'Intensity',
  },
  controllerRemap: {
    title: 'Controller Remap',
    closeLabel: 'Close controller remap',
    hint: 'Select a slot, then press a button or move a stick. Each action has two slots.',
    // Prints the slot number as it is, unlike slotLabel in the controller texts, which adds one.
    // To name the slot that slotLabel(0) calls "Slot 1", the caller passes 1 here.
    listeningFor: (action: string, slot: number) =>
      `Listening for ${action} (slot ${slot}). Press ESC to cancel.`,
  },
};

/**
 * Entries written below take precedence over the same keys in the spread. The values
 * selectedSuffix and editingSuffix start with a space because they are attached directly to a
 * name, as in "My Tileset (selected)". Background removal has two methods with different reach:
 * the tile method removes what resembles a chosen tile, the solid method only pixels of exactly
 * one color, and the descriptions must keep that distinction.
 */
export const tilesetManagerDialog = {
  ...unshownTexts.tilesetManager,
  closeLabel: 'Close tile set manager',
  title: 'Manage Tile Sets',
  description: 'Import tile sets of your own and adjust how each one is drawn.',
  createTitle: 'New Tile Set',
  // Uses the label the player sees; "My Tileset" gives "Edit Tile Set: My Tileset".
  editTitleWithName: (label: string) => `Edit Tile Set: ${label}`,
  tileSetName: 'Tile set name',
  tileSetPlaceholder: 'My Tileset',
  builtInNamesLocked: 'Built-in tile set names cannot be changed.',
  tileLayoutVersion: 'Tile layout',
  layoutSlashem: "Slash'EM layout",
  layout343: 'NetHack 3.4.3 layout',
  layout367: 'NetHack 3.6.7 layout',
  layout5: 'NetHack 5.0 layout',
  tileLayoutDescription: 'Choose the game whose tile order the image follows.',
  tileImage: 'Tile image',
  tileImageOptional: 'New tile image (optional)',
  // Names the file just picked, whereas currentFile names the one already in use, so the two must
  // not be exchanged while a replacement is being chosen.
  selectedFile: (file: string) => `Selected: ${file}`,
  currentFile: (file: string) => `Current: ${file}`,
  weaponSpriteFlip: 'Flip FPS weapon sprite',
  weaponSpriteFlipDescription: 'Mirror the weapon in your hand if it points the wrong way.',
  backgroundRemovalDescription:
    'Cut the tile background out of monsters and items, either by a background tile or by a single color.',
  backgroundTileRemoval: 'Background tile removal',
  backgroundTileRemovalDescription: 'Remove what looks like the chosen background tile.',
  solidChromaKey: 'Solid chroma key',
  solidChromaKeyDescription: 'Remove every pixel of exactly this color.',
  clickToPickFromAtlas: 'Click to pick from the atlas',
  saveFirstThenEdit: 'Create the tile set first, then adjust how it is drawn.',
  createTileSet: 'Create Tile Set',
  saveTileSet: 'Save Tile Set',
  saveTileSettings: 'Save Tile Settings',
  importNewTileSet: '+ Import New Tile Set',
  noUploadedTilesets: 'No uploaded tilesets available.',
  selectedSuffix: ' (selected)',
  editingSuffix: ' (editing)',
  // Adds the word "layout" itself, so the argument should be the bare name: "my.png" and "3.6.7"
  // give "my.png | uploaded | layout 3.6.7".
  uploadedDetails: (file: string, layout: string) => `${file} | uploaded | layout ${layout}`,
  // Starts with the layout and names no file: "3.6.7" gives "3.6.7 | built-in". The word "layout"
  // is not added here, unlike in uploadedDetails.
  builtInDetails: (layout: string) => `${layout} | built-in`,
};

export const controllerSupportDialog = {
  prompt: 'Controller detected. Enable controller support?',
};
