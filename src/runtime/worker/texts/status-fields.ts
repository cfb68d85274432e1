import type { RuntimeVersion } from '../../../config/runtime-version';
import { getRuntimeStatusFieldMap } from '../../status-field-names';
import { getGameBridge } from '../game/game-bridge';

/** These end a cycle of updates. Builds give them by either number. */
const CYCLE_MARKERS: Record<number, string> = {
  [-1]: 'BL_FLUSH',
  [-2]: 'BL_RESET',
  [-3]: 'BL_CHARACTERISTICS',
  23: 'BL_FLUSH',
  24: 'BL_RESET',
  25: 'BL_CHARACTERISTICS',
};

export function isStatusCycleMarker(fieldName: string): boolean {
  return fieldName === 'BL_FLUSH' || fieldName === 'BL_RESET' || fieldName === 'BL_CHARACTERISTICS';
}

/** What the build itself publishes comes before the tables. */
export function getStatusFieldName(version: RuntimeVersion, field: unknown): string {
  if (typeof field !== 'number') return String(field);
  const published = getGameBridge()?.constants?.STATUS_FIELD?.[field];
  const name = CYCLE_MARKERS[field] ?? published ?? getRuntimeStatusFieldMap(version)[field];
  return name === undefined ? `FIELD_${field}` : String(name);
}

/** Both ways, number to name and name to number; the names that the build has published keep their numbers. */
export function seedRuntimeStatusFieldConstants(version: RuntimeVersion): void {
  const constants = getGameBridge()?.constants;
  if (!constants) return;
  const fields = { ...constants.STATUS_FIELD };
  const seed = (field: number, name: string): void => {
    fields[field] = name;
    fields[name] ??= field;
  };
  getRuntimeStatusFieldMap(version).forEach((name, field) => {
    seed(field, name);
  });
  for (const marker of [-1, -2, -3]) seed(marker, CYCLE_MARKERS[marker]);
  constants.STATUS_FIELD = fields;
}
