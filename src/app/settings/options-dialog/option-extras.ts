import type { ComponentType } from 'react';
import type { OptionRowKey } from '../client-option-schema';
import { ControllerRemapRow } from './controller-remap/controller-remap-row';
import { DarkWallColors } from './dark-wall-colors';
import { LanguageNote } from './language-note';
import type { OptionSchemaRow } from './option-state';
import { DarkWallTile, ManageTilesetsButton } from './tileset-extras';

/** What stands below the row of an option. */
export const OPTION_EXTRAS: Partial<Record<OptionRowKey, ComponentType<{ row: OptionSchemaRow }>>> = {
  locale: LanguageNote,
  controllerEnabled: ControllerRemapRow,
  tilesetPath: ManageTilesetsButton,
  darkCorridorWallTileOverrideEnabled: DarkWallTile,
  darkCorridorWallSolidColorOverrideEnabled: DarkWallColors,
};
