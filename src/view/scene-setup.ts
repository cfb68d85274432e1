import { normalizeClientOptions } from '../config/client-options-normaliser';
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
  addPageListeners(view);
  view.frameClock.animate();
}

function addPageListeners(view: WorldView): void {
  const { signal } = view.core.domEventAbortController;
  window.addEventListener('resize', () => view.pipeline.onWindowResize(), { signal });
  window.addEventListener('keydown', (event) => view.keyboard.handleKeyDown(event), { signal });
  window.addEventListener('keyup', (event) => view.keyboard.handleKeyUp(event), { signal });
  window.addEventListener('blur', () => view.keyboard.handleWindowBlur(), { signal });
  window.addEventListener('blur', () => view.actionNotes.clearPlayerCliparoundInputCooldown(), { signal });
  // Browsers allow sound only once the player has done something.
  for (const gesture of ['keydown', 'pointerdown', 'touchstart']) {
    window.addEventListener(gesture, () => view.messageSoundHooks.resumeFromUserGesture(), { signal });
    window.addEventListener(gesture, () => view.audioEngine.resumeFromUserGesture(), { signal });
  }
  window.addEventListener('beforeunload', (event) => confirmLeaving(view, event), { signal });
  window.addEventListener('contextmenu', (event) => event.preventDefault(), { signal });
}

/** The browser asks before it leaves a page on which a game runs. */
function confirmLeaving(view: WorldView, event: BeforeUnloadEvent): void {
  const { runtimeConnectionState } = view.publisher;
  if (runtimeConnectionState !== 'starting' && runtimeConnectionState !== 'running') return;
  event.preventDefault();
  event.returnValue = '';
}

/** The page's overlays, and what the interface shows before the game answers. */
export function setUpInterface(view: WorldView): void {
  const { core, publisher } = view;
  view.sender.listener = view.actionNotes;
  view.inputState.onClosed = () => view.gameOver.flushDeferredGameOverUiReveal();
  view.commandPrompt.ensureMetaCommandModal();
  view.numberPad.readStartupNumberPadMode();
  view.terminalDisplay.refreshTerminalRenderOptionStates();
  view.messageSoundHooks.prepare();
  publisher.updateStatus('Starting local NetHack runtime...');
  publisher.updateConnectionStatus('Disconnected', 'disconnected');
  publisher.setLoadingVisible(true);
  // The interface may still show the last game's hero, messages and end.
  publisher.updateStatsDisplay(view.playerStatus.playerStats);
  core.uiAdapter.setGameMessages([]);
  core.uiAdapter.setExtendedCommands([]);
  core.uiAdapter.setRepeatActionVisible(false);
  core.uiAdapter.setNewGamePrompt({ visible: false, reason: null });
  view.gameOver.setGameOverState(false, null);
  view.inventory.postponeStartupInventoryRefresh();
  view.inventory.publish();
}
