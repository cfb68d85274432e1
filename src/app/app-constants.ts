import { GAME_COMMANDS } from '../config/game-commands';
import { getLocaleStrings } from '../i18n/locale';

const { mobileActions } = getLocaleStrings().app;

/** The version that releases are compared with. */
export const APP_VERSION = '1.5.0';

/** The commit that the page was built from; a build may name none. */
const BUILD_COMMIT: string = import.meta.env.VITE_BUILD_COMMIT ?? '';

export const BUILD_LABEL = BUILD_COMMIT ? `v${APP_VERSION} (${BUILD_COMMIT.slice(0, 7)})` : `v${APP_VERSION}`;

/** An action of the touch sheet and of the controller's wheel. */
export interface MobileAction {
  id: string;
  label: string;
  /** Which of the view's operations runs it. */
  kind: 'quick' | 'extended';
  value: string;
}

export const MOBILE_ACTIONS: readonly MobileAction[] = [
  quick('wait'),
  extended('zap'),
  extended('cast'),
  extended('kick'),
  extended('read'),
  extended('quaff'),
  extended('eat'),
  extended('glance'),
  quick('loot'),
  quick('open'),
  extended('wield'),
  extended('wear'),
  extended('puton'),
  extended('takeoff'),
  quick('#'),
];

function quick(name: keyof typeof GAME_COMMANDS): MobileAction {
  return { ...extended(name), kind: 'quick', value: GAME_COMMANDS[name].quickAction ?? name };
}

function extended(name: keyof typeof GAME_COMMANDS): MobileAction {
  const { id, labelKey } = GAME_COMMANDS[name];
  const labels: Readonly<Record<string, string>> = mobileActions;
  return { id, label: labels[labelKey], kind: 'extended', value: name };
}

// The controller's action wheel, in percent of its box and in degrees

export const ACTION_WHEEL_WEDGE_RADIUS_PERCENT = 50;
export const ACTION_WHEEL_LABEL_RADIUS_PERCENT = 29;
export const ACTION_WHEEL_WEDGE_GAP_DEGREES = 1;

export function polarToWheelPoint(angleDegrees: number, radiusPercent: number): { x: number; y: number } {
  const angle = (angleDegrees * Math.PI) / 180;
  return { x: 50 + Math.cos(angle) * radiusPercent, y: 50 + Math.sin(angle) * radiusPercent };
}
