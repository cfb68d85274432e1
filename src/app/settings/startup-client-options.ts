import { type ClientOptions, clientOptionDefaults } from '../../config/client-options';
import { normalizeClientOptions } from '../../config/client-options-normaliser';
import { COARSE_POINTER_QUERY, matchesMediaQuery } from '../../config/device';

/** Higher than for a mouse, because a thumb moves less. */
const COARSE_POINTER_FPS_LOOK_SENSITIVITY = 1.35;

/** The options of this device before anything is loaded. */
export function createStartupClientOptions(): ClientOptions {
  if (!matchesMediaQuery(COARSE_POINTER_QUERY)) return normalizeClientOptions(clientOptionDefaults);
  return normalizeClientOptions({
    ...clientOptionDefaults,
    fpsLookSensitivityX: COARSE_POINTER_FPS_LOOK_SENSITIVITY,
    fpsLookSensitivityY: COARSE_POINTER_FPS_LOOK_SENSITIVITY,
  });
}

export function mergeStoredClientOptions(stored: Record<string, unknown>): ClientOptions {
  const startup = createStartupClientOptions();
  // Off until the prompt is answered, so that a controller lying about can't steer the game.
  return { ...normalizeClientOptions({ ...startup, ...stored }), controllerEnabled: false };
}
