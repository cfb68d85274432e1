import { COARSE_POINTER_QUERY, matchesMediaQuery } from '../../config/device';
import { DEFAULT_RUNTIME_VERSION, getRuntimeDisplayName, isSmallDungeon } from '../../config/runtime-version';
import { setActiveGlyphCatalog } from '../../glyphs/glyph-registry';
import { getLocaleStrings } from '../../i18n/locale';
import type { RuntimeEvent, RuntimeGlobalsSnapshot, RuntimeStartupOptions } from '../../runtime/protocol';
import { isAppLoggingEnabled, logAppLine, setAppLoggingEnabled } from '../app-logging';
import type { RunRecord } from '../hero/run-record';
import type { CharacterCreationConfig } from '../view-core';
import type { WorldView } from '../world-view';
import { blameUpdate, describeFailedStart } from './failed-start';
import { RuntimeWorkerBridge, waitForEndingWorkers } from './runtime-worker-bridge';

const FAILED_START_TEXT = 'Failed to start local NetHack runtime';
const FPS_HELP_TEXT = 'FPS mode active: WASD move, F search, left-click fire, right-click look/interact.';

/** The one game of a view, from its start to its end. */
export class RuntimeConnection {
  /** Receives the player's input; null while no game runs. */
  session: RuntimeWorkerBridge | null = null;
  latestRuntimeGlobalsSnapshot: RuntimeGlobalsSnapshot | null = null;
  /** The tile of every object, by object number; -1 for none. */
  runtimeObjectTileIndexByObjectId: number[] | null = null;
  /** How long the game waits between two steps of a journey, in milliseconds. */
  runtimeTravelStepDelayMs = 0;
  /** The player has been told that the game has ended. */
  hasEnded = false;

  constructor(private readonly view: Pick<WorldView, 'core' | 'publisher' | 'messageLog'>) {}

  /** Not awaited by the view's constructor: the game starts while the rest of the view is set up. */
  async connectToRuntime(onEvent: (event: RuntimeEvent) => void): Promise<void> {
    logAppLine('Starting local NetHack runtime');
    const { core, publisher } = this.view;
    publisher.updateConnectionStatus('Starting', 'starting');
    try {
      await this.startGame(onEvent).catch(blameUpdate);
    } catch (error) {
      if (!core.disposed) this.showFailedStart(error);
    }
  }

  private async startGame(onEvent: (event: RuntimeEvent) => void): Promise<void> {
    const { core, publisher, messageLog } = this.view;
    await setActiveGlyphCatalog(core.resolveRuntimeVersion());
    await waitForEndingWorkers();
    if (core.disposed) return;
    const version = core.resolveRuntimeVersion();
    if (isSmallDungeon(version)) {
      const { smallDungeon } = getLocaleStrings().app.dialogs.startup;
      messageLog.addGameMessage(smallDungeon(getRuntimeDisplayName(version)));
    }
    const session = new RuntimeWorkerBridge(onEvent, buildStartupOptions(core.characterCreationConfig));
    this.session = session;
    await session.start();
    if (core.disposed) return;
    session.setLoggingEnabled(isAppLoggingEnabled());
    session.requestRuntimeGlobalsSnapshot();
    // The game may have ended while it was still starting.
    if (publisher.runtimeConnectionState === 'starting') this.showRunningGame();
    publisher.setLoadingVisible(false);
  }

  private showRunningGame(): void {
    const { core, publisher, messageLog } = this.view;
    publisher.updateConnectionStatus('Running', 'running');
    publisher.updateStatus('Local NetHack runtime started');
    // Fingers and pads have hints of their own.
    const hasKeys = !matchesMediaQuery(COARSE_POINTER_QUERY) && !core.clientOptions.controllerEnabled;
    if (core.isFpsMode() && hasKeys) messageLog.addGameMessage(FPS_HELP_TEXT);
  }

  private showFailedStart(error: unknown): void {
    const { core, publisher, messageLog } = this.view;
    const failure = describeFailedStart(error);
    const { reason } = failure;
    console.error(`${FAILED_START_TEXT}:`, error);
    publisher.updateConnectionStatus('Error', 'error');
    publisher.updateStatus(FAILED_START_TEXT);
    messageLog.addGameMessage(reason ? `${FAILED_START_TEXT}: ${reason}` : FAILED_START_TEXT);
    publisher.setLoadingVisible(false);
    core.uiAdapter.setGameFailure(failure);
  }

  requestRuntimeGlobalsSnapshot(): void {
    if (this.session) this.session.requestRuntimeGlobalsSnapshot();
    else console.warn('Cannot request runtime globals snapshot - runtime not started');
  }

  applyRuntimeGlobalsSnapshot(snapshot: RuntimeGlobalsSnapshot | null): void {
    this.latestRuntimeGlobalsSnapshot = snapshot;
    this.applyRuntimeObjectTileIndexByObjectId(snapshot?.objectTileIndexByObjectId);
    // For whoever debugs in the browser's console.
    Object.assign(globalThis, { nethackRuntimeGlobals: snapshot });
  }

  applyRuntimeObjectTileIndexByObjectId(table: unknown): void {
    this.runtimeObjectTileIndexByObjectId =
      extractRuntimeObjectTileIndexByObjectId(table) ?? this.runtimeObjectTileIndexByObjectId;
  }

  applyTravelStepDelay(delayMs: number): void {
    if (delayMs >= 0 && Number.isFinite(delayMs)) this.runtimeTravelStepDelayMs = Math.trunc(delayMs);
  }

  setLoggingEnabled(enabled: boolean): boolean {
    setAppLoggingEnabled(enabled);
    this.session?.setLoggingEnabled(enabled);
    logAppLine(`[Vorlith] Logging ${enabled ? 'enabled' : 'disabled'}`);
    return enabled;
  }

  /** With what is to be stored of the hero's life. */
  dispose(runRecord: RunRecord): void {
    const { uiAdapter } = this.view.core;
    void this.session?.dispose(runRecord).then((writeError) => {
      if (writeError) uiAdapter.setGameFailure({ kind: 'left_unwritten', reason: writeError });
    });
    this.session = null;
  }
}

function buildStartupOptions(config: CharacterCreationConfig): RuntimeStartupOptions {
  const { mode, name, role, race, gender, align, resumeCategory } = config;
  return {
    runtimeVersion: config.runtimeVersion ?? DEFAULT_RUNTIME_VERSION,
    characterCreation: { mode, name, role, race, gender, align, resumeCategory },
    initOptions: config.initOptions,
    playsWithoutStorage: config.playsWithoutStorage,
    keepsRunRecord: true,
    loggingEnabled: isAppLoggingEnabled(),
  };
}

/** The tile of every object, by object number, -1 where there is none; null without a usable table. */
function extractRuntimeObjectTileIndexByObjectId(table: unknown): number[] | null {
  if (!Array.isArray(table) || table.length === 0) return null;
  return table.map((tile: unknown) =>
    typeof tile === 'number' && Number.isFinite(tile) && tile >= 0 ? Math.trunc(tile) : -1,
  );
}
