import { useEffect, useState } from 'react';
import { watchMediaQueries } from '../media-queries';

/** Whether the player's device asks for less motion. */
export function usePrefersReducedMotion(): boolean {
  const [prefersReducedMotion, setPrefersReducedMotion] = useState(false);
  useEffect(() => watchMediaQueries(['(prefers-reduced-motion: reduce)'], setPrefersReducedMotion), []);
  return prefersReducedMotion;
}
