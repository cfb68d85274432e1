/**
 * Holds the English wording for choosing a direction and for the command buttons of the inventory
 * and the touch screen. The three exports are plain constant objects that do not refer to each
 * other. Here the keys are input styles, and each text names the keys or gestures of its own
 * style. The numpad text lists 1-4 and 6-9 because those eight digits surround the 5, just as hjkl
 * and yubn give eight directions in the viKeys text. A change to the accepted keys has to be
 * repeated in each text that names them.
 */
export const directionHelp = {
  controller:
    'Click a direction, or use left stick/DPAD to preview and release to confirm. Center circle targets self. Use < or > for stairs. Press ESC to cancel.',
  numpad:
    'Click a direction. Center circle targets self. You can also use numpad (1-4,6-9), arrow keys, <, >, or s. Press ESC to cancel.',
  viKeys:
    'Click a direction. Center circle targets self. You can also use hjkl/yubn, arrow keys, <, >, or s. Press ESC to cancel.',
  fps: 'Look to aim. Left-click or W confirms. S targets self. A/D or right-click cancels.',
  touch: 'Tap a direction. The circle in the middle is you.',
  fpsTouch: 'Look to aim, then tap.',
};

/**
 * Labels for acting on an item, keyed by action. The keys are what code looks up and the values
 * are what the player reads, so wording can change freely while a renamed key breaks its lookups.
 */
export const inventoryContextActions = {
  apply: 'Apply',
  invoke: 'Invoke',
  tip: 'Tip',
  loot: 'Loot',
  drop: 'Drop',
  eat: 'Eat',
  quaff: 'Quaff',
  read: 'Read',
  rub: 'Rub',
  throw: 'Throw',
  wield: 'Wield',
  quiver: 'Quiver',
  wear: 'Wear',
  takeOff: 'Take Off',
  putOn: 'Put On',
  remove: 'Remove',
  zap: 'Zap',
  untrap: 'Untrap',
  offer: 'Offer',
  name: 'Name',
  call: 'Call',
  adjust: 'Adjust',
  engrave: 'Engrave',
  dip: 'Dip',
  info: 'Info',
  unwield: 'Unwield',
};

/**
 * Zap, read, quaff, eat, loot, wield, wear, putOn and takeOff also stand in
 * inventoryContextActions as separate copies, so rewording one of them leaves the other as it was.
 */
export const mobileActions = {
  wait: 'Wait',
  zap: 'Zap',
  cast: 'Cast',
  kick: 'Kick',
  read: 'Read',
  quaff: 'Quaff',
  eat: 'Eat',
  glance: 'Glance',
  loot: 'Loot',
  open: 'Open',
  wield: 'Wield',
  wear: 'Wear',
  putOn: 'Put On',
  takeOff: 'Take Off',
  extended: 'Extended',
};
