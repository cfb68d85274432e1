/*
 * Listens on the renderer's canvas for the loss and the return of the graphics context, and writes
 * each to the debug session log. The loss adds the tileset and the renderer's counts.
 */
import type { WorldView } from '../world-view';
import { logDebugSessionEvent } from './debug-session-log';

/** Notes when the browser takes the graphics memory away, and how much the view had in it. */
export function logGraphicsContext({ core, stage }: Pick<WorldView, 'core' | 'stage'>): void {
  const { domElement, info } = stage.renderer;
  // Aborting this signal takes both listeners off the canvas.
  const { signal } = core.domEventAbortController;
  // A function, so that the values are read when the event comes.
  const describeView = () => ({
    runtimeVersion: core.resolveRuntimeVersion(),
    antialiasing: core.clientOptions.antialiasing,
  });
  const logLoss = () => {
    const { geometries, textures } = info.memory;
    const { tilesetPath } = core.clientOptions;
    const renderMemory = { geometries, textures };
    logDebugSessionEvent('webglcontextlost', {
      ...describeView(),
      tilesetPath,
      renderMemory,
      renderCalls: info.render.calls,
    });
  };
  domElement.addEventListener('webglcontextlost', logLoss, { signal });
  domElement.addEventListener(
    'webglcontextrestored',
    () => logDebugSessionEvent('webglcontextrestored', describeView()),
    { signal },
  );
}
