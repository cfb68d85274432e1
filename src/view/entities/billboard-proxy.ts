import { Mesh, MeshBasicMaterial, type PlaneGeometry, type Vector3 } from 'three';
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

export function layFlat(proxy: BillboardProxy, { position, userData }: EntityBillboard): void {
  // Just above what else lies on the ground.
  proxy.position.set(position.x, position.y, userData.floorZ + 0.002);
  proxy.rotation.set(0, 0, 0);
}

/** It turns about its foot only, however far the eye looks up or down. */
export function standUpright(proxy: BillboardProxy, { position }: EntityBillboard, eye: Vector3): void {
  proxy.position.copy(position);
  proxy.lookAt(eye.x, eye.y, position.z);
}
