/**
 * Holds the English texts of the options screen as plain data. In config, group and section
 * headings and the safe zone previews are bare strings, while each setting is an object with a
 * label and a description. Settings with fixed choices add an options map from the stored value to
 * its displayed name, so those keys are identifiers, not wording. The tabs are described apart
 * from the settings. Some descriptions quote another label: inventoryTileOnlyMotion and
 * inventoryFixedTileSize name 'Reduce inventory motion', so renaming that setting means editing
 * them too.
 */
export const clientOptions = {
  config: {
    groupControls: 'Controls',
    groupInterface: 'Interface',
    groupSound: 'Sound',
    groupMobileControls: 'Mobile Controls',
    groupCombat: 'Combat',
    groupCompatibility: 'Compatibility',
    sectionControlsController: 'Controller',
    sectionControlsLook: 'Look',
    sectionControlsMovement: 'Movement',
    sectionDisplayCamera: 'Camera',
    sectionDisplayGraphics: 'Graphics',
    sectionDisplayInterface: 'Interface',
    sectionDisplayMessages: 'Messages',
    sectionMobileSafeZone: 'Safe zone',
    sectionDisplayMinimap: 'Minimap',
    sectionDisplayInventory: 'Inventory',
    sectionCombatBlood: 'Blood effects',
    manualMobileBottomSafeZonePreview: 'Bottom safe zone',
    manualMobileRightSafeZonePreview: 'Right safe zone',
    controllerEnabled: {
      label: 'Enable controller',
      description: 'Play the game and use its dialogs with a controller.',
    },
    invertLookYAxis: {
      label: 'Invert vertical look',
      description: 'Reverse up and down for mouse and touch look.',
    },
    fpsLookSensitivityX: {
      label: 'Horizontal look sensitivity',
      description: 'Set how fast the first-person view turns left and right.',
    },
    fpsLookSensitivityY: {
      label: 'Vertical look sensitivity',
      description: 'Set how fast the first-person view turns up and down.',
    },
    snapCameraYawToNearest45: {
      label: 'Snap camera to 45 degrees',
      description: 'Turn the overhead camera to the nearest 45 degrees when you let go of it.',
    },
    cameraRelativeMovement: {
      label: 'Camera-relative movement',
      description:
        'Turn the movement keys and swipes with the overhead camera, so that up always leads away from you.',
    },
    fpsWasdKeyboardMovementEnabled: {
      label: 'WASD keyboard movement',
      description:
        'Move with W, A, S and D in first-person mode. Turn off to use these keys as NetHack commands.',
    },
    controllerFpsMoveRepeatMs: {
      label: 'First-person left-stick repeat',
      description: 'Set the time between steps while you hold the left stick in first-person mode.',
    },
    fpsMode: {
      label: 'First-person mode',
      description: 'See the dungeon through the eyes of your character.',
    },
    fpsFlattenEntityBillboards: {
      label: 'Flatten features under creatures',
      description:
        'From above, stairs, fountains and altars lie flat under creatures. In first person, items and creatures tilt towards your eye instead of standing upright. Vulture tiles always stand upright.',
    },
    fpsHeldWeaponVisible: {
      label: 'Show FPS weapon',
      description: 'Show the weapon in your hand in first-person mode.',
    },
    showItemsUnderPlayerInOverheadTilesMode: {
      label: 'Show items under the player',
      description: 'Show what lies under your character in the overhead view.',
    },
    fpsFov: {
      label: 'Field of view',
      description: 'Set how much of the dungeon the first-person view takes in.',
    },
    tilesetPath: {
      label: 'Tileset',
      description: 'Choose the artwork for the Tiles display mode.',
    },
    lightingEnabled: {
      label: 'Dynamic lighting',
      description: 'Light the dungeon around your character and darken the rest.',
    },
    blockAmbientOcclusion: {
      label: 'Ambient occlusion',
      description: 'Draw soft shadows where walls meet the floor.',
    },
    brightness: {
      label: 'Brightness',
      description: 'Make the dungeon lighter or darker.',
    },
    contrast: {
      label: 'Contrast',
      description: 'Set how far light and dark lie apart.',
    },
    gamma: {
      label: 'Gamma',
      description: 'Lift or lower the midtones, without touching black and white.',
    },
    uiFontScale: {
      label: 'Interface text size',
      description: 'Scale the text of menus, dialogs and panels.',
    },
    animatedMovement: {
      label: 'Animated movement',
      description: 'Let creatures glide from tile to tile.',
    },
    disableAnimatedTransitions: {
      label: 'Disable animated transitions',
      description: 'Open and close dialogs at once, without fades.',
    },
    uiTileBackgroundRemoval: {
      label: 'Remove icon backgrounds',
      description: 'Cut the tile background out of the icons in menus and the inventory.',
    },
    desktopMessageLogWindowScale: {
      label: 'Message log size',
      description: 'Scale the message log window on the desktop.',
    },
    liveMessageLog: {
      label: 'Live message log',
      description: "Show the game's messages in a scrolling log.",
    },
    showPersistentMobileMessageLog: {
      label: 'Keep message log visible',
      description: 'Keep the newest messages in view during play. The Log button opens the full log.',
    },
    rumbleEnabled: {
      label: 'Rumble',
      description: 'Vibrate briefly when you deal or take damage.',
    },
    manualMobileBottomSafeZoneEnabled: {
      label: 'Manual safe zone',
      description:
        'Set the free space at the edges of the screen yourself, instead of using what the device reports.',
    },
    manualMobileBottomSafeZoneVerticalPx: {
      label: 'Bottom safe zone (portrait)',
      description: 'Keep this much space free at the bottom in portrait.',
    },
    manualMobileBottomSafeZoneHorizontalPx: {
      label: 'Bottom safe zone (landscape)',
      description: 'Keep this much space free at the bottom in landscape.',
    },
    manualMobileRightSafeZoneHorizontalPx: {
      label: 'Right safe zone (landscape)',
      description: 'Keep this much space free on the right in landscape.',
    },
    liveMessageDisplayTimeMs: {
      label: 'Message display time',
      description: 'Set how long a floating message stays fully visible.',
    },
    liveMessageFadeOutTimeMs: {
      label: 'Message fade-out time',
      description: 'Set how long a floating message takes to fade away.',
    },
    liveMessageLogFontScale: {
      label: 'Floating message text size',
      description: 'Scale the text of floating messages and of the message log.',
    },
    minimap: {
      label: 'Minimap',
      description: 'Show a small map of the whole level.',
    },
    minimapScale: {
      label: 'Minimap size',
      description: 'Scale the minimap.',
    },
    reduceInventoryMotion: {
      label: 'Reduce inventory motion',
      description: 'Keep the inventory still instead of enlarging the rows near the pointer.',
    },
    inventoryTileOnlyMotion: {
      label: 'Enlarge icons only',
      description:
        "Enlarge the icons near the pointer, but not their rows. Needs 'Reduce inventory motion' to be off.",
    },
    soundEnabled: {
      label: 'Enable sound',
      description: 'Play sound effects. Turning them off can help a slow device.',
    },
    invertTouchPanningDirection: {
      label: 'Invert panning direction',
      description: 'Reverse the direction in which a drag moves the camera.',
    },
    damageNumbers: {
      label: 'Damage numbers',
      description: 'Show damage and healing as floating numbers.',
    },
    displayStatChangesAbovePlayer: {
      label: 'Attribute changes',
      description: 'Show changes of your attributes above your character.',
    },
    displayXpGainsAbovePlayer: {
      label: 'Experience gains',
      description: 'Show the experience you gain above your character.',
    },
    tileShakeOnHit: {
      label: 'Tile shake',
      description: 'Shake the tile that a hit strikes.',
    },
    blood: {
      label: 'Blood',
      description: 'Show blood when a creature is hit.',
    },
    bloodMist: {
      label: 'Blood mist',
      description: 'Spray drops of blood through the air on a hit.',
    },
    bloodGround: {
      label: 'Blood splatter',
      description: 'Leave bloodstains on the floor.',
    },
    bloodStrength: {
      label: 'Blood strength',
      description: 'Set how dense and how red the blood is.',
    },
    bloodColorLightHex: {
      label: 'Light blood color',
      description: 'Choose the color of fresh bloodstains.',
    },
    bloodColorDarkHex: {
      label: 'Dark blood color',
      description: 'Choose the color of dense bloodstains.',
    },
    bloodMistColorHex: {
      label: 'Blood mist color',
      description: 'Choose the color of blood in the air.',
    },
    monsterShatter: {
      label: 'Shatter monsters',
      description: 'Break defeated monsters into pieces.',
    },
    monsterShatterBloodBorders: {
      label: 'Bloody edges',
      description: 'Color the broken edges of the pieces blood red.',
    },
    darkCorridorWalls367: {
      label: 'Legacy dark corridor walls',
      description: "Draw the walls of dark corridors, which NetHack 3.6.7 and Slash'EM leave out.",
    },
    overrideNh5DarkCorridorWallTiles: {
      label: 'NetHack 5.0 dark wall overrides',
      description: 'Use the overrides below for the dark corridor walls of NetHack 5.0 too.',
    },
    darkCorridorWallTileOverrideEnabled: {
      label: 'Dark wall tile override',
      description: 'Draw dark corridor walls with a tile of your choice.',
    },
    darkCorridorWallSolidColorOverrideEnabled: {
      label: 'Dark wall color override',
      description: 'Draw dark corridor walls in a solid color.',
    },
    locale: {
      label: 'Language',
      description: 'Choose the language of the interface. The page reloads to show a new one.',
      options: {
        en: 'English',
      },
    },
    tilesetMode: {
      label: 'Display mode',
      description: 'Draw the dungeon as 3D text, with graphical tiles or as a classic terminal.',
      options: {
        ascii: 'ASCII',
        tiles: 'Tiles',
        terminal: 'Terminal',
      },
    },
    asciiColorMode: {
      label: 'ASCII Colors',
      description:
        "Color scheme for ASCII glyphs. Classic uses NetHack's own colors on a dark background with pets highlighted in reverse; Terminal uses the same colors on black; Vorlith keeps the app's own semantic palette.",
      options: {
        vorlith: 'Vorlith',
        classic: 'Classic',
        terminal: 'Terminal',
      },
    },
    antialiasing: {
      label: 'Antialiasing',
      description: 'Smooth the edges of the 3D picture. FXAA costs less than TAA.',
      options: {
        taa: 'TAA',
        fxaa: 'FXAA',
      },
    },
    desktopTouchInterfaceMode: {
      label: 'Desktop touch interface',
      description: 'Show the touch controls on a desktop, in portrait or landscape layout.',
      options: {
        off: 'Off',
        portrait: 'Portrait',
        landscape: 'Landscape',
      },
    },
    minimapColorMode: {
      label: 'Minimap Colors',
      description: "Draw the minimap in Vorlith's own colors or in those of NetHack's terminal.",
      options: {
        vorlith: 'Vorlith',
        terminal: 'Terminal',
      },
    },
    inventoryFixedTileSize: {
      label: 'Fixed icon size',
      description: "Set the size of the inventory icons while 'Reduce inventory motion' is on.",
      options: {
        none: 'No icons',
        small: 'Small',
        medium: 'Medium',
        large: 'Large',
      },
    },
    bloodDetail: {
      label: 'Blood detail',
      description: 'Set how finely bloodstains are drawn. Lower is faster.',
      options: {
        veryLow: 'Very low',
        low: 'Low',
        medium: 'Medium',
        high: 'High',
      },
    },
  },
  tabs: {
    display: {
      label: 'Display',
      description: 'Interface and display settings.',
    },
    mobile: {
      label: 'Mobile',
      description: 'Mobile-specific interface and gameplay settings.',
    },
    controls: {
      label: 'Controls',
      description: 'Controller mappings, FPS mode, and look behavior.',
    },
    sound: {
      label: 'Sound',
      description: 'Audio output and performance-related sound controls.',
    },
    combat: {
      label: 'Combat',
      description: 'Combat impact feedback and visual response.',
    },
    compatibility: {
      label: 'Compatibility',
      description: 'Runtime compatibility and NetHack behavior toggles.',
    },
    updates: {
      label: 'Updates',
      description: 'Check for online game updates and review pending changes.',
    },
  },
};
