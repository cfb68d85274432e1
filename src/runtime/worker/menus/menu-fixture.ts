import type { CallbackAnswer } from '../input/input-requests';
import type { SessionFixture } from '../session-fixture';

// For tests: menus as the game shows them, callback by callback.

export interface GameMenuLine {
  text: string;
  /** 0 for a line that can't be picked. */
  identifier?: number;
  /** The key that the game gives it. */
  key?: string;
  isHeader?: boolean;
  glyph?: number;
}

const MENU_WINDOW = 4;
export const PICK_NONE = 0;
export const PICK_ONE = 1;
export const PICK_ANY = 2;

/** Gives what the game waits for after the menu's last line. */
export function showMenu(
  fixture: SessionFixture,
  question: string,
  lines: readonly GameMenuLine[],
): CallbackAnswer {
  const call = (name: string, ...args: unknown[]) => fixture.session.handleUICallback(name, args);
  call('shim_start_menu', MENU_WINDOW);
  for (const line of lines) call('shim_add_menu', ...buildAddMenuArguments(fixture, line));
  return call('shim_end_menu', MENU_WINDOW, question) as CallbackAnswer;
}

function buildAddMenuArguments({ session, module }: SessionFixture, line: GameMenuLine): unknown[] {
  const { text, identifier = 0, key = '', isHeader = false, glyph = 0 } = line;
  const attribute = isHeader ? 7 : 0;
  if (session.host.runtimeVersion === '5.0') {
    return [MENU_WINDOW, 0, identifier, key ? key.charCodeAt(0) : 0, 0, attribute, 0, text, 0];
  }
  const slot = module._malloc(4);
  module.setValue(slot, identifier, 'i32');
  return [MENU_WINDOW, glyph, slot, key, '', attribute, text, 0];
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
