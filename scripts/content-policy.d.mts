import type { Plugin } from 'vite';

export function getContentPolicyHeaders(releaseCheckAddress?: string): Record<string, string>;
export function writeContentPolicy(releaseCheckAddress?: string): Plugin;
