import { isVultureTilesActive } from '../../../config/tilesets';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { getInputOwner } from '../input-owner';
import type { DirectionPromptButtonId } from '../prompts/direction-prompt-buttons';
import { type ClickParts, type ClickPlace, clickMap, findClick, OWNERS_WITH_MAP } from './map-click';

type MouseParts = ClickParts &
  Pick<WorldView, 'stage' | 'cameraControl' | 'cellHighlight' | 'gameOver' | 'tileContextMenu'>;

const PRIMARY = 0;
const MIDDLE = 1;
const SECONDARY = 2;

/** Closer to where it was pressed than this, in pixels of the page, a button has not been dragged. */
const DRAG_THRESHOLD_PX = 10;

/** The camera moves along with the mouse while the button is held. */
interface Drag {
  button: number;
  startX: number;
  startY: number;
  x: number;
  y: number;
  /** Its menu opens if the button is released where it was pressed. */
  menuCell: MapCell | null;
}

/** The mouse on the map seen from above. Its clicks on the interface belong to the page. */
export class MouseInput {
  private drag: Drag | null = null;
  /** The button was pressed to answer a direction question. */
  private isAnsweringDirection = false;
  private lastPlace: ClickPlace | undefined;

  constructor(private readonly view: MouseParts) {}

  handleMouseWheel(event: WheelEvent): void {
    const { core, cameraControl, inputState } = this.view;
    const isOverLog = event.target instanceof Element && event.target.closest('#game-log') !== null;
    const owner = getInputOwner(inputState);
    if (owner !== 'blocked') {
      // The page scrolls its log and its dialogs.
      if (isOverLog || !(OWNERS_WITH_MAP.includes(owner) || owner === 'tile-menu')) return;
      if (!core.isFpsMode()) cameraControl.zoom(event.deltaY > 0 ? 1 : -1);
    }
    event.preventDefault();
  }

  handleMouseDown(event: MouseEvent): void {
    const { core, gameOver, inputState, tileContextMenu } = this.view;
    if (inputState.isUiInputBlocked || core.isFpsMode()) return;
    const { button, clientX: x, clientY: y } = event;
    if (button === PRIMARY && this.isOnCanvas(event) && gameOver.releaseDeferredGameOverUiReveal()) {
      event.preventDefault();
    } else if (button === PRIMARY) {
      if (!this.isOnCanvas(event) || tileContextMenu.shouldConsumeSuppressedMapPrimaryPointerEvent()) return;
      if (!hasModifier(event)) this.press(event);
    } else if (button === MIDDLE || button === SECONDARY) {
      const menuCell = button === SECONDARY ? this.findMenuCell(event) : null;
      this.drag = { button, startX: x, startY: y, x, y, menuCell };
      event.preventDefault();
    }
  }

  handleMouseMove(event: MouseEvent): void {
    const { core, cellHighlight, inputState } = this.view;
    if (inputState.isUiInputBlocked || core.isFpsMode()) return;
    if (!this.drag) {
      this.hover(event);
      return;
    }
    cellHighlight.hide();
    this.dragCamera(this.drag, event);
  }

  /** Ends what the button does even while the interface is covered, or it would go on for ever. */
  handleMouseUp(event: MouseEvent): void {
    const { inputState, tileContextMenu } = this.view;
    const { button } = event;
    if (button === PRIMARY && this.isAnsweringDirection) this.releaseDirection(event);
    if (button !== this.drag?.button) return;
    const { menuCell } = this.drag;
    this.endDrag();
    if (menuCell && !inputState.isUiInputBlocked) tileContextMenu.openNormalTileContextMenuAtTarget(menuCell);
  }

  /** Also when the window is left: nobody hears of the button then. */
  endDrag(): void {
    const { cameraControl, inputState } = this.view;
    if (this.drag?.button === MIDDLE && !inputState.isUiInputBlocked) cameraControl.queueCameraYawSnap();
    this.drag = null;
  }

  private isOnCanvas({ target }: MouseEvent): boolean {
    return target === this.view.stage.renderer.domElement;
  }

  /** As it was pointed at: the camera may move a little before the button is released. */
  private findMenuCell(event: MouseEvent): MapCell | null {
    const { inputState, cellPicker } = this.view;
    if (!this.isOnCanvas(event) || hasModifier(event) || getInputOwner(inputState) !== 'game') return null;
    return cellPicker.getTilePositionFromClientCoordinates(event.clientX, event.clientY);
  }

  // --- the camera

  private dragCamera(drag: Drag, { clientX, clientY }: MouseEvent): void {
    const { cameraControl } = this.view;
    if (Math.hypot(clientX - drag.startX, clientY - drag.startY) > DRAG_THRESHOLD_PX) drag.menuCell = null;
    const dx = clientX - drag.x;
    const dy = clientY - drag.y;
    drag.x = clientX;
    drag.y = clientY;
    if (drag.button === MIDDLE) cameraControl.orbit(dx, dy);
    else cameraControl.panThirdPersonCameraByScreenDelta(dx, dy);
  }

  // --- the map

  private press(event: MouseEvent): void {
    const { directionQuestion, inputState } = this.view;
    const owner = getInputOwner(inputState);
    if (!OWNERS_WITH_MAP.includes(owner)) return;
    if (owner === 'direction' && !inputState.isGameBusy()) {
      this.isAnsweringDirection = true;
      directionQuestion.pressDirectionPromptOverlayButton(this.findDirectionButton(event));
      return;
    }
    const click = findClick(this.view, event, 'mouse-primary', {
      last: this.lastPlace,
      isDouble: event.detail > 1,
    });
    this.lastPlace = click.place;
    clickMap(this.view, click);
  }

  private releaseDirection(event: MouseEvent): void {
    const { directionQuestion, inputState } = this.view;
    this.isAnsweringDirection = false;
    if (getInputOwner(inputState) === 'direction') {
      directionQuestion.releaseDirectionPromptOverlayButton(this.findDirectionButton(event));
    } else directionQuestion.clearDirectionPromptOverlayInteraction();
  }

  private findDirectionButton(event: MouseEvent): DirectionPromptButtonId | null {
    if (!this.isOnCanvas(event)) return null;
    return this.view.cellPicker.getDirectionPromptOverlayButtonFromClientCoordinates(
      event.clientX,
      event.clientY,
    );
  }

  private hover(event: MouseEvent): void {
    const { cellHighlight, core, directionQuestion, inputState, cellPicker } = this.view;
    const { isInDirectionQuestion } = inputState;
    // The highlight is on the cell of the menu.
    if (inputState.isTileContextMenuOpen) return;
    if (isInDirectionQuestion) {
      directionQuestion.setHoveredDirectionPromptOverlayButton(this.findDirectionButton(event));
    }
    const isPointing =
      isVultureTilesActive(core.clientOptions) &&
      !isInDirectionQuestion &&
      this.isOnCanvas(event) &&
      OWNERS_WITH_MAP.includes(getInputOwner(inputState));
    const cell = isPointing
      ? cellPicker.getTilePositionFromClientCoordinates(event.clientX, event.clientY)
      : null;
    if (cell) cellHighlight.showOn(cell);
    else cellHighlight.hide();
  }
}

function hasModifier({ altKey, ctrlKey, metaKey }: MouseEvent): boolean {
  return altKey || ctrlKey || metaKey;
}
