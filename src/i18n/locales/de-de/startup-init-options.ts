/*
 * Supplies the German labels, explanations and example inputs for the NetHack options a player can
 * set before a new game. The accordion part holds the texts around the list, and the options part
 * has one entry per option, keyed by NetHack's own option name. An entry has a label and a
 * description, plus a placeholder for some free-text options or a nested options map for those
 * with fixed choices. The table is plain data without functions, typed against its English
 * counterpart, and a text it lacks is shown in English.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/startup-init-options';

/**
 * Translate the texts, never the keys: pickup_burden, or its choices u to l, are identifiers that
 * the English table shares. Words in backticks, such as `number_pad:1`, are NetHack syntax and
 * have to stay exact; inside these quoted strings the backticks are ordinary characters that reach
 * the display code. Symbol placeholders like the one for packorder, and the words "confirm quit
 * attack pray", show input NetHack understands, so they stay untranslated too, while the fruit is
 * free text and has a German example. Descriptions that promise a meaning for empty input or 0, as
 * in pile_limit, have to match NetHack's behavior.
 */
export const startupInitOptions: PartialTree<typeof english.startupInitOptions> = {
  accordion: {
    summary: 'NetHack-Startoptionen (optional)',
    description: 'Wähle die NetHack-`OPTIONS`, mit denen das neue Spiel startet.',
    resetToDefaults: 'Auf Standard zurücksetzen',
  },
  options: {
    playmode: {
      label: 'Spielmodus',
      description:
        'Im Erkundungsmodus kannst du dem Tod entgehen, kommst aber nicht in die Bestenliste. Der Zauberer-Modus (`playmode:debug`) bringt die Debug-Befehle von NetHack mit.',
      options: {
        normal: 'Normal',
        explore: 'Erkundung',
        debug: 'Zauberer/Debug',
      },
    },
    tutorial: {
      label: 'Tutorial spielen',
      description:
        'Beginnt in der Tutorial-Ebene. Deaktivieren (`!tutorial`), um direkt im Dungeon zu starten.',
    },
    number_pad: {
      label: 'Bewegungstasten',
      description:
        'Legt fest, ob du dich mit den Ziffern des Nummernblocks (`number_pad:1`) oder mit hjkl und yubn (`number_pad:0`) bewegst.',
      options: {
        numeric: 'Nummernblock',
        vi: 'vi-Tasten',
      },
    },
    autopickup: {
      label: 'Automatisch aufheben',
      description: 'Hebt Gegenstände der unten genannten Klassen auf, wenn du über sie läufst.',
    },
    pickup_types: {
      label: 'Aufzuhebende Klassen',
      description:
        'Nennt die Gegenstandsklassen, die du aufheben möchtest, als NetHack-Symbole, zum Beispiel `$"=/!?+`. Leer lassen für alle Klassen.',
      placeholder: '$"=/!?+',
    },
    pickup_thrown: {
      label: 'Geworfenes aufheben',
      description: 'Hebt auch alles auf, was du selbst geworfen hast, egal welcher Klasse.',
    },
    pickup_burden: {
      label: 'Lastgrenze beim Aufheben',
      description: 'Fragt nach, bevor du einen Gegenstand aufhebst, der dich stärker belasten würde.',
      options: {
        u: 'Unbelastet (u)',
        b: 'Belastet (b)',
        s: 'Stark belastet (s)',
        n: 'Überlastet (n)',
        t: 'Stark überlastet (t)',
        l: 'Völlig überladen (l)',
      },
    },
    pile_limit: {
      label: 'Stapelgrenze',
      description:
        'Listet die Gegenstände zu deinen Füßen nur auf, solange es weniger sind als hier angegeben. Bei 0 werden sie immer aufgelistet.',
    },
    autoquiver: {
      label: 'Köcher nachfüllen',
      description: 'Füllt einen leeren Köcher beim Schießen mit passenden Geschossen.',
    },
    autoopen: {
      label: 'Türen im Gehen öffnen',
      description: 'Öffnet eine geschlossene Tür, wenn du gegen sie läufst.',
    },
    autodig: {
      label: 'Im Gehen graben',
      description: 'Gräbt, wenn du mit einem Grabwerkzeug in der Hand gegen eine Wand läufst.',
    },
    cmdassist: {
      label: 'Befehlshilfe',
      description: 'Erklärt häufige Fehler, etwa eine falsche Richtungstaste.',
    },
    confirm: {
      label: 'Angriffe bestätigen',
      description: 'Fragt nach, bevor du ein friedliches Monster angreifst.',
    },
    safe_pet: {
      label: 'Haustiere schützen',
      description: 'Verhindert, dass du ein Haustier angreifst, das du sehen kannst.',
    },
    help: {
      label: 'Weitere Informationen anbieten',
      description: 'Bietet beim Nachschlagen alles an, was das Spiel sonst noch weiß.',
    },
    legacy: {
      label: 'Legacy-Intro',
      description: 'Erzählt zu Beginn des Spiels die Vorgeschichte deiner Suche.',
    },
    rest_on_space: {
      label: 'Mit Leertaste rasten',
      description: 'Rastet eine Runde lang, wenn du die Leertaste drückst.',
    },
    pushweapon: {
      label: 'Vorherige Waffe bereithalten',
      description: 'Macht beim Waffenwechsel die bisherige Waffe zur Zweitwaffe.',
    },
    extmenu: {
      label: 'Menü für erweiterte Befehle',
      description: 'Zeigt erweiterte Befehle in einem Menü, statt sie eintippen zu lassen.',
    },
    fixinv: {
      label: 'Feste Inventarbuchstaben',
      description: 'Lässt jedem Gegenstand seinen Buchstaben, auch wenn andere aus dem Gepäck verschwinden.',
    },
    implicit_uncursed: {
      label: "'unverflucht' ausblenden",
      description: "Lässt das Wort 'unverflucht' weg, wo es sich von selbst versteht.",
    },
    mention_walls: {
      label: 'Wände melden',
      description: 'Zeigt eine Nachricht, wenn du gegen eine Wand läufst.',
    },
    sortloot: {
      label: 'Beutelisten sortieren',
      description: 'Legt fest, welche Gegenstandslisten nach Namen sortiert werden.',
      options: {
        f: 'Alle Listen',
        l: 'Nur Beute',
        n: 'Keine',
      },
    },
    sortpack: {
      label: 'Inventar sortieren',
      description: 'Ordnet die Gegenstände in deinem Gepäck nach Klassen.',
    },
    msghistory: {
      label: 'Nachrichtenverlauf',
      description: 'Legt fest, wie viele alte Nachrichten sich NetHack merkt.',
    },
    dogname: {
      label: 'Name des Hundes',
      description: 'Gibt dem Hund, mit dem du startest, einen Namen. Leer lassen für den Standardnamen.',
      placeholder: 'Fido',
    },
    catname: {
      label: 'Name der Katze',
      description: 'Gibt der Katze, mit der du startest, einen Namen. Leer lassen für den Standardnamen.',
      placeholder: 'Morris',
    },
    horsename: {
      label: 'Name des Pferdes',
      description: 'Gibt dem Pferd, mit dem du startest, einen Namen. Leer lassen für den Standardnamen.',
      placeholder: 'Silver',
    },
    pettype: {
      label: 'Erstes Haustier',
      description:
        'Legt fest, welches Haustier dich zu Beginn begleitet. Manche Rollen bringen immer ihr eigenes mit.',
      options: {
        default: 'Standard des Spiels',
        cat: 'Katze',
        dog: 'Hund',
        horse: 'Pferd',
        none: 'Kein Haustier',
      },
    },
    fruit: {
      label: 'Lieblingsfrucht',
      description: 'Benennt eine Frucht, die du im Dungeon finden wirst. Leer lassen für die Standardfrucht.',
      placeholder: 'Schleimpilz',
    },
    packorder: {
      label: 'Reihenfolge im Gepäck',
      description:
        'Nennt die Gegenstandsklassen als NetHack-Symbole in der Reihenfolge, in der dein Inventar sie zeigt. Leer lassen für die Standardreihenfolge.',
      placeholder: '")[%?+/=!(*0_`',
    },
    paranoid_confirmation: {
      label: 'Zusätzliche Bestätigung',
      description: 'Nennt die riskanten Aktionen, die du extra bestätigen musst, durch Leerzeichen getrennt.',
      placeholder: 'confirm quit attack pray',
    },
    hilite_pet: {
      label: 'Haustiere hervorheben',
      description:
        'Zeigt Haustiere mit einem Herz, im Anzeigemodus Terminal in umgekehrten Farben (`hilite_pet`).',
    },
    hilite_pile: {
      label: 'Stapel hervorheben',
      description: 'Zeigt Gegenstandsstapel im Anzeigemodus Terminal in umgekehrten Farben (`hilite_pile`).',
    },
    use_inverse: {
      label: 'Inverse Hervorhebung',
      description:
        'Zeigt Monster, die du spürst, aber nicht siehst, im Anzeigemodus Terminal in umgekehrten Farben (`use_inverse`).',
    },
    symset: {
      label: 'Symbolsatz',
      description:
        'Der Symbolsatz von NetHack für die Zeichen der Karte (`symset`). IBMgraphics und DECgraphics zeichnen Wände in den Anzeigemodi ASCII und Terminal mit Linienzeichen.',
      options: {
        default: 'Standard (einfaches ASCII)',
        ibm: 'IBMgraphics',
        dec: 'DECgraphics',
      },
    },
    sparkle: {
      label: 'Funkeln',
      description: 'Zeigt ein Funkeln, wenn ein Wesen Magie widersteht.',
    },
    standout: {
      label: 'Hervorgehobene Monster/More',
      description: 'Zeigt Monster und die Aufforderung --More-- in Fettschrift.',
    },
    tombstone: {
      label: 'Grabstein',
      description: 'Zeigt einen Grabstein, wenn du stirbst.',
    },
    verbose: {
      label: 'Ausführliche Nachrichten',
      description: 'Beschreibt Ereignisse mit mehr Worten.',
    },
  },
};
