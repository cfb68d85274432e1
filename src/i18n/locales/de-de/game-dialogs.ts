/*
 * Collects the German text of the in-game dialogs: text entry, questions, directions, character
 * and inventory windows, dropping items, picking a position and the menu of a map tile. One object
 * serves one dialog, and the objects do not refer to each other. Where a sentence depends on a
 * live value, a small function inserts what the caller passes, without calculating, rounding or
 * checking it.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-dialogs';

export const textInputDialog: PartialTree<typeof english.textInputDialog> = {
  cancelLabel: 'Texteingabe abbrechen',
  placeholder: 'Text eingeben',
  ok: 'OK',
  space: 'Leerzeichen',
  erase: 'Löschen',
};

/**
 * The hints come in two forms because turning pages with < and > makes sense just when there is
 * more than one page; the single-page hint mentions ESC alone. The entries under choices are
 * ready-made answers, kept short enough to stand as labels.
 */
export const questionDialog: PartialTree<typeof english.questionDialog> = {
  amount: 'Anzahl',
  amountDefault: 'Übliche Anzahl',
  clearAmount: 'Anzahl löschen',
  cancelPrompt: 'Frage abbrechen',
  selectAll: 'Alle auswählen',
  deselectAll: 'Alle abwählen',
  amountLabel: 'Anzahl',
  decreaseAmount: 'Anzahl um eins verringern',
  increaseAmount: 'Anzahl um eins erhöhen',
  // Both numbers are shown as passed, so page has to count from one already: 2 and 5 give "Seite 2
  // / 5".
  page: (page, count) => `Seite ${page} / ${count}`,
  pageHintMultiple: 'Mit < und > blätterst du um. ESC zum Abbrechen',
  pageHintSingle: 'ESC zum Abbrechen',
  choices: {
    leftRingFinger: 'Linker Ringfinger',
    rightRingFinger: 'Rechter Ringfinger',
    here: 'Hier',
    onGround: 'Auf dem Boden',
    eligibleItems: 'Passende Gegenstände',
    allInventory: 'Ganzes Inventar',
    gold: 'Gold',
    bareHands: 'Bloße Hände',
    nothing: 'Nichts',
  },
};

/**
 * The < and > in the up and down labels are the keys NetHack uses for going up and down, so they
 * belong to the text and are not decoration.
 */
export const directionDialog: PartialTree<typeof english.directionDialog> = {
  question: 'In welche Richtung?',
  cancelLabel: 'Richtungsauswahl abbrechen',
  up: '< Hoch',
  self: 'Ich',
  down: '> Runter',
  wheel: 'Mit dem Mausrad wählst du eins davon:',
};

/**
 * There are two closing hints. closeHint also tells the player that Ctrl+M opens the window again,
 * while closeForGoodHint leaves that out, so the second suits a window that cannot be reopened
 * this way.
 */
export const infoDialog: PartialTree<typeof english.infoDialog> = {
  closeCharacter: 'Charakterfenster schließen',
  closeInformation: 'Informationsfenster schließen',
  characterTitle: 'Charakter',
  experienceProgress: 'Erfahrungsfortschritt',
  levelLabel: (level) => `Stufe ${level}`,
  // Covers the highest level, where no next threshold exists, so points is the single value
  // needed.
  xpAtMaxLevel: (points) => `EP ${points} (maximale Stufe erreicht)`,
  // The caller supplies all three numbers, and needed is not derived here from the other two. With
  // 120, 160 and 40 the text is "EP 120 / 160 • 40 bis zur nächsten Stufe"; values that disagree
  // would be shown just the same.
  xpToNextLevel: (points, threshold, needed) =>
    `EP ${points} / ${threshold} • ${needed} bis zur nächsten Stufe`,
  vitals: 'Vitalwerte',
  characteristics: 'Eigenschaften',
  currentLimit: 'Aktuell / Grenze',
  armorClass: 'Rüstungsklasse',
  currentStatus: 'Aktueller Zustand',
  noActiveStatus: 'Keine besonderen Zustände.',
  currentAttributes: 'Aktuelle Attribute',
  noTemporaryAttributes: 'Keine vorübergehenden Attributeffekte.',
  characterActions: 'Charakteraktionen',
  inventory: 'Inventar',
  inventoryDetail: 'Getragene Gegenstände öffnen',
  closeHint: 'Drücke SPACE, ENTER oder ESC zum Schließen. Mit Strg+M öffnest du das Fenster wieder.',
  closeForGoodHint: 'Drücke SPACE, ENTER oder ESC zum Schließen.',
  infoTitleFallback: 'NetHack-Informationen',
  noDetails: '(Keine Details)',
};

/**
 * The closing hints are in double quotes because they contain the key name 'i' in single quotes.
 */
export const inventoryDialog: PartialTree<typeof english.inventoryDialog> = {
  closeLabel: 'Inventar schließen',
  title: 'INVENTAR',
  empty: 'Dein Inventar ist leer.',
  unknownItem: 'Unbekannter Gegenstand',
  closeHint: "Drücke ENTER, ESC oder 'i' zum Schließen.",
  closeHintWithContext:
    "Wähle einen Gegenstand, um seine Befehle zu öffnen. Drücke ENTER, ESC oder 'i' zum Schließen",
};

export const inventoryDropMenuDialog: PartialTree<typeof english.inventoryDropMenuDialog> = {
  title: 'Ablegen',
  dropType: 'Ablegetyp',
  dropAmount: 'Ablegemenge',
  dropSpecificAmount: 'Bestimmte Menge ablegen',
  onlyStackedItems: 'Nur für gestapelte Gegenstände verfügbar',
};

export const inventoryDropCountDialog: PartialTree<typeof english.inventoryDropCountDialog> = {
  title: 'Wie viele von diesem Stapel ablegen?',
  // The lower bound 1 is fixed in the sentence, so largest should be at least 1. A stack of 12
  // gives "Wähle eine Menge von 1 bis 12.", whereas 0 would read as an impossible range.
  chooseAmount: (largest) => `Wähle eine Menge von 1 bis ${largest}.`,
  ariaLabel: 'Ablegemenge',
  setMinimum: 'Ablegemenge auf das Minimum setzen',
  decrease: 'Ablegemenge um eins verringern',
  increase: 'Ablegemenge um eins erhöhen',
  setMaximum: 'Ablegemenge auf das Maximum setzen',
};

/**
 * The hints differ by input device and by purpose. The general desktop and mobile hints ask for a
 * second click or tap to confirm, while the travel hints describe a single click on the target or
 * a tap after swiping, so their wording is not interchangeable.
 */
export const positionPromptDialog: PartialTree<typeof english.positionPromptDialog> = {
  closeLabel: 'Positionsauswahl schließen',
  desktopHint:
    'Bewege die Auswahl wie deinen Charakter oder klicke auf ein Feld. Klicke noch einmal darauf oder drücke Enter, um zu bestätigen.',
  mobileHint:
    'Bewege die Auswahl wie deinen Charakter oder tippe auf ein Feld. Tippe noch einmal darauf oder drücke Enter, um zu bestätigen.',
  controllerHint: 'Bewege die Auswahl mit dem Steuerkreuz oder dem linken Stick.',
  travelDesktopHint: 'Klicke auf das Ziel, oder bewege die Auswahl wie deinen Charakter und drücke Enter.',
  travelMobileHint: 'Wische, um die Auswahl zu bewegen, und tippe dann, um dorthin zu gehen.',
  firstPersonHint:
    'Bewege die Auswahl wie deinen Charakter oder mit dem Mausrad. Klicke oder drücke Enter, um zu bestätigen.',
};

export const tileContextMenuDialog: PartialTree<typeof english.tileContextMenuDialog> = {
  goHere: 'Hierhin gehen',
  run: 'Hinrennen',
  attack: 'Angreifen',
  force: 'Aufbrechen',
  fire: 'Schießen',
  close: 'Schließen',
  ascend: 'Hinauf (<)',
  descend: 'Hinunter (>)',
};
