import type { ClientOptions } from '../../../config/client-options';
import { isVultureTilesActive } from '../../../config/tilesets';
import { getLocaleStrings } from '../../../i18n/locale';
import type { ClientOptionSchemaRow, OptionRowKey } from '../client-option-schema';

export type OptionSchemaRow = Extract<ClientOptionSchemaRow, { description: string }>;

const WALL_OVERRIDES: readonly OptionRowKey[] = [
  'darkCorridorWallTileOverrideEnabled',
  'darkCorridorWallSolidColorOverrideEnabled',
];

interface OptionState {
  /** It has no effect, so it can't be changed. */
  isInactive: boolean;
  /** Nor has what stands below it: it is inactive, or an override of the walls that is switched off. */
  isDimmed: boolean;
  /** Where to make it active; empty where that goes without saying. */
  hint: string;
}

/** How the row of an option stands while the working copy says this. */
export function getOptionState(row: OptionSchemaRow, options: ClientOptions): OptionState {
  const isInactive = row.inactive?.(options) ?? false;
  const isDimmed = isInactive || (WALL_OVERRIDES.includes(row.key) && !options[row.key]);
  return { isInactive, isDimmed, hint: isInactive ? getHint(row, options) : '' };
}

function getHint({ key, inactive }: OptionSchemaRow, options: ClientOptions): string {
  const { clientOptions, dialogs } = getLocaleStrings().app;
  const { hints } = dialogs.clientOptions;
  const enableFirst = (option: OptionRowKey) => hints.enableFirst(clientOptions.config[option].label);
  const isForOtherModes = !inactive?.({ ...options, tilesetMode: 'ascii' });
  if (options.tilesetMode === 'terminal' && isForOtherModes) return hints.notInTerminal;
  switch (key) {
    case 'darkCorridorWalls367':
      return hints.darkWallsAlwaysEnabled;
    case 'overrideNh5DarkCorridorWallTiles':
      return hints.darkWallsDisabledByVulture;
    case 'darkCorridorWallTileOverrideEnabled':
    case 'darkCorridorWallSolidColorOverrideEnabled':
      return isVultureTilesActive(options) ? hints.darkWallsDisabledByVulture : hints.enableDarkWallsFirst;
    case 'invertLookYAxis':
    case 'fpsWasdKeyboardMovementEnabled':
    case 'fpsLookSensitivityX':
    case 'fpsLookSensitivityY':
    case 'fpsFov':
      return hints.enableFpsFirst;
    case 'controllerFpsMoveRepeatMs':
      return options.fpsMode ? enableFirst('controllerEnabled') : hints.enableFpsFirst;
    case 'manualMobileBottomSafeZoneVerticalPx':
    case 'manualMobileBottomSafeZoneHorizontalPx':
    case 'manualMobileRightSafeZoneHorizontalPx':
      return enableFirst('manualMobileBottomSafeZoneEnabled');
    case 'bloodDetail':
    case 'bloodColorLightHex':
    case 'bloodColorDarkHex':
      return enableFirst('bloodGround');
    case 'bloodStrength':
    case 'bloodMistColorHex':
      return enableFirst('bloodMist');
    default:
      return '';
  }
}
