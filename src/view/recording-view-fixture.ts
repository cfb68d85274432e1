/*
 * Puts together a view from a usual core and vignette patch, with recorders for whatever else is
 * asked of it; the recorders, the core's interface adapter among them, write into one shared list,
 * so the order of calls across collaborators shows as well.
 */
import type { ClientOptions } from '../config/client-options';
import type { RuntimeVersion } from '../config/runtime-version';
import type { UiAdapter } from './interface/game-ui-state';
import { VignettePatch } from './scene/vignette-patch';
import { ViewCore } from './view-core';
import type { WorldView } from './world-view';

/** A view whose collaborators write down which of their operations are called, such as "pipeline.render". */
export function createRecordingView(
  options: Partial<ClientOptions> = {},
  runtimeVersion: RuntimeVersion = '3.6.7',
) {
  const calls: string[] = [];
  const record = (name: string) =>
    new Proxy(
      {},
      {
        get: (_, operation) => () => {
          calls.push(`${name}.${String(operation)}`);
        },
      },
    );
  const core = new ViewCore({
    uiAdapter: record('uiAdapter') as UiAdapter,
    clientOptions: options,
    characterCreationConfig: { mode: 'create', playMode: 'normal', runtimeVersion },
  });
  const vignette = new VignettePatch();
  const view = new Proxy({ core, vignette } as Record<string, unknown>, {
    get: (target, name: string) => {
      // Made at the first read and then kept, so a collaborator stays the same object.
      target[name] ??= record(name);
      return target[name];
    },
  }) as unknown as WorldView;
  return { view, core, vignette, calls };
}
