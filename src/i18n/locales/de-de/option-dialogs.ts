/*
 * Holds the German text for the client options, the controller remapping view, the tileset manager
 * and the prompt shown when a controller is found. Most of it is fixed labels and help sentences,
 * grouped by the part of the dialog that uses them. Functions fill in an option, action, file or
 * layout name exactly as passed, so those names must already be in the language to be shown. Some
 * strings begin with a space because they are meant to follow other text.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/option-dialogs';

/**
 * Most entries under hints start with a space so that they can be joined to the end of an option's
 * description; trimming it would run two sentences together. languageAfterGame has no such space
 * and reads as a sentence of its own. languageNotStored explains why the language stays the same:
 * the switch needs a page reload, and a choice that could not be stored would not survive it.
 */
export const clientOptionsDialog: PartialTree<typeof english.clientOptionsDialog> = {
  closeLabel: 'Vorlith-Optionen schließen',
  title: 'Vorlith Client-Optionen',
  categoriesLabel: 'Einstellungskategorien',
  // The option name comes first and is followed by a colon, which avoids having to inflect it:
  // "Minikarte" gives "Minikarte: Informationen".
  informationAbout: (option) => `${option}: Informationen`,
  resetPrompt: 'Vorlith-Optionen auf Standard zurücksetzen? Eigene Tilesets bleiben erhalten.',
  notStored: {
    title: 'Deine Optionen sind nicht gespeichert.',
    message: 'Sie gelten nur, bis du diese Seite schließt. Vielleicht ist auf diesem Gerät kein Platz mehr.',
  },
  languageNotStored: {
    title: 'Die Sprache bleibt, wie sie ist.',
    message:
      'Für eine andere muss die Seite neu laden, und dieser Browser konnte deine Wahl nicht speichern.',
  },
  updates: {
    checkOnLaunchLabel: 'Beim Start nach Updates suchen',
    checkOnLaunchDescription: 'Sucht auf GitHub nach neuen Versionen, wenn der Client startet.',
    title: 'Spielupdates',
    description: 'Vergleicht diese Version mit der neuesten auf GitHub.',
    idle: "Drücke 'Nach Updates suchen', um diesen Build mit den GitHub-Veröffentlichungen zu vergleichen.",
    button: 'Nach Updates suchen',
    notSetUp: 'Dieser Build hat keine Veröffentlichungen zum Prüfen',
    openGitHubReleases: 'GitHub-Veröffentlichungen öffnen',
  },
  buttons: {
    manageTileSets: 'Tilesets verwalten',
    remapController: 'Controller neu belegen',
    resetControllerDefaults: 'Controller zurücksetzen',
  },
  hints: {
    darkWallsAlwaysEnabled: ' Immer aktiviert, solange Vulture-Tiles aktiv sind.',
    darkWallsDisabledByVulture: ' Deaktiviert, solange Vulture-Tiles aktiv sind.',
    enableDarkWallsFirst:
      ' Aktiviere zuerst die Legacy-Wände dunkler Gänge oder die Ersetzungen für dunkle Wände in NetHack 5.0.',
    enableFpsFirst: ' Aktiviere zuerst unter Anzeige die Ego-Perspektive.',
    notInTerminal: ' Nicht im Anzeigemodus Terminal verfügbar.',
    // The name sits inside the sentence because the German verb "einschalten" splits around its
    // object. The leading space is part of the text, as in the neighbouring hints.
    enableFirst: (option) => ` Schalte zuerst '${option}' ein.`,
    languageAfterGame: 'Die neue Sprache erscheint, sobald du dieses Spiel verlässt.',
  },
  darkWallControls: {
    normal: 'Normal',
    fps: 'FPS',
    normalAria: 'Farbe dunkler Wände (normaler Modus)',
    fpsAria: 'Farbe dunkler Wände (FPS-Modus)',
    gridLines: 'Gitterlinien',
    intensity: 'Intensität',
  },
  controllerRemap: {
    title: 'Controller-Belegung',
    closeLabel: 'Controller-Belegung schließen',
    hint: 'Wähle einen Slot und drücke dann eine Taste oder bewege einen Stick. Jede Aktion hat zwei Slots.',
    // Shows slot unchanged, whereas slotLabel in the controller texts adds one. The caller must
    // therefore pass the number counted from one: 1 for the first slot gives "(Slot 1)".
    listeningFor: (action, slot) => `Eingabe für ${action} wird erwartet (Slot ${slot}). ESC zum Abbrechen.`,
  },
};

/**
 * Two ways of removing a background are described and must stay distinct: one removes what looks
 * like a chosen background tile, the other removes pixels of exactly one colour. saveFirstThenEdit
 * states the order for a new tileset, which has to be created before its drawing can be adjusted.
 * The two suffixes start with a space because they follow a tileset's name.
 */
export const tilesetManagerDialog: PartialTree<typeof english.tilesetManagerDialog> = {
  closeLabel: 'Tileset-Verwaltung schließen',
  title: 'Tilesets verwalten',
  description: 'Importiere eigene Tilesets und passe an, wie jedes gezeichnet wird.',
  createTitle: 'Neues Tileset',
  editTitle: 'Tileset bearbeiten',
  // Extends editTitle with the tileset's name, so "Mein Tileset" gives "Tileset bearbeiten: Mein
  // Tileset".
  editTitleWithName: (label) => `Tileset bearbeiten: ${label}`,
  tileSetName: 'Name des Tilesets',
  tileSetPlaceholder: 'Mein Tileset',
  builtInNamesLocked: 'Die Namen integrierter Tilesets können nicht geändert werden.',
  tileLayoutVersion: 'Tile-Layout',
  layoutSlashem: "Slash'EM-Layout",
  layout343: 'NetHack-3.4.3-Layout',
  layout367: 'NetHack-3.6.7-Layout',
  layout5: 'NetHack-5.0-Layout',
  tileLayoutDescription: 'Legt fest, nach welchem Spiel die Kacheln im Bild geordnet sind.',
  tileImage: 'Kachelbild',
  tileImageOptional: 'Neues Kachelbild (optional)',
  selectedFile: (file) => `Ausgewählt: ${file}`,
  currentFile: (file) => `Aktuell: ${file}`,
  weaponSpriteFlip: 'FPS-Waffe spiegeln',
  weaponSpriteFlipDescription: 'Spiegelt die Waffe in deiner Hand, falls sie in die falsche Richtung zeigt.',
  uploadedImage: 'hochgeladenes Bild',
  backgroundRemovalDescription:
    'Schneidet den Kachelhintergrund aus Monstern und Gegenständen heraus, anhand einer Hintergrundkachel oder einer einzelnen Farbe.',
  backgroundTileRemoval: 'Hintergrundkachel entfernen',
  backgroundTileRemovalDescription: 'Entfernt, was wie die gewählte Hintergrundkachel aussieht.',
  solidChromaKey: 'Einfarbiger Chroma-Key',
  solidChromaKeyDescription: 'Entfernt jedes Pixel, das genau diese Farbe hat.',
  clickToPickFromAtlas: 'Zum Auswählen in den Atlas klicken',
  saveFirstThenEdit: 'Erstelle zuerst das Tileset und passe dann an, wie es gezeichnet wird.',
  createTileSet: 'Tileset erstellen',
  saveTileSet: 'Tileset speichern',
  saveTileSettings: 'Tile-Einstellungen speichern',
  importNewTileSet: '+ Neues Tileset importieren',
  noUploadedTilesets: 'Keine hochgeladenen Tilesets vorhanden.',
  selectedSuffix: ' (ausgewählt)',
  editingSuffix: ' (wird bearbeitet)',
  // Joins the file name, the origin and the layout with bars: "a.png" and "3.6.7" give "a.png |
  // hochgeladen | Layout 3.6.7".
  uploadedDetails: (file, layout) => `${file} | hochgeladen | Layout ${layout}`,
  // Has no file part, and prints the layout without the word "Layout" before it, so "3.6.7" gives
  // "3.6.7 | integriert".
  builtInDetails: (layout) => `${layout} | integriert`,
};

export const controllerSupportDialog: PartialTree<typeof english.controllerSupportDialog> = {
  prompt: 'Controller erkannt. Controller-Unterstützung aktivieren?',
};
