/*
 * Supplies the German wording of the game's options as data without any logic. Under `config`,
 * plain strings name groups, sections and previews, while each setting has an object with a label,
 * a description and, where it offers fixed choices, the names of these choices. `tabs` holds a
 * label and a description for each tab. The whole tree goes into the `app` section of the German
 * overlay, where it is merged over the English one. The English import serves the type alone and
 * disappears when the code is built.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/client-options';

/**
 * Some descriptions quote other texts of this tree, which no type or test compares, so a renamed
 * label has to be changed there too. "Inventarbewegung reduzieren", the label of
 * `reduceInventoryMotion`, is quoted in `inventoryTileOnlyMotion` and `inventoryFixedTileSize`;
 * `tilesetPath` names the display mode "Kacheln" from `tilesetMode`; `asciiColorMode` explains its
 * own three choices by name. The keys under `options`, such as `veryLow`, identify the choices and
 * stay as they are; only their values are translated. "Ersetzungen unten" in
 * `overrideNh5DarkCorridorWallTiles` holds as long as those settings are shown beneath it.
 */
export const clientOptions: PartialTree<typeof english.clientOptions> = {
  config: {
    groupControls: 'Steuerung',
    groupInterface: 'Oberfläche',
    groupSound: 'Audio',
    groupMobileControls: 'Mobile Steuerung',
    groupCombat: 'Kampf',
    groupCompatibility: 'Kompatibilität',
    sectionControlsController: 'Controller',
    sectionControlsLook: 'Blick',
    sectionControlsMovement: 'Bewegung',
    sectionDisplayCamera: 'Kamera',
    sectionDisplayGraphics: 'Grafik',
    sectionDisplayInterface: 'Oberfläche',
    sectionDisplayMessages: 'Nachrichten',
    sectionMobileSafeZone: 'Sicherer Bereich',
    sectionDisplayMinimap: 'Minikarte',
    sectionDisplayInventory: 'Inventar',
    sectionCombatBlood: 'Bluteffekte',
    manualMobileBottomSafeZonePreview: 'Sicherer Bereich unten',
    manualMobileRightSafeZonePreview: 'Sicherer Bereich rechts',
    controllerEnabled: {
      label: 'Controller aktivieren',
      description: 'Lässt dich das Spiel und seine Dialoge mit einem Controller steuern.',
    },
    invertLookYAxis: {
      label: 'Vertikalen Blick umkehren',
      description: 'Vertauscht oben und unten, wenn du dich mit Maus oder Touch umsiehst.',
    },
    fpsLookSensitivityX: {
      label: 'Horizontale Blickempfindlichkeit',
      description: 'Legt fest, wie schnell sich der Blick im Ego-Modus nach links und rechts dreht.',
    },
    fpsLookSensitivityY: {
      label: 'Vertikale Blickempfindlichkeit',
      description: 'Legt fest, wie schnell sich der Blick im Ego-Modus hebt und senkt.',
    },
    snapCameraYawToNearest45: {
      label: 'Kamera bei 45 Grad einrasten',
      description: 'Dreht die Kamera der Draufsicht beim Loslassen auf die nächsten 45 Grad.',
    },
    cameraRelativeMovement: {
      label: 'Bewegung relativ zur Kamera',
      description:
        'Dreht Bewegungstasten und Wischgesten mit der Kamera der Draufsicht, sodass oben immer von dir weg führt.',
    },
    fpsWasdKeyboardMovementEnabled: {
      label: 'Bewegung mit WASD',
      description:
        'Bewegt dich im Ego-Modus mit W, A, S und D. Deaktivieren, um diese Tasten als NetHack-Befehle zu nutzen.',
    },
    controllerFpsMoveRepeatMs: {
      label: 'Schrittpause im Ego-Modus',
      description:
        'Legt die Zeit zwischen zwei Schritten fest, solange du im Ego-Modus den linken Stick hältst.',
    },
    fpsMode: {
      label: 'Ego-Perspektive',
      description: 'Zeigt den Dungeon mit den Augen deines Charakters.',
    },
    fpsFlattenEntityBillboards: {
      label: 'Einrichtung unter Wesen flach legen',
      description:
        'Von oben gesehen liegen Treppen, Brunnen und Altäre unter Wesen flach am Boden. In der Ego-Perspektive neigen sich Gegenstände und Wesen zum Auge, statt aufrecht zu stehen. Vulture-Tiles stehen immer aufrecht.',
    },
    fpsHeldWeaponVisible: {
      label: 'FPS-Waffe anzeigen',
      description: 'Zeigt im Ego-Modus die Waffe in deiner Hand.',
    },
    showItemsUnderPlayerInOverheadTilesMode: {
      label: 'Gegenstände unter dir anzeigen',
      description: 'Zeigt in der Draufsicht, was unter deinem Charakter liegt.',
    },
    fpsFov: {
      label: 'Sichtfeld',
      description: 'Legt fest, wie viel vom Dungeon du im Ego-Modus auf einmal siehst.',
    },
    tilesetPath: {
      label: 'Tileset',
      description: 'Legt die Grafik für den Anzeigemodus Kacheln fest.',
    },
    lightingEnabled: {
      label: 'Dynamische Beleuchtung',
      description: 'Beleuchtet den Dungeon rund um deinen Charakter und verdunkelt den Rest.',
    },
    blockAmbientOcclusion: {
      label: 'Ambient Occlusion',
      description: 'Zeichnet weiche Schatten, wo Wände auf den Boden treffen.',
    },
    brightness: {
      label: 'Helligkeit',
      description: 'Macht den Dungeon heller oder dunkler.',
    },
    contrast: {
      label: 'Kontrast',
      description: 'Legt fest, wie weit Hell und Dunkel auseinanderliegen.',
    },
    gamma: {
      label: 'Gammawert',
      description: 'Hebt oder senkt die Mitteltöne, ohne Schwarz und Weiß zu verändern.',
    },
    uiFontScale: {
      label: 'Schriftgröße der Oberfläche',
      description: 'Skaliert den Text in Menüs, Dialogen und Anzeigen.',
    },
    animatedMovement: {
      label: 'Animierte Bewegung',
      description: 'Lässt Wesen von Feld zu Feld gleiten.',
    },
    disableAnimatedTransitions: {
      label: 'Animierte Übergänge deaktivieren',
      description: 'Öffnet und schließt Dialoge sofort, ohne Überblendung.',
    },
    uiTileBackgroundRemoval: {
      label: 'Symbolhintergründe entfernen',
      description: 'Schneidet in Menüs und im Inventar den Kachelhintergrund aus den Symbolen heraus.',
    },
    desktopMessageLogWindowScale: {
      label: 'Größe des Nachrichtenprotokolls',
      description: 'Skaliert das Fenster des Nachrichtenprotokolls am Desktop.',
    },
    liveMessageLog: {
      label: 'Live-Nachrichtenprotokoll',
      description: 'Zeigt die Nachrichten des Spiels in einem mitlaufenden Protokoll.',
    },
    showPersistentMobileMessageLog: {
      label: 'Nachrichtenprotokoll immer anzeigen',
      description:
        'Lässt die neuesten Nachrichten beim Spielen stehen. Das ganze Nachrichtenprotokoll öffnest du mit der Schaltfläche Protokoll.',
    },
    rumbleEnabled: {
      label: 'Rumble-Feedback',
      description: 'Vibriert kurz, wenn du Schaden austeilst oder einsteckst.',
    },
    manualMobileBottomSafeZoneEnabled: {
      label: 'Sicheren Bereich selbst festlegen',
      description:
        'Lässt dich den freien Platz an den Bildschirmrändern selbst einstellen, statt die Angaben des Geräts zu verwenden.',
    },
    manualMobileBottomSafeZoneVerticalPx: {
      label: 'Sicherer Bereich unten (Hochformat)',
      description: 'Hält im Hochformat unten so viel Platz frei.',
    },
    manualMobileBottomSafeZoneHorizontalPx: {
      label: 'Sicherer Bereich unten (Querformat)',
      description: 'Hält im Querformat unten so viel Platz frei.',
    },
    manualMobileRightSafeZoneHorizontalPx: {
      label: 'Sicherer Bereich rechts (Querformat)',
      description: 'Hält im Querformat rechts so viel Platz frei.',
    },
    liveMessageDisplayTimeMs: {
      label: 'Anzeigedauer der Nachrichten',
      description: 'Legt fest, wie lange eine schwebende Nachricht voll sichtbar bleibt.',
    },
    liveMessageFadeOutTimeMs: {
      label: 'Ausblenddauer der Nachrichten',
      description: 'Legt fest, wie lange eine schwebende Nachricht zum Verblassen braucht.',
    },
    liveMessageLogFontScale: {
      label: 'Schriftgröße schwebender Nachrichten',
      description: 'Skaliert den Text schwebender Nachrichten und des Nachrichtenprotokolls.',
    },
    minimap: {
      label: 'Minikarte',
      description: 'Zeigt eine kleine Karte der ganzen Ebene.',
    },
    minimapScale: {
      label: 'Größe der Minikarte',
      description: 'Skaliert die Minikarte.',
    },
    reduceInventoryMotion: {
      label: 'Inventarbewegung reduzieren',
      description: 'Hält das Inventar ruhig, statt die Zeilen beim Mauszeiger zu vergrößern.',
    },
    inventoryTileOnlyMotion: {
      label: 'Nur Symbole vergrößern',
      description:
        "Vergrößert beim Mauszeiger die Symbole, aber nicht ihre Zeilen. Dafür muss 'Inventarbewegung reduzieren' deaktiviert sein.",
    },
    soundEnabled: {
      label: 'Sound aktivieren',
      description: 'Spielt Soundeffekte ab. Ohne sie laufen langsame Geräte oft flüssiger.',
    },
    invertTouchPanningDirection: {
      label: 'Schwenkrichtung umkehren',
      description: 'Kehrt die Richtung um, in die sich die Kamera beim Ziehen bewegt.',
    },
    damageNumbers: {
      label: 'Schadenszahlen',
      description: 'Zeigt Schaden und Heilung als schwebende Zahlen.',
    },
    displayStatChangesAbovePlayer: {
      label: 'Attributänderungen',
      description: 'Zeigt Änderungen deiner Attribute über deinem Charakter.',
    },
    displayXpGainsAbovePlayer: {
      label: 'Erfahrungsgewinn',
      description: 'Zeigt gewonnene Erfahrung über deinem Charakter.',
    },
    tileShakeOnHit: {
      label: 'Erschütterung bei Treffern',
      description: 'Lässt das Feld beben, auf dem ein Treffer landet.',
    },
    blood: {
      label: 'Blut',
      description: 'Zeigt Blut, wenn ein Wesen getroffen wird.',
    },
    bloodMist: {
      label: 'Blutnebel',
      description: 'Sprüht bei einem Treffer Blutstropfen durch die Luft.',
    },
    bloodGround: {
      label: 'Blutspritzer',
      description: 'Hinterlässt Blutflecken auf dem Boden.',
    },
    bloodStrength: {
      label: 'Blutstärke',
      description: 'Legt fest, wie dicht und wie rot das Blut ist.',
    },
    bloodColorLightHex: {
      label: 'Helle Blutfarbe',
      description: 'Wähle die Farbe frischer Blutflecken.',
    },
    bloodColorDarkHex: {
      label: 'Dunkle Blutfarbe',
      description: 'Wähle die Farbe dichter Blutflecken.',
    },
    bloodMistColorHex: {
      label: 'Farbe des Blutnebels',
      description: 'Wähle die Farbe von Blut in der Luft.',
    },
    monsterShatter: {
      label: 'Monster zersplittern',
      description: 'Lässt besiegte Monster in Stücke zerspringen.',
    },
    monsterShatterBloodBorders: {
      label: 'Blutige Kanten',
      description: 'Färbt die Bruchkanten der Stücke blutrot.',
    },
    darkCorridorWalls367: {
      label: 'Legacy-Wände dunkler Gänge',
      description: "Zeichnet die Wände dunkler Gänge, die NetHack 3.6.7 und Slash'EM weglassen.",
    },
    overrideNh5DarkCorridorWallTiles: {
      label: 'Dunkle Wände in NetHack 5.0 ersetzen',
      description: 'Verwendet die Ersetzungen unten auch für die Wände dunkler Gänge in NetHack 5.0.',
    },
    darkCorridorWallTileOverrideEnabled: {
      label: 'Eigene Kachel für dunkle Wände',
      description: 'Zeichnet die Wände dunkler Gänge mit einer Kachel deiner Wahl.',
    },
    darkCorridorWallSolidColorOverrideEnabled: {
      label: 'Eigene Farbe für dunkle Wände',
      description: 'Zeichnet die Wände dunkler Gänge einfarbig.',
    },
    locale: {
      label: 'Sprache',
      description: 'Legt die Sprache der Oberfläche fest. Nach einem Wechsel wird die Seite neu geladen.',
      options: {
        en: 'Englisch',
      },
    },
    tilesetMode: {
      label: 'Anzeigemodus',
      description: 'Zeigt den Dungeon als 3D-Text, mit grafischen Kacheln oder als klassisches Terminal.',
      options: {
        ascii: 'ASCII',
        tiles: 'Kacheln',
        terminal: 'Terminal',
      },
    },
    asciiColorMode: {
      label: 'ASCII-Farben',
      description:
        'Farbschema der ASCII-Zeichen. „Klassisch“ nimmt NetHacks eigene Farben auf dunklem Grund und hebt Haustiere invertiert hervor, „Terminal“ dieselben Farben auf Schwarz. „Vorlith“ behält die eigene Palette dieser App.',
      options: {
        vorlith: 'Vorlith',
        classic: 'Klassisch',
        terminal: 'Terminal',
      },
    },
    antialiasing: {
      label: 'Kantenglättung',
      description: 'Glättet die Kanten des 3D-Bilds. FXAA braucht weniger Leistung als TAA.',
      options: {
        taa: 'TAA',
        fxaa: 'FXAA',
      },
    },
    desktopTouchInterfaceMode: {
      label: 'Touch-Oberfläche am Desktop',
      description: 'Zeigt die Touch-Steuerung auch am Desktop, im Hoch- oder Querformat.',
      options: {
        off: 'Aus',
        portrait: 'Hochformat',
        landscape: 'Querformat',
      },
    },
    minimapColorMode: {
      label: 'Farben der Minikarte',
      description: 'Zeichnet die Minikarte in den Farben von Vorlith oder in denen von NetHacks Terminal.',
      options: {
        vorlith: 'Vorlith',
        terminal: 'Terminal',
      },
    },
    inventoryFixedTileSize: {
      label: 'Feste Symbolgröße',
      description:
        "Legt die Größe der Inventarsymbole fest, solange 'Inventarbewegung reduzieren' aktiviert ist.",
      options: {
        none: 'Keine Symbole',
        small: 'Klein',
        medium: 'Mittel',
        large: 'Groß',
      },
    },
    bloodDetail: {
      label: 'Blutdetails',
      description: 'Legt fest, wie fein Blutflecken gezeichnet werden. Niedriger ist schneller.',
      options: {
        veryLow: 'Sehr niedrig',
        low: 'Niedrig',
        medium: 'Mittel',
        high: 'Hoch',
      },
    },
  },
  tabs: {
    display: {
      label: 'Anzeige',
      description: 'Einstellungen für Oberfläche und Anzeige.',
    },
    mobile: {
      label: 'Mobil',
      description: 'Oberfläche und Gameplay auf Mobilgeräten.',
    },
    controls: {
      label: 'Steuerung',
      description: 'Controller-Belegung, FPS-Modus und Blicksteuerung.',
    },
    sound: {
      label: 'Sound',
      description: 'Audioausgabe und Soundeinstellungen, die Leistung kosten.',
    },
    combat: {
      label: 'Kampf',
      description: 'Feedback und sichtbare Effekte bei Treffern.',
    },
    compatibility: {
      label: 'Kompatibilität',
      description: 'Kompatibilität der Runtimes und Verhalten von NetHack.',
    },
    updates: {
      label: 'Updates',
      description: 'Sucht online nach Spielupdates und zeigt ausstehende Änderungen.',
    },
  },
};
