/*
 * Lets TypeScript callers use the JavaScript plugin with checked types.
 */
import type { Plugin } from 'vite';

export function writeContentPolicy(releaseCheckAddress?: string): Plugin;
