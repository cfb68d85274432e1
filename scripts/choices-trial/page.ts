import { Window } from 'happy-dom';
import type { RuntimeVersion } from '../../src/config/runtime-version';
import type { RuntimeEvent, RuntimeEventType, RuntimeMapTile } from '../../src/runtime/protocol';
import { FixtureInput } from '../../src/view/input/input-fixture';
import type { QuestionDialogState } from '../../src/view/interface/game-ui-state';
import { gameUiStore } from '../../src/view/interface/game-ui-store';
import { isMonsterLikeBehavior } from '../../src/view/map/cell-behavior';
import { TerrainMemory } from '../../src/view/map/terrain-memory';
import { getTileKey } from '../../src/view/map/tile-key';
import type { TileMeshRecord } from '../../src/view/map/tile-mesh-record';
import { handleRuntimeEvent } from '../../src/view/runtime-event-dispatcher';
import type { MapCell } from '../../src/view/view-core';
import { WorldView } from '../../src/view/world-view';
import type { SharedGame } from './shared-game';

/** All that decides what the player is asked. */
const HEARD_EVENTS: readonly RuntimeEventType[] = [
  'question',
  'text_request',
  'inventory_update',
  'info_menu',
  'position_input_state',
  'input_awaited',
  'number_pad_mode',
];

/** What the rules for keys ask about: nothing there has the focus. */
const { document, Element, HTMLElement, KeyboardEvent, Node } = new Window();
Object.assign(globalThis, { document, Element, HTMLElement, KeyboardEvent, Node });

/** The open question is among them. */
const KEPT_CALLS = 100;

const nothing = () => {};
/** The parts of the view that these events reach beside its input. */
const SILENT_PARTS = {
  frameClock: { requestFrame: nothing },
  combatLedger: { closeTurn: nothing },
  tileLook: { isAsking: false, finish: nothing, captureWindow: () => false },
};

/** The page's input without a page: the player acts on it, and the game's session gets what it sends. */
export class Page {
  private readonly input: FixtureInput;
  private game: SharedGame | null = null;
  private sentInputs = 0;
  /** Since the player began to act. */
  clicks: MapCell[] = [];

  constructor(runtimeVersion: RuntimeVersion, initOptions: string[]) {
    this.input = new FixtureInput({ runtimeVersion, initOptions });
    Object.assign(this.input.view, SILENT_PARTS);
    Object.assign(this.input.view, { terrainMemory: new TerrainMemory(this.input.view) });
    // The interface acts through the view's operations, which see nothing but its parts.
    Object.setPrototypeOf(this.view, WorldView.prototype);
    gameUiStore.setState({ engineController: this.view });
  }

  get view(): WorldView {
    return this.input.view;
  }

  /** As on the keyboard. */
  press(key: string): void {
    const event: unknown = new KeyboardEvent('keydown', { key, code: key });
    this.view.keyboard.handleKeyDown(event as globalThis.KeyboardEvent);
  }

  hear(event: RuntimeEvent): void {
    if (event.type === 'player_position') this.view.core.playerPos = { x: event.x, y: event.y };
    if (HEARD_EVENTS.includes(event.type)) handleRuntimeEvent(this.view, event);
  }

  /** What the input asks the map for. */
  showMap(cells: readonly RuntimeMapTile[]): void {
    const { terrainMemory, tileRenderer } = this.view;
    for (const cell of cells) {
      const look = terrainMemory.classifyTilePayload(cell);
      terrainMemory.rememberTile(cell, look);
      const { isWall, effectKind, materialKind } = look;
      const isMonsterLikeCharacter = isMonsterLikeBehavior(look);
      const record = { sourceGlyph: cell.glyph, isWall, effectKind, materialKind, isMonsterLikeCharacter };
      tileRenderer.tileMap.set(getTileKey(cell.x, cell.y), record as TileMeshRecord);
    }
  }

  connect(game: SharedGame): void {
    this.game = game;
  }

  /** What the open question shows. */
  get question(): QuestionDialogState | null {
    return this.view.inputState.question && (this.input.getPublished('setQuestion') as QuestionDialogState);
  }

  /** Does what the player does, and lets the game carry it out. */
  async act(action: () => void): Promise<void> {
    this.clicks = [];
    action();
    const { game } = this;
    if (!game) throw new Error('The page has no game.');
    for (let sent = this.input.takeSent(); sent.length > 0; sent = this.input.takeSent()) {
      for (const input of sent) this.deliver(game, input);
      await game.wait(() => game.session.playerWait.awaited !== null);
    }
    const { published } = this.input;
    published.splice(0, published.length - KEPT_CALLS);
  }

  private deliver({ session }: SharedGame, input: string | string[]): void {
    const [, x, y, button] = (typeof input === 'string' && /^click (\d+),(\d+) (\d)$/.exec(input)) || [];
    if (x) {
      this.clicks.push({ x: Number(x), y: Number(y) });
      session.sendMouseInput(Number(x), Number(y), Number(button));
    } else if (typeof input === 'string') session.sendInput(input);
    else session.sendInputSequence(input);
    this.sentInputs += 1;
    session.confirmInput(this.sentInputs);
  }
}
