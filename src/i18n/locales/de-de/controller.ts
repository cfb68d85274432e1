/*
 * Gives the German text for controller bindings: what an action is called and does, and how a
 * physical button, axis or stick direction is named. Most entries are fixed strings, while a few
 * functions build a label from a number or from another label. The label tables are keyed by
 * numeric index, and the fallback functions turn a bare index into readable text. Types come from
 * the English module, so the function parameters need no annotations of their own.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/controller';

/**
 * The numeric keys of buttonLabels and axisLabels follow the standard mapping of the browser
 * Gamepad API, where button 0 is the bottom face button and axes 0 and 1 belong to the left stick.
 * Renumbering them would put names on the wrong inputs. Keys under actions, such as dpad_up, are
 * identifiers and stay as they are; label and description are the translatable part. Many
 * descriptions cover two situations, first play on the map and then dialogs or first-person mode.
 */
export const controller: PartialTree<typeof english.controller> = {
  unbound: 'Nicht belegt',
  // Inserts the raw axis index without adding one. axisLabels names 0 to 3, so an axis 4 would
  // read "Achse 4" here.
  axisFallback: (axis) => `Achse ${axis}`,
  // Uses the raw index as well, so the number matches the keys of buttonLabels. Those run from 0
  // to 16, and a button 17 would come out as "Taste 17".
  buttonFallback: (button) => `Taste ${button}`,
  // Takes a zero-based index and shows it counted from one: index 0 gives "Slot 1" and index 1
  // gives "Slot 2". Passing a number that already starts at one would show the wrong slot.
  slotLabel: (index) => `Slot ${index + 1}`,
  listening: 'Taste drücken...',
  clear: 'Leeren',
  // No plural branch is needed because "Controller" has the same form in German for one and for
  // several: 1 gives "1 Controller erkannt." and 2 gives "2 Controller erkannt." The case of none
  // has its own sentence in noControllerDetected.
  controllerDetected: (count) => `${count} Controller erkannt.`,
  noControllerDetected: 'Kein Controller erkannt.',
  groups: {
    movement: 'Bewegung',
    lookAndCamera: 'Blick und Kamera',
    actions: 'Aktionen',
    dialogs: 'Dialoge',
    system: 'System',
  },
  actions: {
    dpad_up: {
      label: 'Steuerkreuz oben',
      description: 'Geht einen Schritt nach oben. Bewegt in Dialogen die Auswahl nach oben.',
    },
    dpad_down: {
      label: 'Steuerkreuz unten',
      description: 'Geht einen Schritt nach unten. Bewegt in Dialogen die Auswahl nach unten.',
    },
    dpad_left: {
      label: 'Steuerkreuz links',
      description: 'Geht einen Schritt nach links. Bewegt in Dialogen die Auswahl nach links.',
    },
    dpad_right: {
      label: 'Steuerkreuz rechts',
      description: 'Geht einen Schritt nach rechts. Bewegt in Dialogen die Auswahl nach rechts.',
    },
    left_stick_up: {
      label: 'Linker Stick oben',
      description: 'Zielt einen Schritt nach oben, Bestätigen führt ihn aus. Geht im Ego-Modus vorwärts.',
    },
    left_stick_down: {
      label: 'Linker Stick unten',
      description: 'Zielt einen Schritt nach unten, Bestätigen führt ihn aus. Geht im Ego-Modus rückwärts.',
    },
    left_stick_left: {
      label: 'Linker Stick links',
      description: 'Zielt einen Schritt nach links, Bestätigen führt ihn aus. Geht im Ego-Modus nach links.',
    },
    left_stick_right: {
      label: 'Linker Stick rechts',
      description:
        'Zielt einen Schritt nach rechts, Bestätigen führt ihn aus. Geht im Ego-Modus nach rechts.',
    },
    right_stick_up: {
      label: 'Rechter Stick oben',
      description: 'Schwenkt die Kamera nach oben. Blickt im Ego-Modus nach oben.',
    },
    right_stick_down: {
      label: 'Rechter Stick unten',
      description: 'Schwenkt die Kamera nach unten. Blickt im Ego-Modus nach unten.',
    },
    right_stick_left: {
      label: 'Rechter Stick links',
      description: 'Schwenkt die Kamera nach links. Blickt im Ego-Modus nach links.',
    },
    right_stick_right: {
      label: 'Rechter Stick rechts',
      description: 'Schwenkt die Kamera nach rechts. Blickt im Ego-Modus nach rechts.',
    },
    confirm: {
      label: 'Bestätigen / Klicken',
      description:
        'Führt den anvisierten Schritt aus oder nutzt, was auf deinem Feld ist. Klickt in Dialogen.',
    },
    search: {
      label: 'Suchen',
      description:
        'Sucht eine Runde lang die Felder um dich herum ab. In Dialogen zur Schaltfläche "Bestätigen".',
    },
    cancel_or_context: {
      label: 'Abbrechen / Kontext',
      description: 'Öffnet die Aktionen für das anvisierte Feld. Geht in Dialogen zurück.',
    },
    action_menu: {
      label: 'Aktionsmenü',
      description: 'Öffnet oder schließt das Aktionsrad.',
    },
    run_modifier: {
      label: 'Rennen (halten)',
      description:
        'Gedrückt halten, um in Bewegungsrichtung zu rennen und die Kamera schneller zu schwenken.',
    },
    zoom_in: {
      label: 'Zoom (halten)',
      description: 'Gedrückt halten, dann mit dem linken Stick zoomen und mit dem rechten die Kamera drehen.',
    },
    recenter_camera: {
      label: 'Kamera zentrieren',
      description: 'Richtet die Kamera wieder auf deinen Charakter.',
    },
    toggle_large_minimap: {
      label: 'Große Minikarte umschalten',
      description: 'Wechselt zwischen der kleinen und der großen Minikarte.',
    },
    pause_menu: {
      label: 'Pausenmenü',
      description: 'Öffnet das Pausenmenü. Geht in Dialogen zurück.',
    },
    open_inventory: {
      label: 'Inventar',
      description: 'Öffnet oder schließt das Inventar.',
    },
    open_character: {
      label: 'Charakterbogen',
      description: 'Öffnet den Charakterbogen.',
    },
  },
  hints: {
    choose: 'Auswählen',
    mark: 'Markieren',
    amount: 'Anzahl',
    turnPage: 'Blättern',
    goOn: 'Weiter',
    // Expects the visible text of the target button, already translated, and puts it in double
    // quotes: "Weiter" becomes Zu "Weiter".
    goTo: (button) => `Zu "${button}"`,
  },
  buttonLabels: {
    0: 'A',
    1: 'B',
    2: 'X',
    3: 'Y',
    4: 'Linke Schultertaste',
    5: 'Rechte Schultertaste',
    6: 'Linker Trigger',
    7: 'Rechter Trigger',
    8: 'Zurück / Ansicht',
    9: 'Start / Menü',
    10: 'Linker Stick (Klick)',
    11: 'Rechter Stick (Klick)',
    12: 'Steuerkreuz oben',
    13: 'Steuerkreuz unten',
    14: 'Steuerkreuz links',
    15: 'Steuerkreuz rechts',
    16: 'Home',
  },
  axisLabels: {
    0: 'Linker Stick X',
    1: 'Linker Stick Y',
    2: 'Rechter Stick X',
    3: 'Rechter Stick Y',
  },
  directions: {
    leftStickLeft: 'Linker Stick links',
    leftStickRight: 'Linker Stick rechts',
    leftStickUp: 'Linker Stick oben',
    leftStickDown: 'Linker Stick unten',
    rightStickLeft: 'Rechter Stick links',
    rightStickRight: 'Rechter Stick rechts',
    rightStickUp: 'Rechter Stick oben',
    rightStickDown: 'Rechter Stick unten',
  },
};
