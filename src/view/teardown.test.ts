import { expect, test } from 'vitest';
import { createRecordingView } from './recording-view-fixture';
import { disposeWorldView } from './teardown';

test('a view closes its dialogs while the game can be answered, and its canvas last, once', () => {
  const { view, core, calls } = createRecordingView();
  const { signal } = core.domEventAbortController;
  let wasDisposedFirst = false;
  signal.addEventListener('abort', () => {
    wasDisposedFirst = core.disposed;
  });
  disposeWorldView(view);
  expect(wasDisposedFirst, 'no listener acts on a view that is going').toBe(true);
  const order = [
    'frameClock.stop',
    'infoWindow.hideInfoMenuDialog',
    'tileRenderer.clearLevel',
    'connection.dispose',
    'pipeline.disposeAntialiasingPipeline',
    'stage.dispose',
  ];
  expect(calls.filter((call) => order.includes(call))).toEqual(order);
  expect(calls.at(-1)).toBe('stage.dispose');

  const { length } = calls;
  disposeWorldView(view);
  expect(calls).toHaveLength(length);
});
