import type { SessionFixture } from '../session-fixture';

// For tests: menus as the game shows them, callback by callback.

export interface GameMenuLine {
  text: string;
  /** 0 for a line that can't be picked. */
  identifier?: number;
  /** The key that the game gives it. */
  key?: string;
  isHeader?: boolean;
  isSelected?: boolean;
  glyph?: number;
}

const MENU_WINDOW = 4;
export const PICK_NONE = 0;
export const PICK_ONE = 1;
export const PICK_ANY = 2;

/** The menu opens when the game asks for the choice, with `selectMenu`. */
export function showMenu(fixture: SessionFixture, question: string, lines: readonly GameMenuLine[]): void {
  const call = (name: string, ...args: unknown[]) => fixture.session.handleUICallback(name, args);
  call('shim_start_menu', MENU_WINDOW);
  for (const line of lines) call('shim_add_menu', ...buildAddMenuArguments(fixture, line));
  call('shim_end_menu', MENU_WINDOW, question);
}

function buildAddMenuArguments({ session, module }: SessionFixture, line: GameMenuLine): unknown[] {
  const { text, identifier = 0, key = '', isHeader = false, isSelected = false, glyph = 0 } = line;
  const attribute = isHeader ? 7 : 0;
  if (session.host.runtimeVersion === '5.0') {
    return [
      MENU_WINDOW,
      0,
      identifier,
      key ? key.charCodeAt(0) : 0,
      0,
      attribute,
      0,
      text,
      Number(isSelected),
    ];
  }
  const slot = module._malloc(4);
  module.setValue(slot, identifier, 'i32');
  return [MENU_WINDOW, glyph, slot, key, '', attribute, text, isSelected];
}

export interface MenuResult {
  count: number;
  /** Identifier and count of each chosen line, as the game reads them. */
  chosen: number[][];
}

/** Asks for the choice, as the game does once a menu has ended. */
export async function selectMenu(fixture: SessionFixture, how: number): Promise<MenuResult> {
  const { session, module } = fixture;
  const slot = module._malloc(4);
  module.setValue(slot, -1, 'i32');
  const count = Number(await session.handleUICallback('shim_select_menu', [MENU_WINDOW, how, slot]));
  const items = module.getValue(slot, '*');
  const { stride, countOffset } = session.memory.getRuntimePointerContract().menuItem;
  const chosen = Array.from({ length: Math.max(0, count) }, (_, index) => {
    const address = items + index * stride;
    return [module.getValue(address, 'i32'), module.getValue(address + countOffset, 'i32')];
  });
  if (count <= 0 && items !== 0) throw new Error(`No line was chosen, but the game got the list ${items}`);
  return { count, chosen };
}

/** Has the game list all that the hero carries, as after "i". */
export async function showInventory(fixture: SessionFixture, lines: readonly GameMenuLine[]): Promise<void> {
  fixture.session.sendInput('i');
  await fixture.session.prompts.handleNhPoskey(0, 0, 0);
  showMenu(fixture, '', lines);
}
