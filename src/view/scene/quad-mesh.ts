import { BufferAttribute, BufferGeometry, type Material, Mesh, Sphere, Vector3 } from 'three';

const CORNERS = 4;
const INDICES = [0, 1, 2, 0, 2, 3];
const FIRST_CAPACITY = 64;

/** What a corner may have, and how many numbers that takes. */
const ATTRIBUTE_SIZES = { position: 3, normal: 3, uv: 2, pictureLayer: 1, color: 4 } as const;
type QuadAttribute = keyof typeof ATTRIBUTE_SIZES;

/** One of a mesh's quads. Its place changes as others are removed. */
export interface Quad {
  index: number;
}

/** Any number of quads that are drawn at once, as each draw call costs more than hundreds of them. */
export class QuadMesh extends Mesh<BufferGeometry, Material> {
  private readonly quads: Quad[] = [];
  private capacity = 0;

  constructor(
    material: Material,
    private readonly attributeNames: readonly QuadAttribute[],
  ) {
    super(new BufferGeometry(), material);
    this.matrixAutoUpdate = false;
    this.visible = false;
    // The map is drawn whole; to find out which part is in sight would cost more.
    this.geometry.boundingSphere = new Sphere(new Vector3(), Number.POSITIVE_INFINITY);
  }

  get quadCount(): number {
    return this.quads.length;
  }

  /** All its values have to be set next. */
  addQuad(): Quad {
    const quad = { index: this.quads.length };
    if (quad.index === this.capacity) this.grow();
    this.quads.push(quad);
    this.countQuads();
    return quad;
  }

  /** Takes the numbers of all four corners, counter-clockwise for who sees the quad. Colours go from 0 to 255. */
  setValues({ index }: Quad, name: QuadAttribute, values: ArrayLike<number>): void {
    const attribute = this.geometry.getAttribute(name) as BufferAttribute;
    const start = index * values.length;
    attribute.array.set(values, start);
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

  private countQuads(): void {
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

/** Only what has changed is sent to the GPU. */
function markChanged(attribute: BufferAttribute, start: number, count: number): void {
  const last = attribute.updateRanges.at(-1);
  if (last && start >= last.start && start <= last.start + last.count) {
    last.count = Math.max(last.count, start + count - last.start);
  } else {
    attribute.addUpdateRange(start, count);
  }
  attribute.needsUpdate = true;
}
