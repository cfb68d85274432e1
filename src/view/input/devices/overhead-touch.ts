import type { WorldView } from '../../world-view';
import { getStepTowards } from '../commands/movement-keys';
import { getStickStep } from '../gamepad/stick-directions';
import type { DirectionPromptButtonId } from '../prompts/direction-prompt-buttons';
import { getBearings, getSeenDirection } from './camera-relative-direction';
import { MAX_SWIPE_MS, MIN_SWIPE_PX } from './direction-swipes';
import {
  type Click,
  type ClickParts,
  type ClickPlace,
  clickMap,
  findClick,
  OWNERS_WITH_MAP,
} from './map-click';
import {
  type Finger,
  findTouchById,
  getTouchOwner,
  isDoubleTap,
  measureFinger,
  moveFinger,
  startFinger,
} from './touch-finger';

/** A finger held for so long opens the menu of its cell or moves the map, and no longer taps or swipes. */
const HOLD_MS = 500;
/** A finger that moves further than this, in pixels of the page, opens no menu. */
const HOLD_DEADZONE_PX = 15;
/** As far from a direction's button, in pixels of the page, a thumb still means it. */
const BUTTON_REACH_PX = 44;

export type OverheadTouchParts = ClickParts &
  Pick<
    WorldView,
    'numberPad' | 'cameras' | 'cameraControl' | 'gameOver' | 'repeatAction' | 'tileContextMenu'
  >;

/** Two fingers that zoom. */
interface Pinch {
  /** Between them at the start, in pixels of the page. Zero until they are apart. */
  distance: number;
  cameraDistance: number;
}

/** Fingers on the map seen from above: taps, swipes, a long press, dragging and zooming. */
export class OverheadTouch {
  private finger: Finger | null = null;
  /** What it came down on: the map may glide on beneath it. */
  private pressed: Click | null = null;
  private pinch: Pinch | null = null;
  private isPanning = false;
  /** The finger has opened the menu of its cell, and does nothing when it is lifted. */
  private hasOpenedMenu = false;
  private holdTimer: ReturnType<typeof setTimeout> | undefined;
  private lastTap: Finger | null = null;
  private lastPlace: ClickPlace | undefined;

  constructor(private readonly view: OverheadTouchParts) {}

  handleTouchStart(event: TouchEvent): void {
    const { targetTouches } = event;
    const { cameras, directionQuestion, inputState, tileContextMenu } = this.view;
    this.dropGestures();
    const owner = getTouchOwner(inputState);
    const hasClosedMenu = tileContextMenu.shouldConsumeSuppressedMapPrimaryPointerEvent();
    if (hasClosedMenu || !OWNERS_WITH_MAP.includes(owner)) return;
    const [first] = targetTouches;
    if (targetTouches.length === 2 && owner === 'game') {
      this.pinch = { distance: measurePinch(targetTouches), cameraDistance: cameras.cameraDistance };
    }
    if (targetTouches.length !== 1) return;
    this.finger = startFinger(first, event, owner);
    this.pressed = findClick(this.view, first, 'touch-primary', { last: this.lastPlace });
    if (owner === 'direction') {
      directionQuestion.pressDirectionPromptOverlayButton(this.findDirectionButton(this.finger));
    }
    if (owner === 'game') this.holdTimer = setTimeout(() => this.openMenu(), HOLD_MS);
  }

  handleTouchMove(event: TouchEvent): void {
    const { targetTouches } = event;
    const { directionQuestion, inputState } = this.view;
    const { finger, pinch } = this;
    if (pinch) this.zoom(pinch, measurePinch(targetTouches));
    const touch = finger && findTouchById(targetTouches, finger.touchId);
    if (!touch) return;
    if (getTouchOwner(inputState) !== finger.owner) {
      this.dropGestures();
      return;
    }
    const { dx, dy } = moveFinger(finger, touch, event);
    if (finger.owner === 'direction') {
      directionQuestion.setHoveredDirectionPromptOverlayButton(this.findDirectionButton(finger));
    }
    if (finger.owner === 'game') this.drag(finger, dx, dy);
  }

  /** Ends what the finger does even while the interface is covered, or it would go on for ever. */
  handleTouchEnd(event: TouchEvent): void {
    const { finger, isPanning, hasOpenedMenu } = this;
    const touch = finger && findTouchById(event.changedTouches, finger.touchId);
    if (touch) moveFinger(finger, touch, event);
    const isOver = isPanning || hasOpenedMenu || getTouchOwner(this.view.inputState) !== finger?.owner;
    if (touch && !isOver) this.release(finger);
    this.dropGestures();
  }

  dropGestures(): void {
    clearTimeout(this.holdTimer);
    if (this.finger?.owner === 'direction') {
      this.view.directionQuestion.clearDirectionPromptOverlayInteraction();
    }
    this.finger = null;
    this.pressed = null;
    this.pinch = null;
    this.isPanning = false;
    this.hasOpenedMenu = false;
  }

  // --- the camera

  private zoom(pinch: Pinch, distance: number): void {
    const { cameraControl, cameras } = this.view;
    pinch.distance ||= distance;
    if (distance === 0) return;
    cameraControl.zoom((pinch.cameraDistance * pinch.distance) / distance - cameras.cameraDistance);
  }

  private drag(finger: Finger, dx: number, dy: number): void {
    const { cameraControl, tileContextMenu } = this.view;
    const { distance, durationMs } = measureFinger(finger);
    if (distance >= HOLD_DEADZONE_PX) clearTimeout(this.holdTimer);
    if (!this.isPanning && durationMs >= HOLD_MS && distance >= MIN_SWIPE_PX) {
      this.isPanning = true;
      if (this.hasOpenedMenu) tileContextMenu.closeAnyTileContextMenu();
    }
    if (this.isPanning) cameraControl.panThirdPersonCameraByScreenDelta(dx, dy);
  }

  // --- the map

  private openMenu(): void {
    const { inputState, tileContextMenu } = this.view;
    const cell = this.pressed?.cell;
    if (!cell || getTouchOwner(inputState) !== 'game') return;
    this.hasOpenedMenu = true;
    tileContextMenu.openNormalTileContextMenuAtTarget(cell);
  }

  private release(finger: Finger): void {
    const { directionQuestion, gameOver, repeatAction } = this.view;
    const { dx, dy, distance, durationMs } = measureFinger(finger);
    if (finger.owner === 'direction') {
      const pressed = this.findDirectionButton({ x: finger.startX, y: finger.startY });
      // No thumb lies quite still.
      const released = distance < MIN_SWIPE_PX ? pressed : this.findDirectionButton(finger);
      // A near miss doesn't end the question: that would cost the charge of a wand.
      if (pressed && released === pressed) directionQuestion.releaseDirectionPromptOverlayButton(released);
      return;
    }
    const isCommand = finger.owner === 'game';
    if (isCommand && durationMs >= HOLD_MS) return;
    if (gameOver.releaseDeferredGameOverUiReveal()) return;
    repeatAction.clearRepeatableAction();
    if (distance < MIN_SWIPE_PX) this.tap(finger, this.pressed);
    else if (durationMs <= MAX_SWIPE_MS) this.step(dx, dy);
    // It has slowly looked for a place.
    else this.tap(finger, findClick(this.view, { clientX: finger.x, clientY: finger.y }, 'touch-primary'));
  }

  private tap(finger: Finger, click: Click | null): void {
    const { lastTap } = this;
    this.lastTap = finger;
    this.lastPlace = click?.place;
    if (click) clickMap(this.view, { ...click, isDouble: isDoubleTap(lastTap, finger) });
  }

  /** Of the hero, or of the cursor while the game asks for a place. */
  private step(dx: number, dy: number): void {
    const { cameras, inputState, sender, typeAhead } = this.view;
    const { isIsometric } = getBearings(this.view);
    // There the finger follows the ground, which is drawn flattened.
    const step = isIsometric
      ? getStickStep({ x: dx, y: dy / Math.sin(cameras.cameraPitch) })
      : getStepTowards(dx, dy, 1);
    const direction = getSeenDirection(this.view, step);
    typeAhead.run(() => {
      if (direction && ['game', 'position'].includes(getTouchOwner(inputState))) sender.sendInput(direction);
    });
  }

  private findDirectionButton({ x, y }: Pick<Finger, 'x' | 'y'>): DirectionPromptButtonId | null {
    return this.view.cellPicker.findDirectionButtonNear(x, y, BUTTON_REACH_PX);
  }
}

function measurePinch([first, second]: TouchList): number {
  return first && second ? Math.hypot(first.clientX - second.clientX, first.clientY - second.clientY) : 0;
}
