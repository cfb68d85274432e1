/*
 * Declares for TypeScript callers the preview plugin that is written in plain JavaScript.
 */
import type { Plugin } from 'vite';

export function serveSite(releaseCheckAddress?: string): Plugin;
