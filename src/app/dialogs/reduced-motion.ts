/*
 * Starts at false and subscribes once, on mounting; what watchMediaQueries returns goes to React
 * as the cleanup that ends the watching.
 */
import { useEffect, useState } from 'react';
import { REDUCED_MOTION_QUERY } from '../../config/device';
import { watchMediaQueries } from '../media-queries';

/** Whether the player's device asks for less motion. */
export function usePrefersReducedMotion(): boolean {
  const [prefersReducedMotion, setPrefersReducedMotion] = useState(false);
  useEffect(() => watchMediaQueries([REDUCED_MOTION_QUERY], setPrefersReducedMotion), []);
  return prefersReducedMotion;
}
