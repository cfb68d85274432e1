import './at-site-root';
import { DEFAULT_RUNTIME_VERSION, isRuntimeVersion } from '../../src/config/runtime-version';
import { getDefaultTilesetPathForRuntime } from '../../src/config/tilesets';
import { RUNTIME_INPUT_TOKENS } from '../../src/runtime/protocol';
import { gameUiStore } from '../../src/view/interface/game-ui-store';
import { createUiAdapter } from '../../src/view/interface/ui-adapter';
import { QuadMesh } from '../../src/view/scene/quad-mesh';
import { WorldView } from '../../src/view/world-view';
import { countFrames, measureFrameCost, measureLevelChange, measureStep } from './view-figures';

// A view without the interface, for looking at and for the browser tests:
// world-view.html?build=5.0&mode=ascii&options={"gamma":1}&start=["playmode:debug"]
// SLASH'EM is in debug mode for a hero whose name is "wizard".

const parameters = new URLSearchParams(location.search);
const build = parameters.get('build');
const runtimeVersion = isRuntimeVersion(build) ? build : DEFAULT_RUNTIME_VERSION;

const worldView = new WorldView({
  mountElement: document.getElementById('view'),
  uiAdapter: createUiAdapter(),
  characterCreationConfig: {
    mode: 'create',
    playMode: 'normal',
    runtimeVersion,
    name: parameters.get('name') ?? 'Tester',
    role: 'Valkyrie',
    race: 'human',
    gender: 'female',
    align: 'neutral',
    initOptions: JSON.parse(parameters.get('start') ?? '[]'),
  },
  clientOptions: {
    tilesetPath: getDefaultTilesetPathForRuntime(runtimeVersion),
    ...JSON.parse(parameters.get('options') ?? '{}'),
    tilesetMode: parameters.get('mode') ?? 'tiles',
  },
});

/** Answers the next question for a text. */
async function answerText(text: string): Promise<void> {
  await until(() => gameUiStore.getState().textInput !== null);
  worldView.submitTextInput(text);
}

/** Only in debug mode. */
async function visitLevel(depth: number): Promise<void> {
  worldView.sendInput(`${RUNTIME_INPUT_TOKENS.ctrlInputPrefix}v`);
  await answerText(String(depth));
  await until(() => gameUiStore.getState().playerStats.dlevel === depth);
}

/** Only in debug mode. */
function mapLevel(): void {
  worldView.sendInput(`${RUNTIME_INPUT_TOKENS.ctrlInputPrefix}f`);
}

/** Only in debug mode. */
async function createMonster(name: string): Promise<void> {
  worldView.sendInput(`${RUNTIME_INPUT_TOKENS.ctrlInputPrefix}g`);
  await answerText(name);
  await until(() => gameUiStore.getState().textInput === null);
}

/** The share of the canvas on which something is drawn. */
function measureDrawnShare(): number {
  worldView.pipeline.render(0);
  const context = worldView.stage.renderer.getContext();
  const { drawingBufferWidth: width, drawingBufferHeight: height } = context;
  const pixels = new Uint8Array(width * height * 4);
  context.readPixels(0, 0, width, height, context.RGBA, context.UNSIGNED_BYTE, pixels);
  const drawn = pixels.filter((value, index) => index % 4 === 3 && value > 0);
  return drawn.length / (width * height);
}

/** Each cell has one face that looks up, and shows a picture on it. */
function countDrawnCells(): number {
  worldView.cellMeshes.update();
  const cells = new Set<string>();
  for (const mesh of worldView.stage.scene.children) {
    if (!(mesh instanceof QuadMesh)) continue;
    const { position, pictureLayer } = mesh.geometry.attributes;
    for (let corner = 0; pictureLayer && corner < 4 * mesh.quadCount; corner += 4) {
      // Through iron bars one sees another floor.
      const looksUp = position.getZ(corner) === position.getZ(corner + 2);
      if (looksUp) cells.add(`${position.getX(corner)},${position.getY(corner)}`);
    }
  }
  return cells.size;
}

async function until(isSo: () => boolean): Promise<void> {
  while (!isSo()) await new Promise((resolve) => setTimeout(resolve, 10));
}

const testWindow = {
  worldView,
  gameUiStore,
  visitLevel,
  mapLevel,
  createMonster,
  measureDrawnShare,
  countDrawnCells,
  measureFrameCost,
  measureLevelChange,
  measureStep,
  countFrames,
};
export type WorldViewTestWindow = typeof testWindow;
Object.assign(window, testWindow);
