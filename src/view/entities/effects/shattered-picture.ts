import { type Camera, DataTexture, MeshBasicMaterial, type Texture, Vector3 } from 'three';
import { PICTURE_CORNERS } from '../../scene/cell-faces';
import { sortBackToFront } from '../../scene/draw-order';
import { QuadMesh, spanCorners } from '../../scene/quad-mesh';
import type { WorldView } from '../../world-view';
import { SHADOW_RENDER_ORDER } from '../blob-shadows';
import { STANDARD_BILLBOARD_RENDER_ORDER } from '../entity-billboards';
import type { PicturePixels } from './picture-cracks';
import { layOutPieces, type PlaceOnSheet } from './piece-sheet';
import type { MonsterBillboardShardParticle } from './shard-motion';

/** In front of who stands there; once they have fallen, pieces lie under everybody's feet and shadow. */
const FLYING_RENDER_ORDER = STANDARD_BILLBOARD_RENDER_ORDER + 12;
const FALLEN_RENDER_ORDER = SHADOW_RENDER_ORDER - 1;
/** In smaller copies of a picture, pixels run into their neighbours. */
const SMOOTH_MARGIN = 8;

/** Draws all pieces of a picture at once. */
export class ShatteredPicture {
  private readonly places: readonly PlaceOnSheet[];
  private readonly texture: DataTexture;
  private readonly material: MeshBasicMaterial;
  private readonly flying: QuadMesh;
  private readonly fallen: QuadMesh;

  // The numbers of one piece on their way to its mesh.
  private readonly right = new Vector3();
  private readonly up = new Vector3();
  private readonly front = new Vector3();
  private readonly corners = new Float32Array(12);
  private readonly pictureCorners = new Float32Array(8);
  private readonly colors = new Uint8ClampedArray(16).fill(255);

  /** The pieces are sampled as the whole was. */
  constructor(
    private readonly view: Pick<WorldView, 'stage' | 'vignette'>,
    pieces: readonly PicturePixels[],
    { magFilter, minFilter, generateMipmaps, anisotropy }: Texture,
  ) {
    const { data, width, height, places } = layOutPieces(pieces, generateMipmaps ? SMOOTH_MARGIN : 1);
    this.places = places;
    this.texture = new DataTexture(data, width, height);
    Object.assign(this.texture, { magFilter, minFilter, generateMipmaps, anisotropy });
    this.texture.needsUpdate = true;
    // As drops of blood have it, or the first kill would have to wait for a shader of its own.
    this.material = new MeshBasicMaterial({
      map: this.texture,
      vertexColors: true,
      transparent: true,
      depthWrite: false,
    });
    view.vignette.patchMaterialForVignette(this.material, { lightsCorners: true });
    this.flying = this.addMesh(FLYING_RENDER_ORDER);
    this.fallen = this.addMesh(FALLEN_RENDER_ORDER);
  }

  /** Takes those that are left. */
  draw(shards: readonly MonsterBillboardShardParticle[], camera: Camera): void {
    this.flying.removeAllQuads();
    this.fallen.removeAllQuads();
    for (const shard of sortBackToFront(shards, camera, ({ pose }) => pose.position)) {
      this.drawShard(shard, camera);
    }
  }

  dispose(): void {
    for (const mesh of [this.flying, this.fallen]) {
      mesh.removeFromParent();
      mesh.empty();
    }
    this.texture.dispose();
    this.material.dispose();
  }

  private addMesh(renderOrder: number): QuadMesh {
    const mesh = new QuadMesh(this.material, ['position', 'uv', 'color']);
    mesh.renderOrder = renderOrder;
    this.view.stage.scene.add(mesh);
    return mesh;
  }

  private drawShard(shard: MonsterBillboardShardParticle, camera: Camera): void {
    const { right, up, front, corners, pictureCorners, colors } = this;
    const { position, quaternion } = shard.pose;
    front.set(0, 0, 1).applyQuaternion(quaternion);
    // A quad is seen from one side only, so the one that looks away is turned round with its picture.
    const isTurned = front.dot(right.copy(camera.position).sub(position)) < 0;
    right.set(isTurned ? -shard.size.x : shard.size.x, 0, 0).applyQuaternion(quaternion);
    up.set(0, shard.size.y, 0).applyQuaternion(quaternion);
    spanCorners(corners, position, right, up);
    const { left, top, right: end, bottom } = this.places[shard.piece];
    for (let corner = 0; corner < 4; corner += 1) {
      const isAtEnd = (PICTURE_CORNERS[2 * corner] === 1) !== isTurned;
      pictureCorners[2 * corner] = isAtEnd ? end : left;
      pictureCorners[2 * corner + 1] = PICTURE_CORNERS[2 * corner + 1] === 1 ? top : bottom;
      colors[4 * corner + 3] = 255 * shard.opacity;
    }
    const mesh = shard.groundImpactCount > 0 ? this.fallen : this.flying;
    const quad = mesh.addQuad();
    mesh.setValues(quad, 'position', corners);
    mesh.setValues(quad, 'uv', pictureCorners);
    mesh.setValues(quad, 'color', colors);
  }
}
