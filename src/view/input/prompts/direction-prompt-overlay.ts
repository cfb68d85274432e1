import {
  type Camera,
  CustomBlending,
  Group,
  Mesh,
  MeshBasicMaterial,
  OneFactor,
  PlaneGeometry,
  type Raycaster,
  type Texture,
  Vector2,
  Vector3,
} from 'three';
import { COARSE_POINTER_QUERY, matchesMediaQuery } from '../../../config/device';
import { getLocaleStrings } from '../../../i18n/locale';
import { WORLD_TILE_SIZE } from '../../scene/world-units';
import type { WorldView } from '../../world-view';
import { DIRECTION_PROMPT_GROUND_BUTTONS, type DirectionPromptButtonId } from './direction-prompt-buttons';
import {
  bakeDirectionPromptLabel,
  bakeDirectionPromptTextures,
  type DirectionPromptButtonVisualState,
  type DirectionPromptIcon,
  type DirectionPromptTextures,
  loadDirectionPromptImages,
} from './direction-prompt-textures';

/** Above everything else on the map. */
const DIRECTION_PROMPT_RENDER_ORDER = 2000;
const DIRECTION_PROMPT_GROUND_Z = 0.028 * WORLD_TILE_SIZE;
/** From the hero to the panel with the ways up and down. Long words move it further away. */
const DIRECTION_PROMPT_VERTICAL_OFFSET = 2.18 * WORLD_TILE_SIZE;
/** From the hero to the panel's edge, so that it covers no cell beside him. */
const LEAST_PANEL_GAP = 1.6 * WORLD_TILE_SIZE;
/** On the screen, in the order in which they are tried. */
const PANEL_SIDES = [
  { axis: 'x', way: new Vector3(1, 0, 0) },
  { axis: 'x', way: new Vector3(-1, 0, 0) },
  { axis: 'y', way: new Vector3(0, -1, 0) },
] as const;
/** From the middle of the panel to the middle of each of its buttons. */
const DIRECTION_PROMPT_VERTICAL_SPACING = 0.42 * WORLD_TILE_SIZE;

const ARROW_SIZE = 0.76 * WORLD_TILE_SIZE;
const CIRCLE_SIZE = 0.84 * WORLD_TILE_SIZE;
const PANEL_ARROW_SIZE = 0.68 * WORLD_TILE_SIZE;
/** The word covers half of it. */
const LABEL_HEIGHT = 0.6 * WORLD_TILE_SIZE;
/** In pixels of the page, to be legible over a small map. */
const LEAST_LABEL_HEIGHT = 30;
/** From the middle of an arrow to the word beyond its tip. */
const LABEL_OFFSET = 0.32 * WORLD_TILE_SIZE;

/** From button to button, in pixels of the page. */
const LEAST_SPACING_FOR_FINGERS = 48;

const DIRECTION_PROMPT_SCALE_BY_STATE: Readonly<Record<DirectionPromptButtonVisualState, number>> = {
  normal: 1,
  preview: 1.05,
  hover: 1.1,
  pressed: 1.16,
};

const MAX_LOAD_FAILURES = 6;

/** All buttons, or only the one that would be chosen now. */
export type DirectionPromptDisplayMode = 'full' | 'single_preview';

export interface DirectionPromptInteractionState {
  hoveredButtonId: DirectionPromptButtonId | null;
  pressedButtonId: DirectionPromptButtonId | null;
  previewedButtonId: DirectionPromptButtonId | null;
}

interface OverlayButton {
  icon: DirectionPromptIcon;
  mesh: Mesh<PlaneGeometry, MeshBasicMaterial>;
}

/** Draws the direction buttons around the hero and finds the one under a point. It knows nothing of the game. */
export class DirectionPromptOverlay {
  private readonly root = new Group();
  /** The buttons on the ground around the hero. */
  private readonly groundButtonGroup = new Group();
  /** The panel beside the hero, which faces the camera. */
  private readonly billboardButtonGroup = new Group();
  /** Empty until the images are loaded. */
  private readonly buttons = new Map<DirectionPromptButtonId, OverlayButton>();
  private readonly labels: Mesh<PlaneGeometry, MeshBasicMaterial>[] = [];
  private textures: DirectionPromptTextures | null = null;
  private isLoading = false;
  private textureLoadFailureCount = 0;
  private textureReloadRetryTimerId: ReturnType<typeof setTimeout> | undefined;
  private visible = false;
  private displayMode: DirectionPromptDisplayMode = 'full';
  private interaction: Partial<DirectionPromptInteractionState> = {};
  private readonly buttonPlace = new Vector3();

  constructor(private readonly view: Pick<WorldView, 'core' | 'stage' | 'frameClock'>) {
    this.root.visible = false;
    this.root.add(this.groundButtonGroup, this.billboardButtonGroup);
  }

  /** The images are fetched at once, so that they are there for the first question. */
  addToScene(): void {
    this.view.stage.scene.add(this.root);
    void this.ensureTexturesLoaded();
  }

  dispose(): void {
    clearTimeout(this.textureReloadRetryTimerId);
    this.root.removeFromParent();
    const meshes = [...this.buttons.values()].map(({ mesh }) => mesh);
    for (const { geometry, material } of [...meshes, ...this.labels]) {
      geometry.dispose();
      material.map?.dispose();
      material.dispose();
    }
    for (const looks of Object.values(this.textures ?? {})) {
      for (const texture of Object.values(looks)) texture.dispose();
    }
    this.textures = null;
  }

  // --- what is shown

  setVisible(visible: boolean): void {
    if (visible === this.visible) return;
    this.visible = visible;
    if (visible) void this.ensureTexturesLoaded();
    else this.interaction = {};
    this.applyVisualState();
  }

  setDisplayMode(displayMode: DirectionPromptDisplayMode): void {
    if (displayMode === this.displayMode) return;
    this.displayMode = displayMode;
    this.applyVisualState();
  }

  setInteractionState(interaction: DirectionPromptInteractionState): void {
    this.interaction = interaction;
    this.applyVisualState();
  }

  /** Scales the buttons' height, so that they look the same where cells are drawn higher than wide. */
  setWorldVerticalAspectScale(scale: number): void {
    for (const { mesh } of this.buttons.values()) mesh.parent?.scale.setY(scale);
  }

  private applyVisualState(): void {
    this.root.visible = this.visible && this.textures !== null;
    if (!this.textures) return;
    for (const [id, { icon, mesh }] of this.buttons) {
      const state = this.getVisualState(id);
      const scale = DIRECTION_PROMPT_SCALE_BY_STATE[state];
      mesh.material.map = this.textures[icon][state];
      mesh.scale.set(scale, scale, 1);
      mesh.visible = this.displayMode === 'full' || id === this.interaction.previewedButtonId;
    }
    this.view.frameClock.requestFrame();
  }

  private getVisualState(id: DirectionPromptButtonId): DirectionPromptButtonVisualState {
    const { pressedButtonId, hoveredButtonId, previewedButtonId } = this.interaction;
    if (id === pressedButtonId) return 'pressed';
    if (id === hoveredButtonId) return 'hover';
    return id === previewedButtonId ? 'preview' : 'normal';
  }

  // --- where it is

  /** Each frame. */
  update(camera: Camera, playerX: number, playerY: number): void {
    if (!this.root.visible) return;
    this.groundButtonGroup.position.set(
      playerX * WORLD_TILE_SIZE,
      -playerY * WORLD_TILE_SIZE,
      DIRECTION_PROMPT_GROUND_Z,
    );
    // It may have moved since the last frame was drawn.
    camera.updateMatrixWorld();
    const { scale, panelPlace } = this.fitToScreen(camera);
    this.groundButtonGroup.scale.setScalar(scale);
    const panel = this.billboardButtonGroup;
    panel.scale.setScalar(scale);
    panel.quaternion.copy(camera.quaternion);
    panel.position.copy(panelPlace).applyQuaternion(camera.quaternion).add(this.groundButtonGroup.position);
  }

  /**
   * Each button stands on its cell, unless a finger could not tell the cells apart. The panel's place is counted from
   * the hero, along the sides of the screen.
   */
  private fitToScreen(camera: Camera): { scale: number; panelPlace: Vector3 } {
    const { clientWidth } = this.view.stage.renderer.domElement;
    const [{ way: right }] = PANEL_SIDES;
    const spacing = ((this.project(camera, right).x - this.project(camera).x) / 2) * clientWidth;
    const isFitted = this.displayMode === 'full' && spacing > 0;
    if (!isFitted) {
      return { scale: 1, panelPlace: right.clone().multiplyScalar(DIRECTION_PROMPT_VERTICAL_OFFSET) };
    }
    const isForFingers = matchesMediaQuery(COARSE_POINTER_QUERY);
    const scale = isForFingers ? Math.max(1, LEAST_SPACING_FOR_FINGERS / spacing) : 1;
    this.fitLabels(spacing * scale);
    return { scale, panelPlace: this.findPanelPlace(camera, scale) };
  }

  /** Where there is room for it, or least is missing: then it comes nearer, to stay on the screen. */
  private findPanelPlace(camera: Camera, scale: number): Vector3 {
    const hero = this.project(camera);
    const reach = this.measurePanel();
    const places = PANEL_SIDES.map(({ axis, way }) => {
      const step = this.project(camera, way)[axis] - hero[axis];
      const room = ((Math.sign(step) - hero[axis]) / step) * WORLD_TILE_SIZE - reach[axis] * scale;
      const wanted = Math.max(DIRECTION_PROMPT_VERTICAL_OFFSET, LEAST_PANEL_GAP + reach[axis]) * scale;
      return { way, distance: Math.min(wanted, room), missing: Math.max(0, wanted - room) };
    });
    const { way, distance } = places.reduce((best, place) => (place.missing < best.missing ? place : best));
    return way.clone().multiplyScalar(distance);
  }

  /** From its middle to its edges. */
  private measurePanel(): Record<'x' | 'y', number> {
    const widths = this.labels.map(({ geometry, scale }) => geometry.parameters.width * scale.x);
    const ends = this.labels.map(({ position, scale }) => position.x + (LABEL_HEIGHT / 4) * scale.x);
    return {
      x: Math.max(PANEL_ARROW_SIZE, ...widths) / 2,
      y: DIRECTION_PROMPT_VERTICAL_SPACING + Math.max(...ends),
    };
  }

  /** The hero's place on the screen, or that of a cell beside him as it lies there. */
  private project(camera: Camera, way?: Vector3): Vector3 {
    const place = new Vector3();
    if (way) place.copy(way).multiplyScalar(WORLD_TILE_SIZE).applyQuaternion(camera.quaternion);
    return place.add(this.groundButtonGroup.position).project(camera);
  }

  /** For cells with so many pixels. */
  private fitLabels(cellSize: number): void {
    const leastHeight = (LEAST_LABEL_HEIGHT / cellSize) * WORLD_TILE_SIZE;
    const scale = Math.max(1, leastHeight / LABEL_HEIGHT);
    for (const label of this.labels) {
      label.scale.setScalar(scale);
      label.position.x = LABEL_OFFSET + (LABEL_HEIGHT / 4) * scale;
    }
  }

  /** The point is in device coordinates, from -1 to 1 and upwards. */
  hitTest(x: number, y: number, camera: Camera, raycaster: Raycaster): DirectionPromptButtonId | null {
    if (!this.root.visible) return null;
    raycaster.setFromCamera(new Vector2(x, y), camera);
    // The words, too: a thumb goes for what is written. But the panel may cover other buttons.
    const parts = [this.groundButtonGroup, this.billboardButtonGroup];
    const [hit] = parts.flatMap((part) => raycaster.intersectObject(part));
    const button = [...this.buttons].find(
      ([, { mesh }]) => mesh === hit?.object || mesh === hit?.object.parent,
    );
    return button?.[0] ?? null;
  }

  /**
   * The button whose middle is nearest to the point, if it is no further than the reach. That is given for each axis, in
   * device coordinates like the point. Those of the panel have to be hit: it stands where one aims at who is two steps
   * away.
   */
  findNearestOnGround(point: Vector2, camera: Camera, reach: Vector2): DirectionPromptButtonId | null {
    let nearest: DirectionPromptButtonId | null = null;
    let nearestDistance = 1;
    for (const [id, { mesh }] of this.root.visible ? this.buttons : []) {
      const { x, y } = mesh.getWorldPosition(this.buttonPlace).project(camera);
      const distance = Math.hypot((x - point.x) / reach.x, (y - point.y) / reach.y);
      if (distance > nearestDistance) continue;
      nearest = id;
      nearestDistance = distance;
    }
    return nearest === 'up' || nearest === 'down' ? null : nearest;
  }

  // --- images and buttons

  private async ensureTexturesLoaded(): Promise<void> {
    if (this.textures || this.isLoading) return;
    clearTimeout(this.textureReloadRetryTimerId);
    this.isLoading = true;
    try {
      const images = await loadDirectionPromptImages();
      if (this.view.core.disposed) return;
      this.textures = bakeDirectionPromptTextures(images);
      this.createButtons(this.textures);
      this.applyVisualState();
    } catch (error) {
      if (this.view.core.disposed) return;
      console.warn(error);
      this.textureLoadFailureCount += 1;
      this.scheduleTextureReloadRetry();
    } finally {
      this.isLoading = false;
    }
  }

  /** Gives up after some failures until the next question: the keys answer it without the buttons. */
  private scheduleTextureReloadRetry(): void {
    if (!this.visible || this.textureLoadFailureCount >= MAX_LOAD_FAILURES) return;
    const delayMs = Math.min(2000, 220 * 2 ** (this.textureLoadFailureCount - 1));
    this.textureReloadRetryTimerId = setTimeout(() => void this.ensureTexturesLoaded(), delayMs);
  }

  private createButtons(textures: DirectionPromptTextures): void {
    const addButton = (id: DirectionPromptButtonId, group: Group, x: number, y: number, size: number) => {
      const icon = id === 'self' ? 'circle' : 'arrow';
      const mesh = createPlane(textures[icon].normal, size, size);
      mesh.rotation.z = Math.atan2(y, x);
      const aspectRoot = new Group();
      aspectRoot.position.set(x, y, 0);
      aspectRoot.add(mesh);
      group.add(aspectRoot);
      this.buttons.set(id, { icon, mesh });
      return mesh;
    };
    for (const { id, dx, dy } of DIRECTION_PROMPT_GROUND_BUTTONS) {
      const size = id === 'self' ? CIRCLE_SIZE : ARROW_SIZE;
      addButton(id, this.groundButtonGroup, dx * WORLD_TILE_SIZE, -dy * WORLD_TILE_SIZE, size);
    }
    const { direction: texts } = getLocaleStrings().app.dialogs;
    const [panel, y] = [this.billboardButtonGroup, DIRECTION_PROMPT_VERTICAL_SPACING];
    this.addLabel(addButton('up', panel, 0, y, PANEL_ARROW_SIZE), texts.up);
    this.addLabel(addButton('down', panel, 0, -y, PANEL_ARROW_SIZE), texts.down);
  }

  /** Beside a hero these arrows could mean anything. */
  private addLabel(arrow: Mesh, text: string): void {
    const texture = bakeDirectionPromptLabel(text);
    const { width, height } = texture.image;
    const label = createPlane(texture, (LABEL_HEIGHT * width) / height, LABEL_HEIGHT);
    label.position.x = LABEL_OFFSET + LABEL_HEIGHT / 4;
    label.rotation.z = -arrow.rotation.z;
    arrow.add(label);
    this.labels.push(label);
  }
}

function createPlane(map: Texture, width: number, height: number): Mesh<PlaneGeometry, MeshBasicMaterial> {
  const material = new MeshBasicMaterial({
    map,
    transparent: true,
    // The textures have premultiplied alpha.
    blending: CustomBlending,
    blendSrc: OneFactor,
    depthTest: false,
    depthWrite: false,
    toneMapped: false,
    alphaTest: 0.02,
  });
  const mesh = new Mesh(new PlaneGeometry(width, height), material);
  mesh.renderOrder = DIRECTION_PROMPT_RENDER_ORDER;
  return mesh;
}
