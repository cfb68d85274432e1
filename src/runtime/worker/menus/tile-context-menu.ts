import type { RuntimeMenuItem } from '../../protocol';

// "5.0" answers a click on the map with a menu of actions. The host picks one without asking.

function doesMenuItemTextContain(item: RuntimeMenuItem | null, text: string): boolean {
  if (!item || text === '') return false;
  return item.text.toLowerCase().includes(text.toLowerCase());
}

/** The action to pick, or null when the player must choose. */
export function resolveRuntime5TileContextAutoPickMenuItem(
  lines: readonly RuntimeMenuItem[],
): RuntimeMenuItem | null {
  const actions = lines.filter((line) => !line.isCategory);
  const findAction = (text: string) =>
    actions.find((action) => doesMenuItemTextContain(action, text)) ?? null;
  if (findAction('Examine trap')) return null;
  const swap = findAction('Swap places with ');
  if (swap && findAction('Talk to ')) return swap;
  return actions[0] ?? null;
}
