import type { NumberPadSetting } from '../../config/directions';
import { getDirectionInputFromMapDelta, type PressedKey } from '../input/commands/movement-keys';
import { getMapDirectionOfYaw, turnStepWithCamera } from '../input/devices/camera-relative-direction';
import { getFirstPersonStep } from '../input/devices/first-person-keys';
import { getInputOwner } from '../input/input-owner';
import { getTileKey } from '../map/tile-key';
import type { TileMeshRecord } from '../map/tile-mesh-record';
import { FIRST_PERSON_PITCH_MAX, FIRST_PERSON_PITCH_MIN } from '../scene/view-cameras';
import type { MapCell } from '../view-core';
import type { WorldView } from '../world-view';

/** Who looks down at least this far means the own cell. */
const OWN_CELL_PITCH = FIRST_PERSON_PITCH_MIN + 0.42;
/** Who looks up at least this far means the ceiling. */
const CEILING_PITCH = FIRST_PERSON_PITCH_MAX - 0.25;
const FIRE_SUPPRESSION_MS = 1500;
const FIRE_PULSE_MS = 220;
const HIGHLIGHT_OPACITY = 0.344;
const FIRE_PULSE_OPACITY = 0.52;

type AimParts = Pick<
  WorldView,
  'core' | 'frameClock' | 'cameras' | 'tileRenderer' | 'inputState' | 'numberPad' | 'sender' | 'cellHighlight'
>;

/** In first person, where the player looks decides where steps, answers and shots go. */
export class FpsAim {
  /** On the wall clock: until then a click doesn't fire, as it may be meant for the last command. */
  private fpsFireSuppressionUntilMs = 0;
  /** On the clock of the frames. */
  private fpsAimLinePulseUntilMs = 0;
  /** The highlight is on the aimed cell. */
  private isCellLit = false;

  constructor(private readonly view: AimParts) {}

  /** For a pointer that has moved, in pixels. */
  applyFpsLookDelta(dx: number, dy: number, radiansPerPixel: number): void {
    const { core, cameras, frameClock } = this.view;
    const { fpsLookSensitivityX, fpsLookSensitivityY, invertLookYAxis } = core.clientOptions;
    const up = dy * radiansPerPixel * fpsLookSensitivityY * (invertLookYAxis ? 1 : -1);
    cameras.turnEye(dx * radiansPerPixel * fpsLookSensitivityX, up);
    frameClock.requestFrame();
  }

  // --- keys and answers

  /** The game's key for a step as the player sees it; null for a key that doesn't move. */
  tryResolveFpsMovementInput(key: PressedKey): string | null {
    return this.resolveStep(key, this.view.numberPad.setting);
  }

  /** The same for the cursor while the game asks for a place. Letters move it in the number pad mode, too. */
  tryResolveFpsPositionLookInput(key: PressedKey): string | null {
    const movesByLetter = this.view.numberPad.numberPadModeEnabled;
    return this.tryResolveFpsMovementInput(key) ?? (movesByLetter ? this.resolveStep(key, 0) : null);
  }

  private resolveStep(key: PressedKey, keys: NumberPadSetting): string | null {
    const { core, cameras, numberPad } = this.view;
    const { fpsWasdKeyboardMovementEnabled } = core.clientOptions;
    const step = getFirstPersonStep(key, fpsWasdKeyboardMovementEnabled, keys);
    return step && turnStepWithCamera(step, cameras.getActiveFpsAimYaw(), numberPad.setting);
  }

  /** The answer to a direction question. The floor and the ceiling are down and up, never the hero himself. */
  getFpsDirectionQuestionInputFromAim(isOnMap = false): string {
    const { cameras, numberPad } = this.view;
    if (!isOnMap && cameras.cameraPitch <= OWN_CELL_PITCH) return '>';
    if (!isOnMap && cameras.cameraPitch >= CEILING_PITCH) return '<';
    const { dx, dy } = getMapDirectionOfYaw(cameras.getActiveFpsAimYaw());
    return getDirectionInputFromMapDelta(dx, dy, numberPad.setting) ?? '';
  }

  shouldUseFpsSelfTileDirectionTarget(): boolean {
    const { core, cameras } = this.view;
    if (!core.isFpsMode() || cameras.cameraPitch > OWN_CELL_PITCH) return false;
    return this.findTile(core.playerPos)?.isWall === false;
  }

  /** The neighbour that the player looks at, or the own cell. */
  getAimedCell(): MapCell {
    const { core, cameras } = this.view;
    if (this.shouldUseFpsSelfTileDirectionTarget()) return core.playerPos;
    const { dx, dy } = getMapDirectionOfYaw(cameras.getActiveFpsAimYaw());
    return { x: core.playerPos.x + dx, y: core.playerPos.y + dy };
  }

  /** An open door has nothing to open, and somebody may stand in it. */
  isAimedAtClosedDoor(): boolean {
    const tile = this.findTile(this.getAimedCell());
    return tile?.materialKind === 'door' && tile.isWall;
  }

  isFoeAt(cell: MapCell): boolean {
    const { x, y } = this.view.core.playerPos;
    const tile = this.findTile(cell);
    // The hero's own picture is that of a stranger.
    if (!tile || (cell.x === x && cell.y === y)) return false;
    // Who has been swallowed has his foe on all sides.
    return tile.effectKind === 'swallow' || (tile.isMonsterLikeCharacter && tile.disposition === 'hostile');
  }

  private findTile({ x, y }: MapCell): TileMeshRecord | undefined {
    return this.view.tileRenderer.tileMap.get(getTileKey(x, y));
  }

  // --- shots

  /** The game then asks for the direction, which the next click answers. */
  fireInCurrentAimDirection(): void {
    this.armFpsFireSuppression();
    this.fpsAimLinePulseUntilMs = performance.now() + FIRE_PULSE_MS;
    this.view.sender.sendInput('f');
    this.view.frameClock.requestFrame();
  }

  armFpsFireSuppression(): void {
    this.fpsFireSuppressionUntilMs = Date.now() + FIRE_SUPPRESSION_MS;
  }

  clearFpsFireSuppression(): void {
    this.fpsFireSuppressionUntilMs = 0;
  }

  isFpsFireSuppressed(): boolean {
    return this.view.core.isFpsMode() && Date.now() < this.fpsFireSuppressionUntilMs;
  }

  clearLevel(): void {
    this.fpsAimLinePulseUntilMs = 0;
    this.clearFpsFireSuppression();
  }

  // --- each frame

  /** Lights the cell up that the player aims at. True while a shot makes it brighter. */
  updateFpsAimVisuals(timeMs: number): boolean {
    const { core, inputState, cellHighlight } = this.view;
    const cell = core.isFpsMode() && getInputOwner(inputState) === 'game' ? this.getAimedCell() : null;
    if (!cell || this.findTile(cell)?.isWall !== false) {
      // From above, the mouse has the highlight.
      if (this.isCellLit) cellHighlight.hide();
      this.isCellLit = false;
      return false;
    }
    this.isCellLit = true;
    const isFiring = timeMs <= this.fpsAimLinePulseUntilMs;
    cellHighlight.showOn(cell, isFiring ? FIRE_PULSE_OPACITY : HIGHLIGHT_OPACITY);
    return isFiring;
  }
}
