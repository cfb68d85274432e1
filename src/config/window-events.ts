/** Sent through the page's window to ask the interface for a panel; none carries data. */
export const OPEN_CHARACTER_SHEET_EVENT = 'vrl:open-character-sheet';
export const TOGGLE_CONTROLLER_ACTION_WHEEL_EVENT = 'vrl:toggle-controller-action-wheel';
export const CLOSE_CONTROLLER_ACTION_WHEEL_EVENT = 'vrl:close-controller-action-wheel';
export const CLOSE_INVENTORY_CONTEXT_MENU_EVENT = 'vrl:close-inventory-context-menu';
/** Sent from the text field into which a player without keys wants to write. */
export const OPEN_TEXT_KEYBOARD_EVENT = 'vrl:open-text-keyboard';
