/*
 * Provides the German text for the mobile actions dialog, from its headings and common buttons to
 * explanations of NetHack's debug commands in wizard mode. It is one object of fixed strings
 * without functions. The upper part labels the dialog itself, and the nested wizardCommandDetails
 * table gives a readable name and a one-sentence description for a command, found by the command's
 * own name.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/mobile-actions-dialog';

/**
 * The keys of wizardCommandDetails are the lower-case names of NetHack's extended commands, such
 * as levelchange or wizwish. They are identifiers, so translating or respelling one would separate
 * the text from its command; name and description are what the player reads.
 * wizardCommandFallbackDescription is worded generally enough to fit a debug command that has no
 * entry in the table. The description of panic states that the command ends the current game, a
 * warning that should survive any rewording. Terms such as Panic, Intrinsics and Timeout stay in
 * English.
 */
export const mobileActionsDialog: PartialTree<typeof english.mobileActionsDialog> = {
  extendedCommands: 'Erweiterte Befehle',
  commonCommands: 'Häufige Befehle',
  allCommands: 'Alle Befehle',
  actions: 'Aktionen',
  menu: 'Menü',
  close: 'Schließen',
  wizardCommands: 'Zauberer-Befehle',
  wizard: 'Zauberer',
  wizardCommandFallbackDescription: 'Führt diesen Debug-Befehl des Zauberer-Modus aus.',
  repeat: 'Wiederholen',
  character: 'Charakter',
  inventory: 'Inventar',
  log: 'Protokoll',
  pickUp: 'Aufheben',
  search: 'Suchen',
  closeMessageLog: 'Nachrichtenprotokoll schließen',
  wizardCommandDetails: {
    levelchange: {
      name: 'Stufe ändern',
      description: 'Setzt die Erfahrungsstufe deines Charakters.',
    },
    lightsources: {
      name: 'Lichtquellen',
      description: 'Zeigt bewegliche Lichtquellen.',
    },
    migratemons: {
      name: 'Wandernde Monster',
      description: 'Zeigt Monster, die zwischen den Ebenen unterwegs sind.',
    },
    panic: {
      name: 'Panic-Test',
      description: 'Testet die Panic-Behandlung und beendet dieses Spiel.',
    },
    polyself: {
      name: 'Selbst verwandeln',
      description: 'Ändert die aktuelle Gestalt deines Charakters.',
    },
    seenv: {
      name: 'Gesehene Vektoren',
      description: 'Zeigt die Debug-Karte der gesehenen Vektoren.',
    },
    stats: {
      name: 'Speicherstatistik',
      description: 'Zeigt die Speicherstatistik der Runtime.',
    },
    timeout: {
      name: 'Timeout-Warteschlange',
      description: 'Zeigt zeitlich begrenzte Effekte und Intrinsics.',
    },
    vanquished: {
      name: 'Besiegte Monster',
      description: 'Zeigt, wie viele Monster gestorben sind.',
    },
    vision: {
      name: 'Sichtfeld-Array',
      description: 'Zeigt das aktuelle Sichtfeld-Array.',
    },
    wizbury: {
      name: 'Umliegendes vergraben',
      description: 'Vergräbt Gegenstände am Boden in einem 3x3-Bereich.',
    },
    wizdetect: {
      name: 'Verborgenes entdecken',
      description: 'Deckt Verborgenes in der Nähe deines Charakters auf.',
    },
    wizgenesis: {
      name: 'Monster erschaffen',
      description: 'Erschafft ein Monster nach Name oder Klasse.',
    },
    wizidentify: {
      name: 'Inventar identifizieren',
      description: 'Identifiziert jeden Gegenstand im Inventar.',
    },
    wizintrinsic: {
      name: 'Intrinsics setzen',
      description: 'Passt ausgewählte, zeitlich begrenzte Intrinsics an.',
    },
    wizlevelport: {
      name: 'Ebenen-Teleport',
      description: 'Teleportiert dich auf eine andere Ebene oder in einen anderen Zweig.',
    },
    wizmakemap: {
      name: 'Ebene neu erschaffen',
      description: 'Erzeugt die aktuelle Ebene noch einmal.',
    },
    wizmap: {
      name: 'Ebene kartieren',
      description: 'Deckt die Karte und die Fallen der Ebene auf.',
    },
    wizrumorcheck: {
      name: 'Gerüchte prüfen',
      description: 'Prüft die Dateien mit wahren und falschen Gerüchten.',
    },
    wizsmell: {
      name: 'Monster riechen',
      description: 'Riecht an einem ausgewählten Monster.',
    },
    wizwhere: {
      name: 'Besondere Ebenen',
      description: 'Zeigt, wo die besonderen Ebenen liegen.',
    },
    wizwish: {
      name: 'Wunsch',
      description: 'Erschafft einen Gegenstand, eine Falle oder Terrain.',
    },
    wmode: {
      name: 'Wandmodi',
      description: 'Zeigt die Debug-Daten der Wandmodi.',
    },
  },
};
