/*
 * Boots the client, waits until its start screens are ready and then makes the player's choices
 * from the address. The import that changes the address must stay first: modules run in import
 * order, and the client would otherwise start with the test page's address.
 */
import './at-site-root';
import '../../src/main';
import { appStore } from '../../src/app/app-state';
import { deriveScreenFlags } from '../../src/app/screen-flags';
import { updateClientOptions } from '../../src/app/settings/stored-settings';
import { selectRuntimeVersion } from '../../src/app/start-screens/start-choices';
import { DEFAULT_RUNTIME_VERSION, isRuntimeVersion } from '../../src/config/runtime-version';
import { gameUiStore } from '../../src/view/interface/game-ui-store';

// The whole client, in the debug mode of a game that starts by itself:
// game.html?build=5.0&start=["!autopickup"]&options={"fpsMode":true}&character={"role":"Archeologist"}

const parameters = new URLSearchParams(location.search);
const build = parameters.get('build');
const runtimeVersion = isRuntimeVersion(build) ? build : DEFAULT_RUNTIME_VERSION;

const stopWaiting = appStore.subscribe((state) => {
  if (!deriveScreenFlags(state, gameUiStore.getState()).startScreensReady) return;
  // Comes before the changes below, which call the subscribers again and would repeat all this.
  stopWaiting();
  selectRuntimeVersion(runtimeVersion);
  updateClientOptions((options) => ({ ...options, ...JSON.parse(parameters.get('options') ?? '{}') }));
  // Follows the options, since `fpsMode` decides the play mode. A given character replaces the
  // defaults above it, but not `initOptions`, which is set after it.
  appStore.setState(({ appliedClientOptions }) => ({
    characterCreationConfig: {
      mode: 'create',
      playMode: appliedClientOptions.fpsMode ? 'fps' : 'normal',
      runtimeVersion,
      // SLASH'EM knows a debugging player by the name, the other builds by the option.
      name: 'wizard',
      role: 'Valkyrie',
      race: 'human',
      gender: 'female',
      align: 'neutral',
      ...JSON.parse(parameters.get('character') ?? '{}'),
      initOptions: [
        'playmode:debug',
        '!legacy',
        'number_pad:0',
        ...JSON.parse(parameters.get('start') ?? '[]'),
      ],
    },
  }));
});

const testWindow = { appStore, gameUiStore };
export type GameTestWindow = typeof testWindow;
Object.assign(window, testWindow);
