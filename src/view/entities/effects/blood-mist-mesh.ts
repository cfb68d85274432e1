import { type Camera, type CanvasTexture, MeshBasicMaterial, Vector3 } from 'three';
import { PICTURE_CORNERS } from '../../scene/cell-faces';
import { type Quad, QuadMesh, spanCorners } from '../../scene/quad-mesh';
import type { WorldView } from '../../world-view';
import { createBloodMistTexture } from './blood-mist-texture';

const RENDER_ORDER = 930;

/** Draws all drops in the air in one draw call. */
export class BloodMistMesh {
  private readonly texture: CanvasTexture;
  private readonly mesh: QuadMesh;

  // The numbers of one drop on their way to the mesh.
  private readonly right = new Vector3();
  private readonly up = new Vector3();
  private readonly corners = new Float32Array(12);
  private readonly colors = new Uint8Array(16).fill(255);

  constructor({ core, stage, vignette }: Pick<WorldView, 'core' | 'stage' | 'vignette'>) {
    this.texture = createBloodMistTexture(core.clientOptions);
    const material = new MeshBasicMaterial({
      map: this.texture,
      // How opaque each drop is.
      vertexColors: true,
      transparent: true,
      depthWrite: false,
      toneMapped: false,
    });
    vignette.patchMaterialForVignette(material, { lightsCorners: true });
    this.mesh = new QuadMesh(material, ['position', 'uv', 'color']);
    this.mesh.renderOrder = RENDER_ORDER;
    stage.scene.add(this.mesh);
  }

  add(): Quad {
    const quad = this.mesh.addQuad();
    this.mesh.setValues(quad, 'uv', PICTURE_CORNERS);
    return quad;
  }

  /** For every frame. The drop faces the camera. */
  place(quad: Quad, middle: Vector3, width: number, height: number, opacity: number, camera: Camera): void {
    const { corners, colors } = this;
    const right = this.right.set(width, 0, 0).applyQuaternion(camera.quaternion);
    const up = this.up.set(0, height, 0).applyQuaternion(camera.quaternion);
    spanCorners(corners, middle, right, up);
    for (let corner = 0; corner < 4; corner += 1) colors[4 * corner + 3] = 255 * opacity;
    this.mesh.setValues(quad, 'position', corners);
    this.mesh.setValues(quad, 'color', colors);
  }

  remove(quad: Quad): void {
    this.mesh.removeQuad(quad);
  }

  /** The GPU's memory is free until there are drops again. */
  clear(): void {
    this.mesh.empty();
    this.texture.dispose();
  }

  dispose(): void {
    this.clear();
    this.mesh.removeFromParent();
    this.mesh.material.dispose();
  }
}
