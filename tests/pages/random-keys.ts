import type { RuntimeWorkerMessage } from '../../src/runtime/protocol';
import './at-site-root';
import './game';
import { appStore } from '../../src/app/app-state';
import { getAwaitedInput } from '../../src/view/input/input-owner';
import { gameUiStore } from '../../src/view/interface/game-ui-store';

// A game for keys that nobody thinks about. It tells what the game waits for, and what the page believes.

/** As the latest worker told it last: a dead hero may have a successor. */
let awaitedByGame = 'nothing';

const OriginalWorker = window.Worker;
window.Worker = class extends OriginalWorker {
  constructor(...options: ConstructorParameters<typeof Worker>) {
    super(...options);
    awaitedByGame = 'nothing';
    this.addEventListener('message', ({ data }: MessageEvent<RuntimeWorkerMessage>) => {
      if (data.type !== 'runtime_event') return;
      if (data.event.type === 'input_awaited') awaitedByGame = data.event.awaited;
      if (data.event.type === 'runtime_terminated') awaitedByGame = 'nothing';
    });
  }
};

// Without a GPU, drawing would take most of the time.
window.requestAnimationFrame = (draw) => window.setTimeout(() => draw(performance.now()), 250);
window.cancelAnimationFrame = (frame) => window.clearTimeout(frame);

// From the pause menu the keys could leave the game, or change how it is played.
appStore.subscribe(({ pauseMenuOpen }) => {
  if (pauseMenuOpen) appStore.setState({ pauseMenuOpen: false });
});

// A dead hero leads back to the start screens, on which one of them would close the page.
Object.assign(window, { vrlElectron: { quitGame: () => {} } });

function readAwaited(): { game: string; page: string } | null {
  const { engineController: view } = gameUiStore.getState();
  if (!view) return { game: 'nothing', page: 'nothing' };
  if (view.connection.hasEnded) return { game: awaitedByGame, page: 'nothing' };
  const { inputState } = view;
  if (inputState.isGameBusy()) return null;
  const isKeyAwaited = inputState.infoMenuBlockingActive || inputState.isQuestionHeldBack;
  return { game: awaitedByGame, page: isKeyAwaited ? 'key' : getAwaitedInput(inputState) };
}

const testWindow = { readAwaited };
export type RandomKeysTestWindow = typeof testWindow;
Object.assign(window, testWindow);
