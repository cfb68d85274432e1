import {
  type BufferGeometry,
  Color,
  type DataArrayTexture,
  type Intersection,
  Light,
  Material,
  Mesh,
  type MeshBasicMaterial,
  type Object3D,
  type PerspectiveCamera,
  PointLight,
  Raycaster,
  Sprite,
  Vector3,
} from 'three';
import { MAP_HEIGHT, MAP_WIDTH } from '../map/map-size';
import { QuadMesh } from '../scene/quad-mesh';
import { WORLD_TILE_SIZE } from '../scene/world-units';
import { describeCanvas, findCopiedCanvas } from './canvas-fixture';
import type { FakeRenderer } from './gpu-fixture';

// The one place that knows which objects the world is made of. Places are in cells.

/** The ground or block of a cell, seen from above. */
export interface CellLook {
  /** See `describeCanvas`. */
  picture: string;
  /** "#rrggbb"; white leaves the picture as it is. */
  tint: string;
  /** Below 1 while the cell appears. */
  opacity: number;
  isBlock: boolean;
}

type Drawn = (Mesh | Sprite) & { material: Material | Material[] };

function findDrawn({ scene }: FakeRenderer): Drawn[] {
  const drawn: Drawn[] = [];
  scene.traverseVisible((object) => {
    const isOnLayer = object.layers.mask !== 0;
    if (isOnLayer && (object instanceof Mesh || object instanceof Sprite)) drawn.push(object);
  });
  return drawn;
}

/** Textures, geometries and buffers. Materials hold no memory to speak of. */
export function listGpuMemory({ resources }: FakeRenderer): string[] {
  const holders = [...resources].filter((resource) => !(resource instanceof Material));
  return holders.map((resource) => resource.constructor.name).sort();
}

/** However few draw calls they take. */
export function countDrawn(renderer: FakeRenderer): number {
  const counts = findDrawn(renderer).map((object) => (object instanceof QuadMesh ? object.quadCount : 1));
  return counts.reduce((sum, count) => sum + count, 0);
}

/** What stands or lies on the map is drawn after it. */
function isOnTopOfMap({ renderOrder }: Object3D): boolean {
  return renderOrder > 0;
}

export function findCell(renderer: FakeRenderer, x: number, y: number): CellLook | null {
  const hit = findSurface(renderer, x, y);
  return hit && { ...describeFace(renderer, hit), isBlock: hit.point.z > 0.1 };
}

/** Of the ground or block above the floor, in heights of a wall. */
export function findHeight(renderer: FakeRenderer, x: number, y: number): number | null {
  return findSurface(renderer, x, y)?.point.z ?? null;
}

/** What one sees who looks down on the cell. */
function findSurface(renderer: FakeRenderer, x: number, y: number): Intersection | null {
  // Not quite the middle, where a seam is.
  const above = new Vector3((x + 0.01) * WORLD_TILE_SIZE, -(y + 0.02) * WORLD_TILE_SIZE, 100);
  const map = findDrawn(renderer).filter((object) => !isOnTopOfMap(object));
  // Also what lies beside the picture or behind walls.
  for (const mesh of map) if (mesh instanceof QuadMesh) mesh.select(() => true);
  const [hit] = new Raycaster(above, new Vector3(0, 0, -1)).intersectObjects(map, false);
  return hit ?? null;
}

/** Of a quad that has the number of its picture at its corners. */
function findCanvas(
  { uniforms }: FakeRenderer,
  object: Drawn,
  corner: number,
): HTMLCanvasElement | undefined {
  const { geometry, material } = object as Mesh<BufferGeometry, Material>;
  const pictures: DataArrayTexture = uniforms.get(material)?.pictures.value;
  const { data, width, height } = pictures.image;
  const { pictureLayer } = geometry.attributes;
  return data ? findCopiedCanvas(data, 4 * width * height * pictureLayer.getX(corner)) : undefined;
}

/** Faces have their colour, their opacity and the number of their picture at their corners. */
function describeFace(renderer: FakeRenderer, { object, face, uv }: Intersection): Omit<CellLook, 'isBlock'> {
  const { color } = (object as Mesh).geometry.attributes;
  const corner = face?.a ?? 0;
  const canvas = findCanvas(renderer, object as Drawn, corner);
  const tint = new Color(color.getX(corner), color.getY(corner), color.getZ(corner));
  return {
    // Textures count from below.
    picture: canvas ? describeCanvas(canvas, uv?.x, uv && 1 - uv.y) : '',
    tint: `#${tint.getHexString()}`,
    opacity: color.getW(corner),
  };
}

/** What stands or lies on the map. */
interface Thing {
  place: Vector3;
  /** Its picture, or else its colour. */
  look: string;
  /** Changes as it moves, turns or fades. */
  stance: ArrayLike<number>;
}

/** Things that look alike may be drawn as the quads of one mesh. */
function listThings(renderer: FakeRenderer, object: Drawn): Thing[] {
  const [material] = [object.material].flat();
  const { picture, tint } = describeMaterial(material);
  const look = picture || tint;
  if (!(object instanceof QuadMesh)) {
    const stance = [...object.matrixWorld.elements, material.opacity];
    return [{ place: object.getWorldPosition(new Vector3()), look, stance }];
  }
  const { position, color, pictureLayer } = object.geometry.attributes;
  return Array.from({ length: object.quadCount }, (_, quad) => {
    const corners = position.array.slice(12 * quad, 12 * (quad + 1));
    const place = new Vector3().fromArray(corners).add(new Vector3().fromArray(corners, 6)).divideScalar(2);
    const stance = [...corners, color?.getW(4 * quad) ?? material.opacity];
    const canvas = pictureLayer && findCanvas(renderer, object, 4 * quad);
    return { place, look: (canvas && describeCanvas(canvas)) || look, stance };
  });
}

function findThingsOnCell(renderer: FakeRenderer, x: number, y: number): Thing[] {
  const objects = findDrawn(renderer).filter((object) => isOnTopOfMap(object) && !isBlood(renderer, object));
  objects.sort((one, other) => other.renderOrder - one.renderOrder);
  const things = objects.flatMap((object) => listThings(renderer, object).reverse());
  return things.filter((thing) => {
    const place = findCellOf(thing.place);
    return Math.abs(place.x - x) < 0.5 && Math.abs(place.y - y) < 0.5;
  });
}

/** What stands or lies on a cell, the uppermost first, by its picture or else its colour: creatures, shadows, markers. */
export function findThings(renderer: FakeRenderer, x: number, y: number): string[] {
  return findThingsOnCell(renderer, x, y).map(({ look }) => look);
}

/** Its picture alone is changed piece by piece. */
function isBlood({ copies }: FakeRenderer, { material }: Drawn): boolean {
  const { map } = material as MeshBasicMaterial;
  return map !== null && copies.has(map);
}

/** The blood on the floor of a cell: the colour where it is thickest, as "#rrggbb", and how many pixels it takes. */
export function findBlood(
  renderer: FakeRenderer,
  x: number,
  y: number,
): { color: string; pixels: number } | null {
  const drawn = findDrawn(renderer).find((object) => isBlood(renderer, object));
  const texture = (drawn?.material as MeshBasicMaterial | undefined)?.map;
  if (!texture) return null;
  const size = texture.width / MAP_WIDTH;
  const square = renderer.copies.get(texture)?.get(`${x * size},${(MAP_HEIGHT - 1 - y) * size}`) ?? [];
  const pixels = Array.from({ length: square.length / 4 }, (_, pixel) =>
    square.slice(4 * pixel, 4 * pixel + 4),
  );
  const bloody = pixels.filter(([, , , alpha]) => alpha > 0);
  if (bloody.length === 0) return null;
  const [red, green, blue] = bloody.reduce((thickest, pixel) => (pixel[3] > thickest[3] ? pixel : thickest));
  const color = new Color(red / 255, green / 255, blue / 255);
  return { color: `#${color.getHexString()}`, pixels: bloody.length };
}

/** Another text as soon as something on the cell moves, turns or fades. */
export function describeMotion(renderer: FakeRenderer, x: number, y: number): string {
  return findThingsOnCell(renderer, x, y)
    .map(({ stance }) => Array.from(stance))
    .join();
}

function describeMaterial(material: Material): Pick<CellLook, 'picture' | 'tint'> {
  const { map, color } = material as MeshBasicMaterial;
  const picture = map ? describeCanvas(map.image as HTMLCanvasElement) : '';
  return { picture, tint: `#${color.getHexString()}` };
}

export interface CameraLook {
  x: number;
  y: number;
  height: number;
  /** Where the middle of the picture meets the ground; null when it shows the horizon. */
  target: { x: number; y: number } | null;
  fieldOfView: number;
  aspect: number;
}

export function describeCamera({ camera }: FakeRenderer): CameraLook {
  const { position, fov, aspect } = camera as PerspectiveCamera;
  const direction = (camera as PerspectiveCamera).getWorldDirection(new Vector3());
  const ground = position.clone().addScaledVector(direction, -position.z / direction.z);
  return {
    ...findCellOf(position),
    height: round(position.z / WORLD_TILE_SIZE),
    target: direction.z < -0.01 ? findCellOf(ground) : null,
    fieldOfView: fov,
    aspect: round(aspect),
  };
}

export interface LightLook {
  /** Around it the world is bright. */
  x: number;
  y: number;
  /** Far from there; 0 where all is equally bright. */
  darkness: number;
  /** Of all lamps together. */
  strength: number;
  /** Of the one that the player carries in first person. */
  lamp: { x: number; y: number } | null;
  bloodStrength: number;
}

export function describeLight(renderer: FakeRenderer): LightLook {
  const materials = findDrawn(renderer)
    .filter((object) => !isOnTopOfMap(object))
    .flatMap(({ material }) => material);
  const uniforms = materials.map((material) => renderer.uniforms.get(material) ?? {});
  const { uLightingCenter, uMaxDarkAlpha, uBloodGroundStrength } = uniforms[0];
  if (uniforms.some((each) => each.uLightingCenter !== uLightingCenter)) throw new Error('Uneven light');
  const lights: Light[] = [];
  renderer.scene.traverseVisible((object) => {
    if (object instanceof Light) lights.push(object);
  });
  const lamp = lights.find((light) => light instanceof PointLight);
  return {
    ...findCellOf(uLightingCenter.value),
    darkness: uMaxDarkAlpha.value,
    strength: round(lights.reduce((sum, { intensity }) => sum + intensity, 0)),
    lamp: lamp ? findCellOf(lamp.position) : null,
    bloodStrength: uBloodGroundStrength.value,
  };
}

/** What is done to the picture as a whole. */
export interface PictureLook {
  width: number;
  height: number;
  isSmoothedAfterwards: boolean;
  /** Null as long as the colours stay as they are. */
  tones: { brightness: number; contrast: number; gamma: number } | null;
}

export function describePicture({ passes, resolution }: FakeRenderer): PictureLook {
  const tones = passes.find(({ uniforms }) => 'gamma' in uniforms)?.uniforms;
  return {
    width: resolution.x,
    height: resolution.y,
    isSmoothedAfterwards: passes.some(({ uniforms }) => 'resolution' in uniforms),
    tones: tones
      ? { brightness: tones.brightness.value, contrast: tones.contrast.value, gamma: tones.gamma.value }
      : null,
  };
}

function findCellOf(place: Vector3): { x: number; y: number } {
  return { x: round(place.x / WORLD_TILE_SIZE), y: round(-place.y / WORLD_TILE_SIZE) };
}

function round(value: number): number {
  return Math.round(value * 100) / 100 + 0;
}
