/*
 * Connects the controls of a tuning panel with the records from which the held weapon is drawn.
 * `WeaponTuning` keeps the selection and the previews, while the controls read and write through
 * bindings that look up the selected record each time. Each edit or finished button ends in
 * `update`, which applies the previews, asks for a frame, refreshes the controls and places the
 * panel anew. The panel is built once and afterwards only put on the page or taken off, so all
 * that depends on the selection has to be a function that a refresh can call again.
 */
import './held-weapon-editor.css';

import { isDeveloperShortcut } from '../../../input/devices/modified-input';
import type { WorldView } from '../../../world-view';
import type { FpsHeldWeaponTileFlipState } from '../built-in-tile-flips';
import type { EditableVector } from '../keyframe-animation';
import { bindField, ControlPanel } from './control-panel';
import { copyText } from './copy-text';
import { FPS_HELD_WEAPON_BASE_POSE_ID, WeaponTuning } from './weapon-tuning';

/** What happens in the panel is not for the map and the game. */
const EVENTS_OF_PANEL = ['mousedown', 'wheel', 'keydown', 'keyup'];
/** The panel must not cover the messages. */
const MESSAGE_LOGS = '.top-left-ui, .vrl-mobile-log:not(.vrl-mobile-log-collapsed)';
/**
 * In pixels, like the two below. The panel's top edge is at this height or lower down.
 */
const HIGHEST_TOP = 72;
const GAP = 12;
/**
 * Wins over the space that is left, so in a very low window the panel may reach past the bottom
 * edge.
 */
const LOWEST_HEIGHT = 160;

/**
 * For developers: a panel in which one tunes how the weapon is held and swung. The weapon follows at once. Nothing is
 * stored; what was tuned leaves the page only by the clipboard.
 */
export class HeldWeaponEditor {
  /**
   * Made once with the editor and not with the panel, so the selection doesn't hang on the panel's
   * elements.
   */
  private readonly tuning: WeaponTuning;
  /** Made when it is first shown. */
  private panel: ControlPanel | null = null;
  /**
   * Kept apart from `panel`, which stays set after closing.
   */
  private isVisible = false;
  /** What came of the last button. */
  private status = '';

  constructor(
    private readonly view: Pick<WorldView, 'core' | 'frameClock' | 'heldWeapon' | 'heldWeaponAnimations'>,
  ) {
    this.tuning = new WeaponTuning(view);
  }

  /**
   * The update comes last: the panel has to be on the page before it is placed, and closing must
   * also reach the previews.
   */
  toggle(): void {
    this.isVisible = !this.isVisible;
    this.panel ??= this.createPanel();
    const { element } = this.panel;
    if (this.isVisible) (this.view.core.mountElement ?? document.body).append(element);
    else element.remove();
    this.update();
  }

  /**
   * Unlike `toggle`, this doesn't go through `update`: the previews are not applied again and no
   * frame is requested. It may be called before a panel was ever made.
   */
  removeFpsHeldWeaponAnimationDebugPanel(): void {
    this.isVisible = false;
    this.panel?.element.remove();
  }

  /** The weapon and the panel show what stands in the records now. */
  update(status = ''): void {
    // Set before the refresh, which reads it for the last paragraph. Edits that aren't buttons
    // pass nothing and so clear the message of the button before.
    this.status = status;
    // This and the frame come before the early return, so that the weapon is also drawn anew when
    // the panel has just been closed.
    this.tuning.applyPreviews(this.isVisible);
    this.view.frameClock.requestFrame();
    if (!this.panel || !this.isVisible) return;
    this.panel.refresh();
    this.placePanel(this.panel.element);
  }

  private placePanel({ style }: HTMLElement): void {
    const log = [...document.querySelectorAll(MESSAGE_LOGS)].find(isOnScreen);
    // Without a visible log the bottom counts as 0, and 0 + 12 gives way to 72. A log that ends at
    // 150.4 puts the panel at 162.
    const top = Math.max(HIGHEST_TOP, Math.round((log?.getBoundingClientRect().bottom ?? 0) + GAP));
    style.top = `${top}px`;
    // In a window 800 high with the top at 162, 626 remain. In one 300 high it would be 126, which
    // is raised to 160.
    style.maxHeight = `${Math.max(LOWEST_HEIGHT, window.innerHeight - top - GAP)}px`;
  }

  private async copySelection(): Promise<string> {
    const text = this.tuning.serializeSelection();
    if (!text) return 'No held-weapon tile flip overrides have been adjusted yet.';
    if (await copyText(text.json)) return `Copied ${text.name} to clipboard.`;
    // The last resort when both ways of copying have failed, so that the tuned values can still be
    // got out of the page.
    console.log(text.json);
    return 'Copy failed. Open console and copy manually.';
  }

  // --- the panel

  private createPanel(): ControlPanel {
    const { tuning } = this;
    // The text that a button's act returns arrives here as the outcome and becomes the status.
    const panel = new ControlPanel((outcome) => this.update(outcome));
    const { element } = panel;
    element.className = 'vrl-fps-held-weapon-animation-debug';
    for (const type of EVENTS_OF_PANEL) {
      element.addEventListener(type, (event) => {
        // The controls inside have had the event by the time it bubbles up to here, so they still
        // work. The shortcut is let through, or else the panel couldn't be closed by it while one
        // of its fields has the focus.
        if (!(event instanceof KeyboardEvent && isDeveloperShortcut(event, 'a'))) event.stopPropagation();
      });
    }
    // The listener ends with the view's other ones. As the panel is built only once, there is
    // never a second.
    const { signal } = this.view.core.domEventAbortController;
    window.addEventListener('resize', () => this.placePanel(element), { signal });
    // An element rather than a plain string, so that the button's caption can change with the
    // selection at each refresh.
    const copyCaption = panel.createText(() => describeSelection(tuning).copy);
    panel.addRow('Weapon Animation', [panel.createButton(copyCaption, () => this.copySelection())]);
    this.addAnimationRows(panel);
    this.addTileRows(panel);
    this.addKeyframeRows(panel);
    this.addVectors(panel);
    panel.addText(() => describeSelection(tuning).note);
    panel.addText(() => this.status);
    return panel;
  }

  /**
   * An arrow function in a field, because it is handed over as a bare `isShown` and would lose
   * `this` as a method.
   */
  private readonly isAnimation = () => this.tuning.animation !== undefined;

  private addAnimationRows(panel: ControlPanel): void {
    const { tuning } = this;
    const { fpsHeldWeaponAnimations } = this.view.heldWeaponAnimations;
    const idleOffset = { text: 'Weapon Idle Offset', value: FPS_HELD_WEAPON_BASE_POSE_ID };
    const animations = fpsHeldWeaponAnimations.map(({ id, label }) => ({ text: label, value: id }));
    const list = panel.createList('Animation', () => [idleOffset, ...animations], {
      get: () => tuning.selectedId,
      set: (id) => tuning.select(id),
    });
    // Only the lookup is fixed here. When another animation is selected, the same field shows and
    // changes the weight of that one.
    const weight = bindField(() => tuning.animation, 'weight');
    const isSlow = bindField(() => tuning, 'isSlow');
    const showsKeyframe = bindField(() => tuning, 'showsKeyframe');
    const preview = [
      panel.createButton('Play', () => tuning.previewSelectedFpsHeldWeaponAnimation()),
      panel.createSwitch('Slo-mo 5x', isSlow),
      panel.createSwitch('Show Keyframe', showsKeyframe),
    ];
    const options = { isShown: this.isAnimation };
    panel.addRow('Animation', [list]);
    panel.addRow('Weight', [panel.createNumber('', { step: 0.05, min: 0 }, weight)], options);
    panel.addRow('Preview', preview, options);
  }

  private addTileRows(panel: ControlPanel): void {
    const { tuning, view } = this;
    // Asked at each refresh, so the controls are disabled as soon as the panel is refreshed in a
    // mode without tiles.
    const isEnabled = () => tuning.isTilePreviewed && view.core.clientOptions.tilesetMode === 'tiles';
    const isPreviewed = panel.createSwitch('Use Tile ID', {
      get: () => tuning.isTilePreviewed,
      set: (isOn) => tuning.previewTile(isOn),
    });
    const tileId = { ...bindField(() => tuning, 'previewTileId'), isEnabled };
    const tileset = panel.createText(
      () => this.describeTileset(),
      () => view.core.clientOptions.tilesetPath,
    );
    // Writes go through `setFlip` and not straight into a record, since a flip that differs from
    // the default is kept as an override for the tileset and tile.
    const createFlip = (caption: string, flip: keyof FpsHeldWeaponTileFlipState) =>
      panel.createSwitch(caption, {
        get: () => tuning.flips[flip],
        set: (isOn) => tuning.setFlip(flip, isOn),
        isEnabled,
      });
    panel.addRow('Preview Tile', [isPreviewed, panel.createNumber('', { step: 1, min: 0 }, tileId), tileset]);
    panel.addRow('Tile Flips', [
      createFlip('Flip X', 'flipX'),
      createFlip('Flip Y', 'flipY'),
      createFlip('Diagonal', 'flipDiagonal'),
    ]);
  }

  private describeTileset(): string {
    const { tilesetMode, tilesetPath } = this.view.core.clientOptions;
    if (tilesetMode !== 'tiles') return 'Tiles mode is required for held-weapon tile preview.';
    const { tileFlips } = this.view.heldWeapon;
    const { flipX, flipY, flipDiagonal } = tileFlips.resolveTilesetDefaultFpsHeldWeaponTileFlipState();
    // Gives on/off/off for a tile that is only mirrored left and right.
    const defaults = [flipX, flipY, flipDiagonal].map((isOn) => (isOn ? 'on' : 'off')).join('/');
    const count = tileFlips.countFpsHeldWeaponTileFlipOverridesForTileset(tilesetPath);
    // The file name alone, as in Nevanda.png for assets/3.6/Nevanda.png. The tooltip has the whole
    // path.
    const label = tilesetPath.split('/').at(-1);
    return `Tileset: ${label} | Default X/Y/D: ${defaults} | Session Overrides: ${count}`;
  }

  private addKeyframeRows(panel: ControlPanel): void {
    const { tuning } = this;
    // Texts count from 1 and values from 0, so index 1 is listed as Keyframe 2. Without an
    // animation the list is empty.
    const listKeyframes = () =>
      (tuning.animation?.keyframes ?? []).map(({ durationMs }, index) => ({
        text: `Keyframe ${index + 1} (${durationMs} ms)`,
        value: String(index),
      }));
    const list = panel.createList('Keyframe', listKeyframes, {
      get: () => String(tuning.selectedKeyframeIndex),
      // Values of a list are strings, and the index has to be a number again.
      set: (index) => {
        tuning.selectedKeyframeIndex = Number(index);
      },
    });
    const add = (place: 'before' | 'after') => () => tuning.insertFpsHeldWeaponAnimationDebugKeyframe(place);
    const addButtons = [
      panel.createButton('Add Before', add('before')),
      panel.createButton('Add After', add('after')),
    ];
    const duration = bindField(() => tuning.keyframe, 'durationMs');
    const options = { isShown: this.isAnimation };
    panel.addRow('Keyframe', [list], options);
    panel.addRow('Add', addButtons, options);
    panel.addRow('Duration', [panel.createNumber('', { step: 1, min: 1 }, duration)], options);
  }

  private addVectors(panel: ControlPanel): void {
    const { tuning, isAnimation } = this;
    // These two are taken once, when the panel is built, while the vectors of animations are
    // looked up at each use. The base pose must therefore be changed in place: if its vectors were
    // replaced, the fields would go on editing the old ones.
    const { position, rotationDeg } = this.view.heldWeapon.fpsHeldWeaponBasePose;
    const add = (
      caption: string,
      step: number,
      isShown: () => boolean,
      findVector: () => EditableVector | undefined,
    ) => {
      const axes = (['x', 'y', 'z'] as const).map((axis) =>
        panel.createNumber(axis.toUpperCase(), { step }, bindField(findVector, axis)),
      );
      panel.addRow(caption, axes, { isShown, className: 'is-vector' });
    };
    // The opposite of the condition for animations, so either the offsets are shown or the pivot
    // and the keyframe's vectors.
    const isIdleOffset = () => !isAnimation();
    add('Position Offset (camera local)', 0.01, isIdleOffset, () => position);
    add('Rotation Offset (deg)', 0.1, isIdleOffset, () => rotationDeg);
    add('Pivot (relative to sprite center)', 0.01, isAnimation, () => tuning.animation?.pivotNormalized);
    add('Translation', 0.01, isAnimation, () => tuning.keyframe?.translation);
    add('Rotation (deg)', 0.1, isAnimation, () => tuning.keyframe?.rotationDeg);
  }
}

/** What the panel is about, and the button that copies it. */
function describeSelection({ isTilePreviewed, animation }: WeaponTuning): { copy: string; note: string } {
  // Comes first because an animation can remain selected while a tile is previewed, and the flips
  // are then what gets copied.
  if (isTilePreviewed) {
    return {
      copy: 'Copy Tile Flips',
      note: 'Preview Tile shows any tile id as the held weapon. Flip X, Flip Y, and Diagonal edit per-tileset per-tile overrides, and Copy Tile Flips exports every adjusted override from this session.',
    };
  }
  if (animation) {
    return {
      copy: 'Copy Animation',
      note: 'Weight affects random selection. Duration is the time from the previous keyframe into the current one.',
    };
  }
  return {
    copy: 'Copy Offset',
    note: 'Weapon idle offset is added on top of the original hidden baseline pose and used for the resting pose.',
  };
}

/**
 * Elements with `display: none` have no size and fail the first checks. One that ignores the
 * pointer counts as hidden too, whatever its size. Whether it lies within the window is not looked
 * at.
 */
function isOnScreen(element: Element): boolean {
  const { width, height } = element.getBoundingClientRect();
  const { visibility, pointerEvents } = getComputedStyle(element);
  return width > 0 && height > 0 && visibility !== 'hidden' && pointerEvents !== 'none';
}
