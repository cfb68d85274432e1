import {
  type Camera,
  CanvasTexture,
  LinearFilter,
  Mesh,
  MeshBasicMaterial,
  PlaneGeometry,
  Vector3,
} from 'three';
import { createDrawingContext } from '../../tilesets/drawing-context';
import type { WorldView } from '../world-view';

const SHADOW_RENDER_ORDER = 905;
const TEXTURE_SIZE = 128;
/** The shadow's depth as a share of its width: a round shadow looks flatter from the side. */
const DEPTH_OF_WIDTH = 0.82;
const WORLD_UP = new Vector3(0, 0, 1);

interface ShadowCast {
  /** The middle of the sprite, in the world. */
  x: number;
  y: number;
  /** Of the surface under it. */
  floorZ: number;
  width: number;
  /** From the middle of the sprite down to its feet, upright. */
  footDrop: number;
  /** The sprite doesn't lean with the camera. */
  isUpright: boolean;
}

type BlobShadow = Mesh & { userData: ShadowCast };

/** The soft dark patches that anchor sprites to the ground. */
export class BlobShadows {
  /** By the key of the sprite. */
  readonly entityBlobShadows = new Map<string, BlobShadow>();
  /** All shadows share it. */
  private readonly geometry = new PlaneGeometry(1, 1);
  private material: MeshBasicMaterial | null = null;
  private readonly cameraUp = new Vector3();

  constructor(private readonly view: Pick<WorldView, 'stage' | 'vignette'>) {}

  ensureEntityBlobShadow(key: string, cast: ShadowCast): void {
    let shadow = this.entityBlobShadows.get(key);
    if (!shadow) {
      this.material ??= this.createMaterial();
      shadow = new Mesh(this.geometry, this.material) as unknown as BlobShadow;
      shadow.renderOrder = SHADOW_RENDER_ORDER;
      this.entityBlobShadows.set(key, shadow);
      this.view.stage.scene.add(shadow);
    }
    shadow.position.set(cast.x, cast.y, cast.floorZ);
    shadow.scale.set(cast.width, DEPTH_OF_WIDTH * cast.width, 1);
    Object.assign(shadow.userData, cast);
  }

  /**
   * For every frame. A sprite turns to the camera, so the more it is seen from above, the further its feet come out
   * towards the camera. There the shadow belongs.
   */
  followSpriteFeet(camera: Camera): void {
    const eye = camera.position;
    const cameraUp = this.cameraUp.set(0, 1, 0).applyQuaternion(camera.quaternion);
    for (const { position, userData } of this.entityBlobShadows.values()) {
      const { footDrop, floorZ, isUpright } = userData;
      const up = isUpright ? WORLD_UP : cameraUp;
      const footX = userData.x - up.x * footDrop;
      const footY = userData.y - up.y * footDrop;
      const footZ = floorZ + (1 - up.z) * footDrop;
      // The point of the ground that the camera sees just behind the feet.
      const reach = (eye.z - floorZ) / (eye.z - footZ);
      position.x = eye.x + (footX - eye.x) * reach;
      position.y = eye.y + (footY - eye.y) * reach;
    }
  }

  removeEntityBlobShadow(key: string): void {
    const shadow = this.entityBlobShadows.get(key);
    if (!shadow) return;
    this.view.stage.scene.remove(shadow);
    this.entityBlobShadows.delete(key);
  }

  /** What the shadows shared is released; the next one makes it anew. */
  clear(): void {
    for (const key of this.entityBlobShadows.keys()) this.removeEntityBlobShadow(key);
    this.geometry.dispose();
    this.material?.map?.dispose();
    this.material?.dispose();
    this.material = null;
  }

  private createMaterial(): MeshBasicMaterial {
    const material = new MeshBasicMaterial({
      map: createShadowTexture(),
      transparent: true,
      opacity: 0.9,
      depthWrite: false,
    });
    this.view.vignette.patchMaterialForVignette(material);
    return material;
  }
}

function createShadowTexture(): CanvasTexture {
  const size = TEXTURE_SIZE;
  const context = createDrawingContext('entity blob shadow texture', { width: size, height: size });
  const gradient = context.createRadialGradient(
    size / 2,
    size / 2,
    0.08 * size,
    size / 2,
    size / 2,
    0.48 * size,
  );
  gradient.addColorStop(0, 'rgba(0, 0, 0, 0.55)');
  gradient.addColorStop(0.72, 'rgba(0, 0, 0, 0.16)');
  gradient.addColorStop(1, 'rgba(0, 0, 0, 0)');
  context.fillStyle = gradient;
  context.fillRect(0, 0, size, size);
  const texture = new CanvasTexture(context.canvas);
  texture.generateMipmaps = false;
  texture.minFilter = LinearFilter;
  return texture;
}
