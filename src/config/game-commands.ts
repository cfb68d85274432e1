// The commands that the client runs or offers by itself. The game may have more of them, and lists them.

interface CommandRow {
  key: string;
  /** Absent for a key that is pressed alone. */
  modifier?: 'meta' | 'ctrl';
  /** With the number pad mode on, letters that moved the hero are free for commands. SLASH'EM has no such keys. */
  numberPadKey?: string;
  /** When the command is called by its name, its key is sent, unless this has the name typed after "#". */
  typed?: 'always' | 'unless-slashem';
  /** What the interface calls the command, where that isn't its name. */
  id?: string;
  /** Where the texts have its label, if that isn't under the id. */
  labelKey?: string;
  /** What buttons call the bare key. They send it in every build. */
  quickAction?: string;
  /**
   * How the command is run on an item that is chosen first: by its key or by its name. An "unlisted-key" isn't in the
   * item's menu.
   */
  itemAction?: 'key' | 'name' | 'unlisted-key';
}

export interface GameCommand extends CommandRow {
  /** As typed after "#". */
  name: string;
  id: string;
  labelKey: string;
}

export const GAME_COMMANDS = completeRows({
  // The menu of an item, in its order
  apply: { key: 'a', itemAction: 'key' },
  invoke: { key: 'i', modifier: 'meta', itemAction: 'name' },
  tip: { key: 'T', modifier: 'meta', typed: 'always', itemAction: 'name' },
  loot: { key: 'l', modifier: 'meta', numberPadKey: 'l', quickAction: 'loot', itemAction: 'key' },
  drop: { key: 'd', itemAction: 'key' },
  eat: { key: 'e', quickAction: 'eat', itemAction: 'key' },
  quaff: { key: 'q', quickAction: 'quaff', itemAction: 'key' },
  read: { key: 'r', itemAction: 'key' },
  rub: { key: 'r', modifier: 'meta', itemAction: 'name' },
  throw: { key: 't', itemAction: 'key' },
  wield: { key: 'w', itemAction: 'key' },
  quiver: { key: 'Q', itemAction: 'key' },
  wear: { key: 'W', itemAction: 'key' },
  takeoff: { key: 'T', id: 'take-off', labelKey: 'takeOff', itemAction: 'key' },
  puton: { key: 'P', id: 'put-on', labelKey: 'putOn', itemAction: 'key' },
  remove: { key: 'R', itemAction: 'key' },
  zap: { key: 'z', itemAction: 'key' },
  untrap: { key: 'u', modifier: 'meta', numberPadKey: 'u', itemAction: 'name' },
  offer: { key: 'o', modifier: 'meta', itemAction: 'name' },
  name: { key: 'n', modifier: 'meta', numberPadKey: 'N', itemAction: 'name' },
  call: { key: 'C', itemAction: 'name' },
  adjust: { key: 'a', modifier: 'meta', typed: 'unless-slashem', itemAction: 'name' },
  engrave: { key: 'E', itemAction: 'key' },
  dip: { key: 'd', modifier: 'meta', itemAction: 'name' },
  whatis: { key: '/', typed: 'unless-slashem', id: 'info', quickAction: 'look', itemAction: 'key' },

  // Others whose key is sent in every build
  cast: { key: 'Z', itemAction: 'unlisted-key' },
  close: { key: 'c', quickAction: 'close' },
  fire: { key: 'f' },
  force: { key: 'f', modifier: 'meta' },
  glance: { key: ';' },
  kick: { key: 'd', modifier: 'ctrl' },
  open: { key: 'o', quickAction: 'open' },
  pickup: { key: ',', quickAction: 'pickup' },
  search: { key: 's', quickAction: 'search' },

  // Keys for buttons alone
  '#': { key: '#', typed: 'always', id: 'extended', quickAction: 'extended' },
  down: { key: '>', typed: 'always', quickAction: 'descend' },
  up: { key: '<', typed: 'always', quickAction: 'ascend' },
  wait: { key: '.', typed: 'always', quickAction: 'wait' },

  // Only SLASH'EM is sent the key
  attributes: { key: 'x', modifier: 'ctrl', typed: 'unless-slashem' },
  autopickup: { key: '@', typed: 'unless-slashem' },
  borrow: { key: 'b', modifier: 'meta', typed: 'unless-slashem' },
  chat: { key: 'c', modifier: 'meta', typed: 'unless-slashem' },
  droptype: { key: 'D', typed: 'unless-slashem' },
  enhance: { key: 'k', modifier: 'meta', typed: 'unless-slashem' },
  explore: { key: 'X', typed: 'unless-slashem' },
  fight: { key: 'F', typed: 'unless-slashem' },
  history: { key: 'V', typed: 'unless-slashem' },
  jump: { key: 'j', modifier: 'meta', typed: 'unless-slashem' },
  known: { key: '\\', typed: 'unless-slashem' },
  look: { key: ':', typed: 'unless-slashem' },
  monster: { key: 'm', modifier: 'meta', typed: 'unless-slashem' },
  options: { key: 'O', typed: 'unless-slashem' },
  pay: { key: 'p', typed: 'unless-slashem' },
  pray: { key: 'p', modifier: 'meta', typed: 'unless-slashem' },
  prevmsg: { key: 'p', modifier: 'ctrl', typed: 'unless-slashem' },
  quit: { key: 'q', modifier: 'meta', typed: 'unless-slashem' },
  redraw: { key: 'r', modifier: 'ctrl', typed: 'unless-slashem' },
  sit: { key: 's', modifier: 'meta', typed: 'unless-slashem' },
  spells: { key: '+', typed: 'unless-slashem' },
  takeoffall: { key: 'A', typed: 'unless-slashem' },
  technique: { key: 't', modifier: 'meta', typed: 'unless-slashem' },
  teleport: { key: 't', modifier: 'ctrl', typed: 'unless-slashem' },
  travel: { key: '_', typed: 'unless-slashem' },
  version: { key: 'v', modifier: 'meta', typed: 'unless-slashem' },
  versionshort: { key: 'v', typed: 'unless-slashem' },
  whatdoes: { key: '&', typed: 'unless-slashem' },
  wipe: { key: 'w', modifier: 'meta', typed: 'unless-slashem' },
  youpoly: { key: 'y', modifier: 'meta', typed: 'unless-slashem' },
});

function completeRows<Name extends string>(
  rows: Record<Name, CommandRow>,
): Readonly<Record<Name, GameCommand>> {
  const commands = Object.entries<CommandRow>(rows).map(([name, row]) => {
    return [name, { name, id: name, labelKey: row.id ?? name, ...row }];
  });
  return Object.fromEntries(commands);
}
