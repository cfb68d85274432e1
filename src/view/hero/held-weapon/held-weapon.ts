import {
  DoubleSide,
  Euler,
  MathUtils,
  Mesh,
  MeshBasicMaterial,
  type PlaneGeometry,
  type Quaternion,
  Vector3,
  type Vector3Like,
} from 'three';
import type { ClientOptions } from '../../../config/client-options';
import { matchesMediaQuery, REDUCED_MOTION_QUERY } from '../../../config/device';
import { readPixels } from '../../../tilesets/drawing-context';
import type { LoadedTileset } from '../../../tilesets/loaded-tileset';
import { cutOutTile } from '../../../tilesets/tile-cutting';
import { VultureTileset } from '../../art/vulture/vulture-tileset';
import type { QuestionMenuItem } from '../../interface/game-ui-state';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { isWieldedWeaponText } from '../wielded-weapon';
import type { FpsHeldWeaponAnimationPose } from './held-weapon-animations';
import { HeldWeaponMotion } from './held-weapon-motion';
import type { EditableVector } from './keyframe-animation';
import { HeldWeaponTileFlips } from './tile-flips';
import { createWeaponPlane, fitWeaponPlane } from './weapon-plane';
import { createFpsHeldWeaponFlippedTexture } from './weapon-texture';

/** After everything on the map, which never hides it. */
const RENDER_ORDER = 980;
/** Of the picture, in map cells. */
const SIZE = 0.72;
/** From the eye: to the right, up, and towards the viewer. */
const BASE_OFFSET: Vector3Like = { x: 0.38, y: -0.28, z: -0.72 };
/** The offset was chosen for this shape of the window and this field of view. */
const AUTHORED_ASPECT_RATIO = 16 / 9;
const AUTHORED_FIELD_OF_VIEW = 62;
/** In a narrower window the weapon is smaller, or it would hide the whole fight. */
const NARROW_ASPECT_RATIO = 1.2;
const SMALLEST_SCALE = 0.5;
/** A wider view draws the weapon nearer, so that it stays about as large. */
const DEPTH_COMPENSATION = { strength: 0.92, min: 0.47, max: 1.2 };

/** What the weapon's picture was made from. Each is replaced as a whole when it changes. */
interface ShownTile {
  tileset: LoadedTileset | VultureTileset;
  tileIndex: number;
  options: ClientOptions;
}

type WeaponParts = Pick<
  WorldView,
  | 'core'
  | 'stage'
  | 'cameras'
  | 'stepClock'
  | 'inputState'
  | 'inventory'
  | 'tilesetLoader'
  | 'heldWeaponAnimations'
>;

export interface FpsHeldWeaponBasePose {
  /** Added to the base offset. */
  position: EditableVector;
  rotationDeg: EditableVector;
}

/** In first person one sees the weapon that one wields. */
export class HeldWeapon {
  readonly tileFlips: HeldWeaponTileFlips;
  /** At rest. */
  readonly fpsHeldWeaponBasePose: FpsHeldWeaponBasePose = {
    position: { x: 0.12, y: 0.06, z: -0.01 },
    rotationDeg: { x: -8.2, y: 0, z: -65.4 },
  };
  /** The editor shows this tile in place of the wielded weapon. */
  previewTileIndex: number | null = null;

  private readonly geometry = createWeaponPlane(SIZE);
  private mesh: Mesh<PlaneGeometry, MeshBasicMaterial> | null = null;
  private shownTile: ShownTile | null = null;
  private readonly motion = new HeldWeaponMotion();
  /** The eye glides to another cell until then, on the clock of the frames. */
  private stepEndsAtMs = 0;

  private readonly pivot = new Vector3();
  private readonly way = new Vector3();
  private readonly euler = new Euler();

  constructor(private readonly view: WeaponParts) {
    this.tileFlips = new HeldWeaponTileFlips(view);
  }

  /** Call it when the eye begins to glide. */
  applyFpsHeldWeaponSwayImpulse(from: MapCell, to: MapCell): void {
    if (matchesMediaQuery(REDUCED_MOTION_QUERY)) return;
    this.motion.addStep(Math.hypot(to.x - from.x, to.y - from.y));
    this.stepEndsAtMs = performance.now() + this.view.stepClock.lastSharedStepMotionDurationMs;
  }

  /** For every frame, after the camera. True while the weapon moves. */
  syncFpsHeldWeaponSprite(stepSeconds: number): boolean {
    const { cameras, tilesetLoader, heldWeaponAnimations } = this.view;
    const tileset = tilesetLoader.vultureTileset ?? tilesetLoader.loadedTileset;
    const tileIndex = this.resolveTileIndex();
    const mesh = tileset && tileIndex !== null ? this.showTile(tileset, tileIndex) : null;
    if (!mesh) {
      this.putAway();
      return false;
    }
    heldWeaponAnimations.isWeaponInHand = true;
    const isStepping = performance.now() < this.stepEndsAtMs;
    const isSwaying = this.motion.advance(stepSeconds, cameras.cameraYaw, cameras.cameraPitch, isStepping);
    this.place(mesh, heldWeaponAnimations.resolveFpsHeldWeaponAnimationPose());
    return isSwaying || heldWeaponAnimations.isPlaying;
  }

  clearFpsHeldWeaponVisual(): void {
    this.putAway();
    this.invalidateFpsHeldWeaponTexture();
    this.mesh?.removeFromParent();
    this.mesh?.material.dispose();
    this.mesh = null;
    this.geometry.dispose();
  }

  private putAway(): void {
    const { heldWeaponAnimations } = this.view;
    if (this.mesh) this.mesh.visible = false;
    this.motion.reset();
    heldWeaponAnimations.isWeaponInHand = false;
    heldWeaponAnimations.clearFpsHeldWeaponAnimationState();
  }

  // --- its picture

  /** Null when no weapon is to be seen. */
  private resolveTileIndex(): number | null {
    const { core, inputState } = this.view;
    const { fpsHeldWeaponVisible, tilesetMode } = core.clientOptions;
    const isInView = core.isFpsMode() && tilesetMode === 'tiles' && !inputState.positionInputModeActive;
    if (!isInView) return null;
    if (this.previewTileIndex !== null) return this.previewTileIndex;
    if (!fpsHeldWeaponVisible) return null;
    const tileIndex = this.findHeldWeaponInventoryItem()?.tileIndex ?? -1;
    return tileIndex >= 0 ? tileIndex : null;
  }

  findHeldWeaponInventoryItem(): QuestionMenuItem | undefined {
    const { currentInventory } = this.view.inventory;
    return currentInventory.find(({ isCategory, text }) => !isCategory && isWieldedWeaponText(text));
  }

  private ensureFpsHeldWeaponMesh(): Mesh<PlaneGeometry, MeshBasicMaterial> {
    if (this.mesh) return this.mesh;
    const material = new MeshBasicMaterial({
      transparent: true,
      side: DoubleSide,
      // One never sees both sides at once.
      forceSinglePass: true,
      depthTest: false,
      depthWrite: false,
    });
    this.mesh = new Mesh(this.geometry, material);
    this.mesh.renderOrder = RENDER_ORDER;
    this.mesh.frustumCulled = false;
    this.view.stage.scene.add(this.mesh);
    return this.mesh;
  }

  /** Null while the picture is on its way. */
  private showTile(tileset: ShownTile['tileset'], tileIndex: number): Mesh | null {
    const mesh = this.ensureFpsHeldWeaponMesh();
    const { material } = mesh;
    const options = this.view.core.clientOptions;
    const { shownTile } = this;
    const isShown =
      shownTile?.tileset === tileset && shownTile.tileIndex === tileIndex && shownTile.options === options;
    if (isShown) return mesh;
    this.invalidateFpsHeldWeaponTexture();
    // Before it is painted: should that fail, it costs one frame.
    this.shownTile = { tileset, tileIndex, options };
    const canvas =
      tileset instanceof VultureTileset
        ? tileset.paintThing(tileIndex)
        : cutOutTile(tileset, tileIndex, tileset.backgroundRemoval).canvas;
    if (!canvas) {
      this.shownTile = null;
      return null;
    }
    const flips = this.tileFlips.resolveFpsHeldWeaponTileFlipState(tileIndex);
    const texture = createFpsHeldWeaponFlippedTexture(canvas, flips);
    material.map = texture;
    fitWeaponPlane(this.geometry, readPixels(texture.image));
    material.vertexColors = options.lightingEnabled;
    material.needsUpdate = true;
    return mesh;
  }

  invalidateFpsHeldWeaponTexture(): void {
    this.mesh?.material.map?.dispose();
    this.shownTile = null;
  }

  // --- its place

  private place(mesh: Mesh, pose: FpsHeldWeaponAnimationPose | null): void {
    const { camera } = this.view.cameras;
    const { position, quaternion } = mesh;
    const { offset } = this.motion;
    const { rotationDeg, position: restingPosition } = this.fpsHeldWeaponBasePose;
    const { x, y, z } = pose?.rotationDeg ?? rotationDeg;
    quaternion.setFromEuler(
      this.euler.set(MathUtils.degToRad(x), MathUtils.degToRad(y), MathUtils.degToRad(z)),
    );
    const depth = BASE_OFFSET.z * resolveFpsHeldWeaponFovDepthCompensationScale(camera.fov);
    position.set(BASE_OFFSET.x + offset.x, BASE_OFFSET.y + offset.y, depth);
    const scale = MathUtils.clamp(camera.aspect / NARROW_ASPECT_RATIO, SMALLEST_SCALE, 1);
    const way = pose ? this.turnAboutPivot(pose, quaternion) : restingPosition;
    position.addScaledVector(way, scale);
    mesh.scale.setScalar(scale);
    position.x *= camera.aspect / AUTHORED_ASPECT_RATIO;
    position.applyQuaternion(camera.quaternion).add(camera.position);
    quaternion.premultiply(camera.quaternion);
    mesh.visible = true;
  }

  /** How far the middle of the picture moves. */
  private turnAboutPivot(
    { pivotNormalized, translation }: FpsHeldWeaponAnimationPose,
    rotation: Quaternion,
  ): Vector3 {
    const { pivot, way } = this;
    pivot.set(pivotNormalized.x * SIZE, pivotNormalized.y * SIZE, pivotNormalized.z);
    return way.addVectors(pivot, translation).sub(pivot.applyQuaternion(rotation));
  }
}

/** For a vertical field of view in degrees. */
function resolveFpsHeldWeaponFovDepthCompensationScale(fieldOfView: number): number {
  const { strength, min, max } = DEPTH_COMPENSATION;
  const getTangent = (degrees: number) => Math.tan(MathUtils.degToRad(degrees / 2));
  const scale = MathUtils.clamp(getTangent(AUTHORED_FIELD_OF_VIEW) / getTangent(fieldOfView), min, max);
  return 1 + (scale - 1) * strength;
}
