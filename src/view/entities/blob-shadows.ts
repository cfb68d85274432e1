import { type Camera, CanvasTexture, LinearFilter, MeshBasicMaterial, Vector3 } from 'three';
import { createDrawingContext } from '../../tilesets/drawing-context';
import { PICTURE_CORNERS } from '../scene/cell-faces';
import { type Quad, QuadMesh } from '../scene/quad-mesh';
import type { WorldView } from '../world-view';

export const SHADOW_RENDER_ORDER = 905;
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

interface BlobShadow {
  cast: ShadowCast;
  quad: Quad;
}

/** The soft dark patches that anchor sprites to the ground. */
export class BlobShadows {
  /** By the key of the sprite. */
  readonly entityBlobShadows = new Map<string, BlobShadow>();
  /** Made with the first shadow. */
  private mesh: QuadMesh | null = null;
  private texture: CanvasTexture | null = null;
  private readonly cameraUp = new Vector3();
  private readonly corners = new Float32Array(12);

  constructor(private readonly view: Pick<WorldView, 'stage' | 'vignette'>) {}

  ensureEntityBlobShadow(key: string, cast: ShadowCast): void {
    this.mesh ??= this.createMesh();
    let shadow = this.entityBlobShadows.get(key);
    if (!shadow) {
      shadow = { cast, quad: this.mesh.addQuad() };
      this.mesh.setValues(shadow.quad, 'uv', PICTURE_CORNERS);
      this.entityBlobShadows.set(key, shadow);
    }
    shadow.cast = cast;
    this.place(shadow, cast.x, cast.y);
  }

  /**
   * For every frame. A sprite turns to the camera, so the more it is seen from above, the further its feet come out
   * towards the camera. There the shadow belongs.
   */
  followSpriteFeet(camera: Camera): void {
    const eye = camera.position;
    const cameraUp = this.cameraUp.set(0, 1, 0).applyQuaternion(camera.quaternion);
    for (const shadow of this.entityBlobShadows.values()) {
      const { x, y, footDrop, floorZ, isUpright } = shadow.cast;
      const up = isUpright ? WORLD_UP : cameraUp;
      const footX = x - up.x * footDrop;
      const footY = y - up.y * footDrop;
      const footZ = floorZ + (1 - up.z) * footDrop;
      // The point of the ground that the camera sees just behind the feet.
      const reach = (eye.z - floorZ) / (eye.z - footZ);
      this.place(shadow, eye.x + (footX - eye.x) * reach, eye.y + (footY - eye.y) * reach);
    }
  }

  rekeyEntityBlobShadow(key: string, newKey: string): void {
    const shadow = this.entityBlobShadows.get(key);
    if (!shadow) return;
    this.entityBlobShadows.delete(key);
    this.entityBlobShadows.set(newKey, shadow);
  }

  /** The next frame draws it there. */
  moveEntityBlobShadow(key: string, x: number, y: number): void {
    const shadow = this.entityBlobShadows.get(key);
    if (shadow) Object.assign(shadow.cast, { x, y });
  }

  removeEntityBlobShadow(key: string): void {
    const shadow = this.entityBlobShadows.get(key);
    if (!shadow) return;
    this.mesh?.removeQuad(shadow.quad);
    this.entityBlobShadows.delete(key);
  }

  /** The GPU's memory is free until there is a shadow again. */
  clear(): void {
    this.entityBlobShadows.clear();
    this.mesh?.empty();
    this.texture?.dispose();
  }

  private place({ cast: { width, floorZ }, quad }: BlobShadow, x: number, y: number): void {
    const { corners } = this;
    for (let corner = 0; corner < 4; corner += 1) {
      corners[3 * corner] = x + (PICTURE_CORNERS[2 * corner] - 0.5) * width;
      corners[3 * corner + 1] = y + (PICTURE_CORNERS[2 * corner + 1] - 0.5) * DEPTH_OF_WIDTH * width;
      corners[3 * corner + 2] = floorZ;
    }
    this.mesh?.setValues(quad, 'position', corners);
  }

  private createMesh(): QuadMesh {
    this.texture = createShadowTexture();
    const material = new MeshBasicMaterial({
      map: this.texture,
      transparent: true,
      opacity: 0.9,
      depthWrite: false,
    });
    this.view.vignette.patchMaterialForVignette(material, { lightsCorners: true });
    const mesh = new QuadMesh(material, ['position', 'uv']);
    mesh.renderOrder = SHADOW_RENDER_ORDER;
    this.view.stage.scene.add(mesh);
    return mesh;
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
