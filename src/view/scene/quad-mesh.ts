import { BufferAttribute, BufferGeometry, type Material, Mesh, Sphere, Vector3 } from 'three';
import { PICTURE_CORNERS } from './cell-faces';

const CORNERS = 4;
const INDICES = [0, 1, 2, 0, 2, 3];
const FIRST_CAPACITY = 64;
/** Between two changes that are sent to the GPU together, in numbers. */
const LARGEST_GAP = 2048;

/** What a corner may have, and how many numbers that takes. */
const ATTRIBUTE_SIZES = {
  position: 3,
  normal: 3,
  uv: 2,
  pictureLayer: 1,
  color: 4,
  litPlace: 4,
  box: 4,
} as const;
type QuadAttribute = keyof typeof ATTRIBUTE_SIZES;

/** One of a mesh's quads. Its place changes as others are removed. */
export interface Quad {
  index: number;
  /** The cell on which it is, where that matters. */
  x: number;
  y: number;
}

/** A batch: any number of quads that are drawn at once, as each draw call costs more than hundreds of them. */
export class QuadMesh extends Mesh<BufferGeometry, Material> {
  private readonly quads: Quad[] = [];
  private capacity = 0;
  /** Some were added or removed since `select` was last called. */
  hasOtherQuads = false;

  constructor(
    material: Material,
    private readonly attributeNames: readonly QuadAttribute[],
  ) {
    super(new BufferGeometry(), material);
    this.matrixAutoUpdate = false;
    this.visible = false;
    // Who wants only a part of it to be drawn selects that.
    this.geometry.boundingSphere = new Sphere(new Vector3(), Number.POSITIVE_INFINITY);
  }

  get quadCount(): number {
    return this.quads.length;
  }

  /** All its values have to be set next. */
  addQuad(x = 0, y = 0): Quad {
    const quad = { index: this.quads.length, x, y };
    if (quad.index === this.capacity) this.grow();
    this.quads.push(quad);
    this.countQuads();
    return quad;
  }

  /** Takes the numbers of all four corners, counter-clockwise for who sees the quad. Colours go from 0 to 255. */
  setValues({ index }: Quad, name: QuadAttribute, values: ArrayLike<number>): void {
    const attribute = this.geometry.getAttribute(name) as BufferAttribute;
    const { array } = attribute;
    const start = index * values.length;
    let end = start + values.length;
    while (end > start && array[end - 1] === values[end - 1 - start]) end -= 1;
    if (end === start) return;
    array.set(values, start);
    markChanged(attribute, start, values.length);
  }

  removeQuad(quad: Quad): void {
    const last = this.quads.pop();
    if (last && last !== quad) {
      for (const name of this.attributeNames) this.moveValues(name, last.index, quad.index);
      last.index = quad.index;
      this.quads[last.index] = last;
    }
    this.countQuads();
  }

  removeAllQuads(): void {
    this.quads.length = 0;
    this.countQuads();
  }

  /** Frees the GPU's memory until there are quads again. */
  empty(): void {
    this.removeAllQuads();
    this.geometry.dispose();
  }

  /** Leaves out the other quads. It has to be done again whenever some were added or removed. */
  select(isShown: (quad: Quad) => boolean): void {
    const { index } = this.geometry;
    this.hasOtherQuads = false;
    if (!index) return;
    let count = 0;
    for (const quad of this.quads) {
      if (!isShown(quad)) continue;
      for (const corner of INDICES) {
        index.array[count] = CORNERS * quad.index + corner;
        count += 1;
      }
    }
    index.clearUpdateRanges();
    index.addUpdateRange(0, count);
    index.needsUpdate = true;
    this.geometry.setDrawRange(0, count);
  }

  private countQuads(): void {
    this.hasOtherQuads = true;
    this.visible = this.quads.length > 0;
    this.geometry.setDrawRange(0, this.quads.length * INDICES.length);
  }

  private moveValues(name: QuadAttribute, from: number, to: number): void {
    const attribute = this.geometry.getAttribute(name) as BufferAttribute;
    const length = CORNERS * ATTRIBUTE_SIZES[name];
    attribute.array.copyWithin(to * length, from * length, (from + 1) * length);
    markChanged(attribute, to * length, length);
  }

  private grow(): void {
    const { geometry } = this;
    // The GPU's buffers can't grow.
    geometry.dispose();
    this.capacity = Math.max(FIRST_CAPACITY, 2 * this.capacity);
    for (const name of this.attributeNames) {
      const size = ATTRIBUTE_SIZES[name];
      const length = this.capacity * CORNERS * size;
      const array = name === 'color' ? new Uint8Array(length) : new Float32Array(length);
      const known = geometry.attributes[name] as BufferAttribute | undefined;
      if (known) array.set(known.array);
      geometry.setAttribute(name, new BufferAttribute(array, size, name === 'color'));
    }
    const indices = Uint32Array.from(
      { length: this.capacity * INDICES.length },
      (_, index) => INDICES[index % INDICES.length] + CORNERS * Math.floor(index / INDICES.length),
    );
    geometry.setIndex(new BufferAttribute(indices, 1));
  }
}

/** The corners of a picture about its middle; `right` and `up` are as long as its sides. */
export function spanCorners(corners: Float32Array, middle: Vector3, right: Vector3, up: Vector3): void {
  for (let corner = 0; corner < CORNERS; corner += 1) {
    const across = PICTURE_CORNERS[2 * corner] - 0.5;
    const upwards = PICTURE_CORNERS[2 * corner + 1] - 0.5;
    corners[3 * corner] = middle.x + across * right.x + upwards * up.x;
    corners[3 * corner + 1] = middle.y + across * right.y + upwards * up.y;
    corners[3 * corner + 2] = middle.z + across * right.z + upwards * up.z;
  }
}

/** Only what has changed is sent to the GPU, and what lies close together at once, as each part takes its time. */
function markChanged(attribute: BufferAttribute, start: number, count: number): void {
  const end = start + count;
  const near = attribute.updateRanges.find(
    (range) => start <= range.start + range.count + LARGEST_GAP && end >= range.start - LARGEST_GAP,
  );
  if (near) {
    const nearEnd = near.start + near.count;
    near.start = Math.min(near.start, start);
    near.count = Math.max(nearEnd, end) - near.start;
  } else {
    attribute.addUpdateRange(start, count);
  }
  attribute.needsUpdate = true;
}
