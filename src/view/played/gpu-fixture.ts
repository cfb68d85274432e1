import {
  type Camera,
  type DataTexture,
  type EventDispatcher,
  type IUniform,
  type Material,
  Mesh,
  type Object3D,
  Scene,
  ShaderLib,
  ShaderMaterial,
  Sprite,
  Texture,
  Vector2,
  type WebGLRenderer,
  type WebGLRenderTarget,
} from 'three';

type GpuResource = EventDispatcher<{ dispose: object }>;
type Uniforms = Record<string, IUniform>;

/** Stands in for the renderer as far as the view uses it. It draws nothing, but knows what would be seen. */
export class FakeRenderer {
  readonly domElement = document.createElement('canvas');
  readonly capabilities = { getMaxAnisotropy: () => 16, maxTextureSize: 16384 };
  readonly info = { memory: { geometries: 3, textures: 2 }, render: { calls: 7 } };
  readonly size = new Vector2();
  /** What was drawn and is not disposed of yet: textures, materials, geometries and buffers. */
  readonly resources = new Set<GpuResource>();
  readonly uniforms = new WeakMap<Material, Uniforms>();
  /** The shaders that were made, by what they were made for. */
  readonly shaders = new Set<string>();

  /** What was copied into a texture, by the texture and the place. */
  copies = new WeakMap<Texture, Map<string, Uint8Array>>();

  // The latest frame.
  frameCount = 0;
  scene = new Scene();
  camera: Camera | null = null;
  /** What was done to the picture after it was drawn. */
  passes: ShaderMaterial[] = [];
  /** The smallest of the buffers that the picture went through. */
  resolution = new Vector2();

  private target: WebGLRenderTarget | null = null;

  constructor() {
    this.domElement.addEventListener('webglcontextlost', () => {
      this.copies = new WeakMap();
    });
  }

  compile(): void {}

  copyTextureToTexture(source: DataTexture, target: Texture, _region: null, place: Vector2): void {
    const copies = this.copies.get(target) ?? new Map();
    this.copies.set(target, copies.set(`${place.x},${place.y}`, Uint8Array.from(source.image.data ?? [])));
  }

  render(scene: Object3D, camera: Camera): void {
    scene.updateMatrixWorld();
    camera.updateMatrixWorld();
    if (scene instanceof Scene) {
      Object.assign(this, { scene, camera, passes: [], resolution: this.size.clone() });
      this.frameCount += 1;
    }
    if (this.target) this.resolution.min(new Vector2(this.target.width, this.target.height));
    scene.traverseVisible((object) => {
      if (!(object instanceof Mesh || object instanceof Sprite)) return;
      // All sprites share a geometry of the library's own.
      if (object instanceof Mesh) this.hold(object.geometry);
      for (const material of [object.material].flat() as Material[]) this.drawWith(material);
    });
  }

  private drawWith(material: Material): void {
    if (material instanceof ShaderMaterial) this.passes.push(material);
    this.shaders.add(`${material.type} ${material.customProgramCacheKey()}`);
    if (!this.resources.has(material)) this.uniforms.set(material, this.amendShader(material));
    this.hold(material);
    const uniforms = Object.values(this.uniforms.get(material) ?? {}).map(({ value }) => value);
    for (const value of [...Object.values(material), ...uniforms]) {
      if (value instanceof Texture) this.hold(value);
    }
  }

  private amendShader(material: Material): Uniforms {
    const { vertexShader, fragmentShader } = ShaderLib.basic;
    const shader = { uniforms: {}, vertexShader, fragmentShader, defines: {} };
    material.onBeforeCompile(shader as never, this as unknown as WebGLRenderer);
    return shader.uniforms;
  }

  private hold(resource: GpuResource): void {
    if (this.resources.has(resource)) return;
    this.resources.add(resource);
    const release = () => {
      this.resources.delete(resource);
      resource.removeEventListener('dispose', release);
    };
    resource.addEventListener('dispose', release);
  }

  setRenderTarget(target: WebGLRenderTarget | null): void {
    this.target = target;
    if (target) this.hold(target);
  }

  getRenderTarget(): WebGLRenderTarget | null {
    return this.target;
  }

  setSize(width: number, height: number): void {
    this.size.set(width, height);
    this.domElement.getBoundingClientRect = () => new DOMRect(0, 0, width, height);
  }

  getDrawingBufferSize(size: Vector2): Vector2 {
    return size.copy(this.size);
  }

  getPixelRatio(): number {
    return 1;
  }

  setPixelRatio(): void {}
  setClearColor(): void {}
  clear(): void {}
  dispose(): void {}
  forceContextLoss(): void {}
}
