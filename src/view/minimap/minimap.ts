import './minimap.css';

import type { GlyphCellClassification } from '../../glyphs/cell-classifier';
import { createDrawingContext } from '../../tilesets/drawing-context';
import { getInputOwner } from '../input/input-owner';
import { isOnMap, MAP_HEIGHT, MAP_WIDTH } from '../map/map-size';
import { isKnownPlayerTile } from '../map/player-tile';
import type { TileUpdate } from '../map/terrain-memory';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';
import { getMinimapBackground, resolveMinimapCellColor } from './minimap-colors';
import { drawFirstPersonView, drawOverheadView, type MinimapSight, measureVisibleMap } from './minimap-sight';

type MinimapParts = Pick<
  WorldView,
  'core' | 'cameras' | 'terminalCamera' | 'publisher' | 'inputState' | 'frameClock'
>;

const PULSE_MS = 600;

/** So many pixels of the upper canvas make a cell: its lines are thinner than one. */
const SIGHT_PIXELS = 8;

/** The whole level in a corner of the page, with what is in sight. Pressing on it moves the overhead camera. */
export class Minimap {
  private readonly container = document.createElement('div');
  /** A pixel for each cell. */
  private readonly cells = createDrawingContext('minimap', { width: MAP_WIDTH, height: MAP_HEIGHT });
  private readonly sight = createDrawingContext('minimap sight', {
    width: SIGHT_PIXELS * MAP_WIDTH,
    height: SIGHT_PIXELS * MAP_HEIGHT,
  });
  /** An element, so that no frame has to be drawn for its pulse. */
  private readonly hero = document.createElement('div');
  private pulseTimer: ReturnType<typeof setInterval> | undefined;
  private isVisible = false;
  /** What the upper canvas shows; null when it has to be drawn anew. */
  private drawnSight: MinimapSight | null = null;
  private minimapDragPointerId: number | null = null;
  /** The page has a column beside the terminal. */
  private terminalDesktopGutterActive = false;
  /** The minimap stands at the top of that column. */
  private terminalGutterMinimapVisible = false;

  constructor(private readonly view: MinimapParts) {}

  ensureMinimapOverlay(): void {
    const { container, cells, sight, hero } = this;
    container.className = 'vrl-minimap';
    container.setAttribute('role', 'img');
    container.setAttribute('aria-label', 'Dungeon minimap');
    cells.canvas.className = 'vrl-minimap-canvas';
    sight.canvas.className = 'vrl-minimap-viewport';
    sight.scale(SIGHT_PIXELS, SIGHT_PIXELS);
    hero.className = 'vrl-minimap-hero';
    container.append(cells.canvas, sight.canvas, hero);
    container.addEventListener('pointerdown', (event) => this.handleMinimapPointerDown(event));
    container.addEventListener('pointermove', (event) => this.handleMinimapPointerMove(event));
    for (const type of ['pointerup', 'pointercancel', 'lostpointercapture'] as const) {
      container.addEventListener(type, () => this.stopMinimapDrag());
    }
    document.body.append(container);
    this.resetMinimap();
    this.updateMinimapVisibility();
  }

  dispose(): void {
    this.setTerminalGutterMinimapState(false, false);
    this.stopMinimapDrag();
    clearInterval(this.pulseTimer);
    this.container.remove();
  }

  /** While no game runs there is nothing to show. */
  updateMinimapVisibility(): void {
    const { core, publisher } = this.view;
    const isWanted = this.terminalDesktopGutterActive
      ? this.terminalGutterMinimapVisible
      : core.clientOptions.minimap;
    this.isVisible = isWanted && publisher.runtimeConnectionState === 'running';
    this.container.style.display = this.isVisible ? '' : 'none';
    this.pulse();
    if (!this.isVisible) this.stopMinimapDrag();
  }

  /** By a timer: an animation of the style sheet, however coarse, makes the browser compose the page all the time. */
  private pulse(): void {
    clearInterval(this.pulseTimer);
    if (this.isVisible) this.pulseTimer = setInterval(() => this.hero.classList.toggle('is-dim'), PULSE_MS);
  }

  /** For a player with a gamepad, who may sit far away. */
  toggleControllerLargeMinimap(): void {
    this.container.classList.toggle('vrl-minimap-controller-expanded');
  }

  /** A terminal that shows the whole level needs no minimap beside it. */
  private followTerminal(): void {
    const { core, terminalCamera } = this.view;
    const isActive =
      core.isTerminalDisplayMode() &&
      document.documentElement.classList.contains('vrl-terminal-desktop-gutter');
    this.setTerminalGutterMinimapState(isActive, isActive && terminalCamera.needsPan);
  }

  private setTerminalGutterMinimapState(isActive: boolean, isVisible: boolean): void {
    if (isActive === this.terminalDesktopGutterActive && isVisible === this.terminalGutterMinimapVisible)
      return;
    this.terminalDesktopGutterActive = isActive;
    this.terminalGutterMinimapVisible = isVisible;
    document.documentElement.classList.toggle('vrl-terminal-gutter-minimap-visible', isVisible);
    this.updateMinimapVisibility();
  }

  // --- the cells

  resetMinimap(): void {
    this.stopMinimapDrag();
    const { minimapColorMode } = this.view.core.clientOptions;
    this.cells.clearRect(0, 0, MAP_WIDTH, MAP_HEIGHT);
    this.cells.fillStyle = getMinimapBackground(minimapColorMode);
    this.cells.fillRect(0, 0, MAP_WIDTH, MAP_HEIGHT);
    this.drawnSight = null;
  }

  /** For every cell that is drawn on the map. */
  showCell(tile: TileUpdate, behavior: GlyphCellClassification, isUndiscovered: boolean): void {
    const { core } = this.view;
    const { minimap, minimapColorMode } = core.clientOptions;
    const isNeeded = minimap || core.isTerminalDisplayMode();
    if (!isNeeded || !isOnMap(tile.x, tile.y)) return;
    const isHero = tile.monsterId === 0 || isKnownPlayerTile(core, tile);
    // Some of the colours are translucent.
    this.cells.clearRect(tile.x, tile.y, 1, 1);
    this.cells.fillStyle = resolveMinimapCellColor(minimapColorMode, behavior, {
      isHero,
      isUndiscovered,
    });
    this.cells.fillRect(tile.x, tile.y, 1, 1);
  }

  // --- what is in sight

  /** For every frame; without a change it does nothing. */
  renderMinimapViewportOverlay(): void {
    this.followTerminal();
    if (!this.isVisible) return;
    const seen = this.readSight();
    if (this.drawnSight && isSameSight(seen, this.drawnSight)) return;
    this.drawnSight = seen;
    this.sight.clearRect(0, 0, MAP_WIDTH, MAP_HEIGHT);
    this.container.classList.toggle('vrl-minimap-fps', seen.isFirstPerson);
    if (seen.isFirstPerson) drawFirstPersonView(this.sight, seen);
    else drawOverheadView(this.sight, seen);
    const { style } = this.hero;
    style.left = `${(100 * (seen.heroX + 0.5)) / MAP_WIDTH}%`;
    style.top = `${(100 * (seen.heroY + 0.5)) / MAP_HEIGHT}%`;
  }

  private readSight(): MinimapSight {
    const { core, cameras, terminalCamera } = this.view;
    const { fov: fieldOfView, aspect } = cameras.camera;
    const isTerminal = core.isTerminalDisplayMode();
    const { x, y } = isTerminal ? terminalCamera.camera.position : cameras.cameraFollowCurrent;
    return {
      isFirstPerson: core.isFpsMode(),
      heroX: core.playerPos.x,
      heroY: core.playerPos.y,
      focusX: x,
      focusY: -y,
      yaw: cameras.cameraYaw,
      fieldOfView,
      aspect,
      ...(isTerminal
        ? terminalCamera.measureVisibleMap()
        : measureVisibleMap(cameras.cameraDistance, cameras.cameraPitch, { fieldOfView, aspect })),
    };
  }

  // --- moving the overhead camera

  private handleMinimapPointerDown(event: PointerEvent): void {
    const { core, inputState } = this.view;
    const isFree = ['game', 'position'].includes(getInputOwner(inputState));
    if (event.button !== 0 || !isFree || core.isFpsMode()) return;
    this.minimapDragPointerId = event.pointerId;
    this.container.setPointerCapture(event.pointerId);
    this.moveCameraTo(event);
  }

  private handleMinimapPointerMove(event: PointerEvent): void {
    if (event.pointerId === this.minimapDragPointerId) this.moveCameraTo(event);
  }

  private stopMinimapDrag(): void {
    const pointerId = this.minimapDragPointerId;
    this.minimapDragPointerId = null;
    if (pointerId !== null && this.container.hasPointerCapture(pointerId)) {
      this.container.releasePointerCapture(pointerId);
    }
  }

  private moveCameraTo(event: PointerEvent): void {
    event.preventDefault();
    event.stopPropagation();
    const cell = this.findPointedCell(event);
    if (!cell) return;
    this.view.cameras.centerCameraOnMinimapTile(cell);
    this.view.frameClock.requestFrame();
  }

  /** Between two cells it is no whole number. */
  private findPointedCell({ clientX, clientY }: PointerEvent): MapCell | null {
    const { left, top, width, height } = this.cells.canvas.getBoundingClientRect();
    const x = ((clientX - left) / width) * MAP_WIDTH;
    const y = ((clientY - top) / height) * MAP_HEIGHT;
    return x >= 0 && x <= MAP_WIDTH && y >= 0 && y <= MAP_HEIGHT ? { x: x - 0.5, y: y - 0.5 } : null;
  }
}

function isSameSight(sight: MinimapSight, other: MinimapSight): boolean {
  return (Object.keys(sight) as (keyof MinimapSight)[]).every((key) => sight[key] === other[key]);
}
