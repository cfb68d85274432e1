/*
 * Checks how `ViewCore` settles the play mode and the command menu from settings that may
 * contradict each other, and how the number pad option is read from the same startup entries.
 */
import { expect, test } from 'vitest';
import type { ClientOptions } from '../config/client-options';
import { resolveStartupNumberPadModeEnabled } from './connection/startup-input-options';
import type { UiAdapter } from './interface/game-ui-state';
import { type PlayMode, ViewCore } from './view-core';

function createCore(clientOptions?: Partial<ClientOptions>, playMode?: PlayMode, initOptions?: string[]) {
  return new ViewCore({
    uiAdapter: {} as UiAdapter,
    characterCreationConfig: playMode && { mode: 'create', playMode, initOptions },
    clientOptions,
  });
}

// The setting `fpsMode` beats the configured play mode, and the terminal display beats both: in
// the last row both ask for "fps" and the result is "normal".
test.each<[Partial<ClientOptions> | undefined, PlayMode | undefined, PlayMode]>([
  [undefined, undefined, 'normal'],
  [{ fpsMode: false }, 'fps', 'normal'],
  [{ fpsMode: true }, 'normal', 'fps'],
  [{ fpsMode: true, tilesetMode: 'terminal' }, 'fps', 'normal'],
])('a game with settings %o, configured for %s play, starts in %s play', (options, configured, expected) => {
  const core = createCore(options, configured);
  expect(core.playMode).toBe(expected);
  expect(core.clientOptions.fpsMode).toBe(expected === 'fps');
  expect(core.resolveRuntimeVersion()).toBe('3.6.7');
});

// Later entries win: `number_pad:0` followed by `number_pad:1` gives true. `extmenu:on` does not
// count as switched on.
test.each<[string[] | undefined, boolean, boolean]>([
  [undefined, true, false],
  [['NUMBER_PAD:0', 'extmenu'], false, true],
  [['number_pad:2', 'extmenu', '!extmenu'], true, false],
  [['number_pad:0', 'number_pad:1', 'extmenu:on'], true, false],
])('options %o: number pad %s, the game’s own command menu %s', (entries, numberPad, commandMenu) => {
  expect(resolveStartupNumberPadModeEnabled(entries)).toBe(numberPad);
  expect(createCore({}, 'normal', entries).useNativeExtendedCommandMenu).toBe(commandMenu);
});
