/*
 * Supplies the English wording for gamepad support: names for buttons, axes, sticks and slots, and
 * a label with a description for each bindable action. Fixed wording is stored as strings, while
 * wording that depends on a number or a name is a small function that returns the finished text.
 * The functions keep no state and check nothing, so callers must pass values that are ready to
 * show. The axis labels are taken over by reference from unshownTexts, and the rest is written out
 * here.
 */
import { unshownTexts } from './unshown-texts';

/**
 * The keys under actions are identifiers that must stay in step with the code that looks them up;
 * only label and description are for the player. Many descriptions cover several modes at once, so
 * a change of behavior in one mode means editing just that sentence. The D-pad texts promise an
 * immediate step, whereas the left stick texts promise only an aim that Confirm carries out,
 * except in first-person mode, where the stick walks. The numbers under buttonLabels follow the
 * button order of the standard mapping in the browser Gamepad API, for example 12 to 15 for the
 * D-pad, so they must not be renumbered.
 */
export const controller = {
  unbound: 'Unbound',
  // Names an axis by its raw number, without adding one: axis 2 gives "Axis 2".
  axisFallback: (axis: number) => `Axis ${axis}`,
  // Prints the raw button number, so it can name a button that buttonLabels does not list: its
  // last key is 16, and 17 gives "Button 17" here.
  buttonFallback: (button: number) => `Button ${button}`,
  // Takes a zero-based index and shows it counted from one: index 0 gives "Slot 1" and index 1
  // gives "Slot 2". A caller that has already added one would show a number too high.
  slotLabel: (index: number) => `Slot ${index + 1}`,
  listening: 'Press input...',
  clear: 'Clear',
  // Only a count of exactly 1 drops the plural s: 1 gives "1 controller detected." and 2 gives "2
  // controllers detected." A count of 0 would read "0 controllers detected.", and
  // noControllerDetected holds separate wording for that case.
  controllerDetected: (count: number) => `${count} controller${count === 1 ? '' : 's'} detected.`,
  noControllerDetected: 'No controller detected.',
  groups: {
    movement: 'Movement',
    lookAndCamera: 'Look And Camera',
    actions: 'Actions',
    dialogs: 'Dialogs',
    system: 'System',
  },
  actions: {
    dpad_up: {
      label: 'D-Pad Up',
      description: 'Take one step up. In dialogs, move the selection up.',
    },
    dpad_down: {
      label: 'D-Pad Down',
      description: 'Take one step down. In dialogs, move the selection down.',
    },
    dpad_left: {
      label: 'D-Pad Left',
      description: 'Take one step left. In dialogs, move the selection left.',
    },
    dpad_right: {
      label: 'D-Pad Right',
      description: 'Take one step right. In dialogs, move the selection right.',
    },
    left_stick_up: {
      label: 'Left Stick Up',
      description: 'Aim the next step up; Confirm takes it. In first-person mode, walk forward.',
    },
    left_stick_down: {
      label: 'Left Stick Down',
      description: 'Aim the next step down; Confirm takes it. In first-person mode, walk backward.',
    },
    left_stick_left: {
      label: 'Left Stick Left',
      description: 'Aim the next step left; Confirm takes it. In first-person mode, step left.',
    },
    left_stick_right: {
      label: 'Left Stick Right',
      description: 'Aim the next step right; Confirm takes it. In first-person mode, step right.',
    },
    right_stick_up: {
      label: 'Right Stick Up',
      description: 'Pan the camera up. In first-person mode, look up.',
    },
    right_stick_down: {
      label: 'Right Stick Down',
      description: 'Pan the camera down. In first-person mode, look down.',
    },
    right_stick_left: {
      label: 'Right Stick Left',
      description: 'Pan the camera left. In first-person mode, look left.',
    },
    right_stick_right: {
      label: 'Right Stick Right',
      description: 'Pan the camera right. In first-person mode, look right.',
    },
    confirm: {
      label: 'Confirm / Click',
      description: 'Take the aimed step, or act on the tile you stand on. In dialogs, click.',
    },
    search: {
      label: 'Search',
      description: 'Search the tiles around you for one turn. In dialogs, go to the Confirm button.',
    },
    cancel_or_context: {
      label: 'Cancel / Context',
      description: 'Open the actions for the aimed tile. In dialogs, go back.',
    },
    action_menu: {
      label: 'Action Menu',
      description: 'Open or close the action wheel.',
    },
    run_modifier: {
      label: 'Run Modifier',
      description: 'Hold to run in the direction you move and to pan the camera faster.',
    },
    zoom_in: {
      label: 'Zoom (Hold)',
      description: 'Hold, then zoom with the left stick and rotate the camera with the right stick.',
    },
    recenter_camera: {
      label: 'Recenter Camera',
      description: 'Center the camera on your character.',
    },
    toggle_large_minimap: {
      label: 'Toggle Large Minimap',
      description: 'Switch between the small and the large minimap.',
    },
    pause_menu: {
      label: 'Pause Menu',
      description: 'Open the pause menu. In dialogs, go back.',
    },
    open_inventory: {
      label: 'Inventory',
      description: 'Open or close the inventory.',
    },
    open_character: {
      label: 'Character Sheet',
      description: 'Open the character sheet.',
    },
  },
  hints: {
    choose: 'Choose',
    mark: 'Mark',
    amount: 'Amount',
    turnPage: 'Turn the page',
    goOn: 'Continue',
    // Puts the button's visible label in quotes, so the caller passes the translated text and not
    // a key: "Save" gives Go to "Save".
    goTo: (button: string) => `Go to "${button}"`,
  },
  buttonLabels: {
    0: 'A',
    1: 'B',
    2: 'X',
    3: 'Y',
    4: 'Left Bumper',
    5: 'Right Bumper',
    6: 'Left Trigger',
    7: 'Right Trigger',
    8: 'Back / View',
    9: 'Start / Menu',
    10: 'Left Stick Click',
    11: 'Right Stick Click',
    12: 'D-Pad Up',
    13: 'D-Pad Down',
    14: 'D-Pad Left',
    15: 'D-Pad Right',
    16: 'Home',
  },
  axisLabels: unshownTexts.axisLabels,
  directions: {
    leftStickLeft: 'Left Stick Left',
    leftStickRight: 'Left Stick Right',
    leftStickUp: 'Left Stick Up',
    leftStickDown: 'Left Stick Down',
    rightStickLeft: 'Right Stick Left',
    rightStickRight: 'Right Stick Right',
    rightStickUp: 'Right Stick Up',
    rightStickDown: 'Right Stick Down',
  },
};
