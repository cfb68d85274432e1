import { normalizeClientOptions } from '../config/client-options-normaliser';
import { logGraphicsContext } from './debug-log/graphics-context-log';
import { updateFrame } from './frame-loop';
import { declineQuestionsAfterDeath } from './game-end';
import { writeRunRecord } from './hero/run-record';
import { redrawCells } from './option-changes';
import {
  applyStandardCameraPresetForTopDownModes,
  applyVultureIsometricCameraPresetIfNeeded,
} from './scene/camera-presets';
import type { WorldView } from './world-view';

// Sets a view up; teardown.ts undoes it.

/** The 3D side, up to its first frame. Only the renderer can fail, and nothing runs before it exists. */
export function setUpScene(view: WorldView): void {
  const { core, stage, pipeline, cameras, lighting } = view;
  stage.createRenderer();
  cameras.createCamera(pipeline.getRendererViewportSize());
  applyStandardCameraPresetForTopDownModes(view);
  applyVultureIsometricCameraPresetIfNeeded(view);
  pipeline.initAntialiasingPipeline();
  pipeline.updateRendererResolution();
  view.tilesetLoader.loadTilesetTexture(normalizeClientOptions(core.clientOptions), () => redrawCells(view));
  for (const material of Object.values(stage.materials)) view.vignette.patchMaterialForVignette(material);
  stage.mountCanvas();
  cameras.syncCameraSmoothingCssVariablesFromCode();
  lighting.addLights();
  lighting.configureBaseLightingForPlayMode();
  view.directionPromptOverlay.addToScene();
  rehearseBlow(view);
  addPageListeners(view);
  view.frameClock.updateFrame = (timeMs, stepSeconds) => updateFrame(view, timeMs, stepSeconds);
  view.frameClock.animate();
}

/**
 * While the game still loads: code, shaders and pictures are slow when they are first used, and the first blow would be
 * seen to falter.
 */
function rehearseBlow({ core, bloodMist, bloodGround, damageNumbers, pipeline }: WorldView): void {
  // In view both from above and in first person.
  const [x, y] = [core.playerPos.x, core.playerPos.y + 1];
  bloodMist.spawnBloodEffects(x, y, 20, 'defeat');
  bloodMist.updateDamageParticles(0);
  bloodGround.syncBloodGroundTexture({ needsGround: false });
  damageNumbers.spawnPlayerDamageNumberParticle(x, y, 1);
  pipeline.render(0);
  bloodMist.clearBloodMistParticles();
  damageNumbers.clear();
  bloodGround.clearLevel();
}

function addPageListeners(view: WorldView): void {
  const { signal } = view.core.domEventAbortController;
  const requestFrame = () => view.frameClock.requestFrame();
  const listen = <Type extends keyof WindowEventMap>(
    type: Type,
    act: (event: WindowEventMap[Type]) => void,
  ) => {
    window.addEventListener(type, act, { signal });
    // Whatever the player does may change what is seen.
    window.addEventListener(type, requestFrame, { signal });
  };
  listen('resize', () => view.pipeline.onWindowResize());
  view.secondPress.addListeners();
  // Before the focused element acts on the key.
  window.addEventListener('keydown', (event) => view.typeAhead.holdKey(event), { signal, capture: true });
  listen('keydown', (event) => view.keyboard.handleKeyDown(event));
  listen('keyup', (event) => view.keyboard.handleKeyUp(event));
  listen('mousedown', (event) => view.mouse.handleMouseDown(event));
  listen('mouseup', (event) => view.mouse.handleMouseUp(event));
  listen('blur', () => view.mouse.endDrag());
  // Most moves of the mouse change nothing that is seen.
  window.addEventListener('mousemove', (event) => view.mouse.handleMouseMove(event), { signal });
  window.addEventListener('wheel', (event) => view.mouse.handleMouseWheel(event), { signal, passive: false });
  listen('blur', () => view.keyboard.handleWindowBlur());
  listen('blur', () => view.controller.letGo());
  listen('blur', () => view.actionNotes.clearPlayerCliparoundInputCooldown());
  view.firstPersonMouse.addListeners();
  view.touch.addListeners();
  // Browsers allow sound only once the player has done something.
  for (const gesture of ['keydown', 'pointerdown', 'touchstart'] as const) {
    listen(gesture, () => view.messageSoundHooks.resumeFromUserGesture());
    listen(gesture, () => view.audioEngine.resumeFromUserGesture());
  }
  listen('beforeunload', (event) => confirmLeaving(view, event));
  listen('contextmenu', (event) => event.preventDefault());
  // The browser may have dropped the picture.
  document.addEventListener('visibilitychange', requestFrame, { signal });
  const storeHiddenHero = () => document.hidden && storeHero(view);
  document.addEventListener('visibilitychange', storeHiddenHero, { signal });
  const canvas = view.stage.renderer.domElement;
  canvas.addEventListener(
    'webglcontextrestored',
    () => {
      view.bloodGround.refreshActiveBloodGroundVisuals();
      requestFrame();
    },
    { signal },
  );
  followPixelRatio(view);
  logGraphicsContext(view);
}

/** Another zoom or another screen has other pixels, and the window may keep its size. */
function followPixelRatio(view: WorldView): void {
  const change = () => {
    view.pipeline.updateRendererResolution();
    view.frameClock.requestFrame();
    followPixelRatio(view);
  };
  const { signal } = view.core.domEventAbortController;
  const currentRatio = window.matchMedia(`(resolution: ${window.devicePixelRatio}dppx)`);
  currentRatio.addEventListener('change', change, { once: true, signal });
}

/** The browser asks before it leaves a page on which a game runs. */
function confirmLeaving(view: WorldView, event: BeforeUnloadEvent): void {
  const { runtimeConnectionState } = view.publisher;
  if (runtimeConnectionState !== 'starting' && runtimeConnectionState !== 'running') return;
  // While the browser asks, the game's own thread goes on.
  declineQuestionsAfterDeath(view);
  storeHero(view);
  event.preventDefault();
  event.returnValue = '';
}

function storeHero(view: WorldView): void {
  view.connection.session?.writeCheckpoint(writeRunRecord(view));
}

/** The page's overlays, and what the interface shows before the game answers. */
export function setUpInterface(view: WorldView): void {
  const { publisher } = view;
  view.sender.listeners = [
    view.actionNotes,
    view.darkCorridorWalls,
    view.heldWeaponAnimations,
    view.tileContextMenu,
    view.errand,
  ];
  view.inputState.isGameBusy = () => view.connection.session?.isGameBusy ?? false;
  view.inputState.isShowingSteps = () => view.connection.session?.isShowingSteps ?? false;
  view.inputState.onClosed = () => view.gameOver.flushDeferredGameOverUiReveal();
  view.darkCorridorWalls.onChange = () => view.tileUpdateQueue.refreshTilesFromStateCache();
  view.commandPrompt.ensureMetaCommandModal();
  view.minimap.ensureMinimapOverlay();
  publisher.onConnectionChanged = () => view.minimap.updateMinimapVisibility();
  view.numberPad.readStartupNumberPadMode();
  view.terminalDisplay.refreshTerminalRenderOptionStates();
  view.messageSoundHooks.prepare();
  publisher.updateStatus('Starting local NetHack runtime...');
  publisher.updateConnectionStatus('Disconnected', 'disconnected');
  publisher.setLoadingVisible(true);
  view.inventory.postponeStartupInventoryRefresh();
  view.inventory.publish();
}
