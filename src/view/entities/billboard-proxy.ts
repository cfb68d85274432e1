import { type Camera, Mesh, MeshBasicMaterial, type PlaneGeometry, Vector3 } from 'three';
import type { EntityBillboard } from './entity-billboards';

// A sprite always turns fully to the camera. Where it should stand upright or lie flat, a mesh stands in for it.

export type BillboardProxy = Mesh<PlaneGeometry, MeshBasicMaterial>;

export function createBillboardProxy(geometry: PlaneGeometry): BillboardProxy {
  const proxy = new Mesh(geometry, new MeshBasicMaterial({ transparent: true, depthWrite: false }));
  proxy.up.set(0, 0, 1);
  return proxy;
}

/** Each frame: the sprite may flash or fade. */
export function copySpriteLook(
  proxy: BillboardProxy,
  { material, scale, renderOrder, layers }: EntityBillboard,
): void {
  proxy.material.map = material.map;
  proxy.material.color.copy(material.color);
  proxy.material.opacity = material.opacity;
  proxy.scale.copy(scale);
  proxy.renderOrder = renderOrder;
  proxy.layers.mask = layers.mask;
}

export function layFlat(proxy: BillboardProxy, { position, userData, material }: EntityBillboard): void {
  // Just above what else lies on the ground.
  proxy.position.set(position.x, position.y, userData.floorZ + 0.002);
  proxy.rotation.set(0, 0, material.rotation);
}

/** Of the eye: what is nearer lies at the hero's own feet. */
const REACH = 0.4;
/** How far ahead of him that stands. */
const STEP_AHEAD = 0.24;
const ahead = new Vector3();

/** It turns about its foot only, however far the eye looks up or down. */
export function standUpright(
  proxy: BillboardProxy,
  { position, userData }: EntityBillboard,
  camera: Camera,
): void {
  const eye = camera.position;
  proxy.position.copy(position);
  const isSomebody = userData.materialKind.startsWith('monster');
  if (!isSomebody && Math.hypot(position.x - eye.x, position.y - eye.y) < REACH) {
    camera.getWorldDirection(ahead).setZ(0).normalize();
    proxy.position.set(eye.x, eye.y, position.z).addScaledVector(ahead, STEP_AHEAD);
  }
  proxy.lookAt(eye.x, eye.y, position.z);
}
