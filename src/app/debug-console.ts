/*
 * Writes a set of helper functions onto the global object and then prints how to use them. Most of
 * them pass their arguments on to the given view, while the glyph override functions are put there
 * as they are. The snapshot of the runtime's globals takes two steps: one helper asks for it,
 * another fetches the latest one from the view and keeps it on the page.
 */
import {
  clearGlyphKindOverride,
  clearGlyphOverride,
  clearGlyphOverrides,
  dumpGlyphOverrides,
  setGlyphKindOverride,
  setGlyphOverride,
} from '../glyphs/glyph-overrides';
import { KEY_HELP } from '../view/input/devices/interface-keys';
import type { WorldView } from '../view/world-view';

const DEFAULT_AREA_RADIUS = 3;
const DEFAULT_PLAYER_AREA_RADIUS = 5;

const HELP_LINES = [
  'Vorlith debugging helpers available:',
  '  refreshTile(x, y) - Refresh a specific tile',
  '  refreshArea(x, y, radius) - Refresh an area',
  '  refreshPlayerArea(radius) - Refresh around player',
  '  dumpStatusDebug() - Get recent status_update payloads',
  '  requestRuntimeGlobalsSnapshot() - Ask worker for a fresh nethackGlobal snapshot',
  '  dumpRuntimeGlobals() - Return latest runtime globals snapshot (also sets window.nethackRuntimeGlobals)',
  '  setGlyphOverride(glyph, override) - Manual glyph-level render override',
  '  setGlyphKindOverride(kind, override) - Manual kind-level render override',
  '  clearGlyphOverride(glyph), clearGlyphKindOverride(kind), clearGlyphOverrides()',
  '  dumpGlyphOverrides() - Inspect active glyph overrides',
  '  Ctrl+<key> - Send control commands to NetHack',
  ...KEY_HELP,
];

/** Puts what helps to look into a running game on the page's window, for the browser's console. */
export function installDebugConsoleHelpers(view: WorldView): void {
  // The global object itself under a narrower type, so what is assigned to it can be called in the
  // console without a prefix.
  const page = globalThis as { nethackRuntimeGlobals?: unknown };
  Object.assign(page, {
    nethackGame: view,
    nethackRuntimeGlobals: null,
    refreshTile: (x: number, y: number) => view.requestTileUpdate(x, y),
    // Without a radius the default counts: refreshArea(10, 5) asks for radius 3.
    refreshArea: (x: number, y: number, radius = DEFAULT_AREA_RADIUS) => view.requestAreaUpdate(x, y, radius),
    refreshPlayerArea: (radius = DEFAULT_PLAYER_AREA_RADIUS) => view.requestPlayerAreaUpdate(radius),
    dumpStatusDebug: () => view.statusDebugHistory,
    requestRuntimeGlobalsSnapshot: () => view.requestRuntimeGlobalsSnapshot(),
    // Stores the snapshot before returning it. Until the first call the page's property keeps the
    // null from above, even if the view already has a snapshot.
    dumpRuntimeGlobals: () => {
      page.nethackRuntimeGlobals = view.getLatestRuntimeGlobalsSnapshot();
      return page.nethackRuntimeGlobals;
    },
    toggleInfoMenu: () => view.toggleInfoMenuDialog(),
    setGlyphOverride,
    clearGlyphOverride,
    setGlyphKindOverride,
    clearGlyphKindOverride,
    clearGlyphOverrides,
    dumpGlyphOverrides,
  });
  for (const line of HELP_LINES) console.log(line);
}
