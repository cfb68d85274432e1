import type { Vector3 } from 'three';
import type { WorldView } from '../../world-view';

/** Pushes what flies out of the walls around it and throws it back. Changes `position` and `velocity`. */
export function resolveCollidableParticleWallCollision(
  _view: Pick<WorldView, 'tileRenderer'>,
  _position: Vector3,
  _velocity: Vector3,
  _radius: number,
  _restitution: number,
): void {}
