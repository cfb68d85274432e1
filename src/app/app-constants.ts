import { getLocaleStrings } from '../i18n/locale';

const { clientOptions, mobileActions } = getLocaleStrings().app;

/** The version that releases are compared with. */
export const APP_VERSION = '1.5.0';

/** The commit that the page was built from; a build may name none. */
const BUILD_COMMIT: string = import.meta.env.VITE_BUILD_COMMIT ?? '';

export const BUILD_LABEL = BUILD_COMMIT ? `v${APP_VERSION} (${BUILD_COMMIT.slice(0, 7)})` : `v${APP_VERSION}`;

export type ClientOptionsTabId = keyof typeof clientOptions.tabs;

export interface ClientOptionsTab {
  id: ClientOptionsTabId;
  label: string;
  description: string;
  /** The group of option rows that the tab shows. */
  groupKey: string;
}

export const CLIENT_OPTION_TABS: readonly ClientOptionsTab[] = [
  createTab('display', 'group-interface'),
  createTab('controls', 'group-controls'),
  createTab('mobile', 'group-mobile'),
  createTab('sound', 'group-sound'),
  createTab('combat', 'group-combat'),
  createTab('compatibility', 'group-compatibility'),
  createTab('updates', 'group-updates'),
];

function createTab(id: ClientOptionsTabId, groupKey: string): ClientOptionsTab {
  return { id, ...clientOptions.tabs[id], groupKey };
}

export const DEFAULT_CLIENT_OPTION_TAB: ClientOptionsTabId = 'display';

/** An action of the touch sheet and of the controller's wheel. */
export interface MobileAction {
  id: string;
  label: string;
  /** Which of the view's operations runs it. */
  kind: 'quick' | 'extended';
  value: string;
}

export const MOBILE_ACTIONS: readonly MobileAction[] = [
  { id: 'wait', label: mobileActions.wait, kind: 'quick', value: 'wait' },
  { id: 'zap', label: mobileActions.zap, kind: 'extended', value: 'zap' },
  { id: 'cast', label: mobileActions.cast, kind: 'extended', value: 'cast' },
  { id: 'kick', label: mobileActions.kick, kind: 'extended', value: 'kick' },
  { id: 'read', label: mobileActions.read, kind: 'extended', value: 'read' },
  { id: 'quaff', label: mobileActions.quaff, kind: 'extended', value: 'quaff' },
  { id: 'eat', label: mobileActions.eat, kind: 'extended', value: 'eat' },
  { id: 'glance', label: mobileActions.glance, kind: 'extended', value: 'glance' },
  { id: 'loot', label: mobileActions.loot, kind: 'quick', value: 'loot' },
  { id: 'open', label: mobileActions.open, kind: 'quick', value: 'open' },
  { id: 'wield', label: mobileActions.wield, kind: 'extended', value: 'wield' },
  { id: 'wear', label: mobileActions.wear, kind: 'extended', value: 'wear' },
  { id: 'put-on', label: mobileActions.putOn, kind: 'extended', value: 'puton' },
  { id: 'take-off', label: mobileActions.takeOff, kind: 'extended', value: 'takeoff' },
  { id: 'extended', label: mobileActions.extended, kind: 'quick', value: 'extended' },
];

// The controller's action wheel, in percent of its box and in degrees

export const ACTION_WHEEL_WEDGE_RADIUS_PERCENT = 50;
export const ACTION_WHEEL_LABEL_RADIUS_PERCENT = 29;
export const ACTION_WHEEL_WEDGE_GAP_DEGREES = 1;

export function polarToWheelPoint(angleDegrees: number, radiusPercent: number): { x: number; y: number } {
  const angle = (angleDegrees * Math.PI) / 180;
  return { x: 50 + Math.cos(angle) * radiusPercent, y: 50 + Math.sin(angle) * radiusPercent };
}
