// @vitest-environment happy-dom
import { afterEach, describe, expect, test, vi } from 'vitest';

/**
 * What is left out describes a Linux desktop in English, with a mouse and no app shell.
 */
interface Device {
  coarse?: boolean;
  portrait?: boolean;
  userAgent?: string;
  platform?: string;
  touchPoints?: number;
  isNative?: () => boolean;
  languages?: string[];
}

/** The defaults are fixed when the page loads, so every device gets modules of its own. */
async function loadDefaultsOn(device: Device) {
  const { coarse = false, portrait = false } = device;
  // A query matches when each of the two words it contains holds for the device, so one that asks
  // for both needs both.
  vi.stubGlobal('matchMedia', (query: string) => ({
    matches: (!query.includes('coarse') || coarse) && (!query.includes('portrait') || portrait),
  }));
  vi.stubGlobal('navigator', {
    userAgent: device.userAgent ?? 'Mozilla/5.0 (X11; Linux x86_64)',
    platform: device.platform ?? 'Linux x86_64',
    maxTouchPoints: device.touchPoints ?? 0,
    languages: device.languages ?? ['en'],
  });
  if (device.isNative) vi.stubGlobal('vrlPhoneBridge', { isNativePlatform: device.isNative });
  // The stubs must be in place by now, and the reset must precede the import; otherwise the cached
  // module would return the defaults of an earlier device.
  vi.resetModules();
  return (await import('./client-options')).clientOptionDefaults;
}

afterEach(() => {
  vi.unstubAllGlobals();
  localStorage.clear();
});

// The wide view of 95 needs a coarse pointer and an upright screen together. The sensitivity of
// 1.5 needs the coarse pointer alone.
test.each([
  ['a desktop', {}, 62, 1],
  ['a desktop with a tall window', { portrait: true }, 62, 1],
  ['a phone held upright', { coarse: true, portrait: true }, 95, 1.5],
  ['a phone held sideways', { coarse: true }, 62, 1.5],
])('the view of %s', async (_device, device, fieldOfView, sensitivity) => {
  const defaults = await loadDefaultsOn(device);
  expect([defaults.fpsFov, defaults.fpsLookSensitivityX, defaults.fpsLookSensitivityY]).toEqual([
    fieldOfView,
    sensitivity,
    sensitivity,
  ]);
});

describe('blood is drawn', () => {
  // Any one sign of a phone or tablet is enough. The platform 'MacIntel' decides nothing by
  // itself: five touch points make it a tablet, none leave it a Mac.
  test.each<[string, Device, string]>([
    ['finely on a desktop', {}, 'medium'],
    ['finely on a Mac', { platform: 'MacIntel', touchPoints: 0 }, 'medium'],
    ['finely where the shell says it is the web', { isNative: () => false }, 'medium'],
    ['coarsely under a finger', { coarse: true }, 'veryLow'],
    ['coarsely on a phone with a mouse', { userAgent: 'Mozilla/5.0 (iPhone; CPU OS 17)' }, 'veryLow'],
    ['coarsely on a tablet that calls itself a Mac', { platform: 'MacIntel', touchPoints: 5 }, 'veryLow'],
    ['coarsely in the phone app', { isNative: () => true }, 'veryLow'],
    [
      'finely where the shell fails',
      {
        // An error from the bridge must not escape, since it would make the import itself fail;
        // the device then counts as a desktop.
        isNative: () => {
          throw new Error('bridge');
        },
      },
      'medium',
    ],
  ])('%s', async (_rule, device, detail) => {
    expect((await loadDefaultsOn(device)).bloodDetail).toBe(detail);
  });
});

test("the default language is the browser's, not the stored choice", async () => {
  // Stored before the modules load, because a later write could not influence the defaults anyway.
  // The region is dropped: 'fi-FI' gives 'fi'.
  localStorage.setItem('vrl-locale', 'ja');
  expect((await loadDefaultsOn({ languages: ['fi-FI'] })).locale).toBe('fi');
});
