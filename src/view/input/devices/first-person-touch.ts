/*
 * Turns the touches of two thumbs into steps, looks and answers. A finger gets its role from the
 * half of the canvas on which it lands and keeps it until it lifts or the gestures are dropped.
 * The right finger turns the eye while it moves and acts on a tap; the left one is judged when it
 * lifts, by its whole way and time. Both remember who owned the input when they came down, and
 * their lift counts only if the owner is still the same. What goes to the game passes through
 * `typeAhead`, where the owner is looked up once more.
 */
import type { WorldView } from '../../world-view';
import { getSeenDirection } from './camera-relative-direction';
import { getSwipedStep, MAX_TAP_MS, resolveFpsDirectionTouchSwipeAction } from './direction-swipes';
import { type ClickParts, findClick, OWNERS_WITH_MAP, pickPosition } from './map-click';
import { RunButton } from './run-button';
import {
  type Finger,
  findTouchById,
  getTouchOwner,
  measureFinger,
  moveFinger,
  startFinger,
} from './touch-finger';

/**
 * Before the player's own sensitivity, a swipe of 100 pixels turns the eye by 0.38 radians, about
 * 22 degrees.
 */
const RADIANS_PER_PIXEL = 0.0038;
/** A finger that moves further than this, in pixels of the page, is not tapping. */
const MAX_TAP_MOVE_PX = 8;
const RUN_HOLD_MS = 500;

export type FirstPersonTouchParts = ClickParts &
  Pick<WorldView, 'numberPad' | 'cameras' | 'fpsAim' | 'gameOver' | 'repeatAction' | 'tileContextMenu'>;

/** In first person the left thumb walks and the right one looks around. One finger on each half counts. */
export class FirstPersonTouch {
  private walkFinger: Finger | null = null;
  private lookFinger: Finger | null = null;
  /** The look finger came down beside an open menu, which closed it. */
  private hasClosedMenu = false;
  private readonly runButton: RunButton;
  private runTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly view: FirstPersonTouchParts) {
    this.runButton = new RunButton(view);
  }

  handleTouchStart(event: TouchEvent): void {
    const { inputState, tileContextMenu } = this.view;
    const owner = getTouchOwner(inputState);
    // Asked before the owner is checked, and kept for the look finger alone: a left finger that
    // closes a menu may still walk.
    const hasClosedMenu = tileContextMenu.shouldConsumeSuppressedMapPrimaryPointerEvent();
    if (!OWNERS_WITH_MAP.includes(owner)) {
      this.dropGestures();
      return;
    }
    // Touches are measured from the edge of the window, so the canvas's own offset counts. A
    // canvas from 100 to 500 is split at 300, and a touch at exactly 300 belongs to the right
    // half.
    const { left, width } = (event.target as Element).getBoundingClientRect();
    for (const touch of Array.from(event.changedTouches)) {
      const isOnLeftHalf = touch.clientX < left + width / 2;
      if (isOnLeftHalf && !this.walkFinger) {
        this.walkFinger = startFinger(touch, event, owner);
        if (owner === 'game') this.runTimer = setTimeout(() => this.offerToRun(), RUN_HOLD_MS);
      } else if (!isOnLeftHalf && !this.lookFinger) {
        this.lookFinger = startFinger(touch, event, owner);
        this.hasClosedMenu = hasClosedMenu;
      }
    }
  }

  handleTouchMove(event: TouchEvent): void {
    const { fpsAim, inputState } = this.view;
    if (!OWNERS_WITH_MAP.includes(getTouchOwner(inputState))) {
      this.dropGestures();
      return;
    }
    for (const touch of Array.from(event.targetTouches)) {
      if (touch.identifier === this.lookFinger?.touchId) {
        const { dx, dy } = moveFinger(this.lookFinger, touch, event);
        if (dx !== 0 || dy !== 0) fpsAim.applyFpsLookDelta(dx, dy, RADIANS_PER_PIXEL);
      }
      if (touch.identifier === this.walkFinger?.touchId) {
        moveFinger(this.walkFinger, touch, event);
        this.runButton.follow(touch.clientX, touch.clientY);
      }
    }
  }

  /** Ends what the finger does even while the interface is covered, or it would go on for ever. */
  handleTouchEnd(event: TouchEvent): void {
    const { changedTouches } = event;
    const { lookFinger, walkFinger } = this;
    const lookTouch = lookFinger && findTouchById(changedTouches, lookFinger.touchId);
    if (lookTouch) {
      this.lookFinger = null;
      moveFinger(lookFinger, lookTouch, event);
      if (this.isStillMeant(lookFinger) && isTap(lookFinger)) this.tapToAct(lookFinger);
    }
    const walkTouch = walkFinger && findTouchById(changedTouches, walkFinger.touchId);
    if (walkTouch) {
      moveFinger(walkFinger, walkTouch, event);
      this.runButton.follow(walkFinger.x, walkFinger.y);
      // Read before `dropWalkFinger` hides the button, as the release depends on whether it was
      // offered and chosen.
      const { isShown, isActive } = this.runButton;
      this.dropWalkFinger();
      if (this.isStillMeant(walkFinger)) this.releaseWalkFinger(walkFinger, isShown, isActive);
    }
  }

  dropGestures(): void {
    this.lookFinger = null;
    this.dropWalkFinger();
  }

  private dropWalkFinger(): void {
    clearTimeout(this.runTimer);
    this.runButton.hide();
    this.walkFinger = null;
  }

  /**
   * A finger that came down to walk does nothing if a question has appeared before it lifts; its
   * swipe must not become an answer.
   */
  private isStillMeant({ owner }: Finger): boolean {
    return getTouchOwner(this.view.inputState) === owner;
  }

  /** Unless the finger is on its way already: then it swipes, however slowly. */
  private offerToRun(): void {
    if (!this.walkFinger || !this.isStillMeant(this.walkFinger)) return;
    if (measureFinger(this.walkFinger).distance >= MAX_TAP_MOVE_PX) return;
    const { startX, startY, x, y } = this.walkFinger;
    this.runButton.showAbove(startX, startY);
    // A resting finger may send no further move, so the button learns here where it is.
    this.runButton.follow(x, y);
  }

  // --- the right half

  private tapToAct(finger: Finger): void {
    const { directionQuestion, gameOver, tileContextMenu } = this.view;
    if (gameOver.releaseDeferredGameOverUiReveal()) return;
    if (finger.owner === 'position') this.tapPosition(finger);
    if (finger.owner === 'direction')
      directionQuestion.submitDirectionAnswer(directionQuestion.getAimedAnswer());
    if (finger.owner === 'game' && !this.hasClosedMenu) tileContextMenu.openFpsCrosshairContextMenu();
  }

  // --- the left half

  private releaseWalkFinger(finger: Finger, wasRunOffered: boolean, runs: boolean): void {
    const { directionQuestion, gameOver } = this.view;
    const { dx, dy, durationMs } = measureFinger(finger);
    if (finger.owner === 'direction') {
      const action = resolveFpsDirectionTouchSwipeAction(dx, dy, durationMs);
      if (action === 'confirm') directionQuestion.submitDirectionAnswer(directionQuestion.getAimedAnswer());
      if (action === 'cancel') directionQuestion.cancelDirectionQuestion();
      return;
    }
    if (finger.owner === 'position' && isTap(finger)) {
      if (!gameOver.releaseDeferredGameOverUiReveal()) this.tapPosition(finger);
      return;
    }
    // Once the button is offered, lifting the finger beside it gives up the step. A swipe without
    // an offer takes one step, and lifting on the button runs.
    const isMeant = runs || !wasRunOffered;
    const { fpsWasdKeyboardMovementEnabled: canSwipe } = this.view.core.clientOptions;
    const direction = canSwipe ? getSeenDirection(this.view, getSwipedStep(dx, dy)) : null;
    if (!isMeant || !direction || gameOver.releaseDeferredGameOverUiReveal()) return;
    this.move(direction, runs);
  }

  /** The hero, or the cursor while the game asks for a place. */
  private move(direction: string, runs: boolean): void {
    const { inputState, repeatAction, sender, typeAhead } = this.view;
    repeatAction.clearRepeatableAction();
    typeAhead.run(() => {
      // The input may run later than the swipe, when a question may have taken the place of the
      // map.
      if (!['game', 'position'].includes(getTouchOwner(inputState))) return;
      if (runs) sender.sendForcedDirectionalInput(direction);
      else sender.sendInput(direction);
    });
  }

  // --- answers

  private tapPosition({ x, y }: Finger): void {
    // The cell is found at once, not inside `run`, so a view that moves meanwhile can't change
    // what was tapped.
    const click = findClick(this.view, { clientX: x, clientY: y }, 'touch-primary');
    this.view.typeAhead.run(() => {
      if (getTouchOwner(this.view.inputState) === 'position') pickPosition(this.view, click);
    });
  }
}

/**
 * Both limits must hold: 7.9 pixels can be a tap, 8 can't, while a touch of exactly `MAX_TAP_MS`
 * still is one.
 */
function isTap(finger: Finger): boolean {
  const { distance, durationMs } = measureFinger(finger);
  return distance < MAX_TAP_MOVE_PX && durationMs <= MAX_TAP_MS;
}
