import { getLocaleStrings } from '../i18n/locale';

/** As the player finds them in the remap dialog. */
export const CONTROLLER_GROUP_ORDER = ['movement', 'lookAndCamera', 'actions', 'dialogs', 'system'] as const;

type ControllerActionGroup = (typeof CONTROLLER_GROUP_ORDER)[number];

/** What a gamepad can be made to do, in the order in which it is listed and read. */
const GROUP_BY_ACTION = {
  dpad_up: 'movement',
  dpad_down: 'movement',
  dpad_left: 'movement',
  dpad_right: 'movement',
  left_stick_up: 'movement',
  left_stick_down: 'movement',
  left_stick_left: 'movement',
  left_stick_right: 'movement',
  right_stick_up: 'lookAndCamera',
  right_stick_down: 'lookAndCamera',
  right_stick_left: 'lookAndCamera',
  right_stick_right: 'lookAndCamera',
  confirm: 'actions',
  search: 'actions',
  cancel_or_context: 'actions',
  action_menu: 'actions',
  run_modifier: 'actions',
  zoom_in: 'lookAndCamera',
  recenter_camera: 'lookAndCamera',
  toggle_large_minimap: 'system',
  pause_menu: 'system',
  open_inventory: 'dialogs',
  open_character: 'dialogs',
} as const satisfies Readonly<Record<string, ControllerActionGroup>>;

export type ControllerActionId = keyof typeof GROUP_BY_ACTION;

export const CONTROLLER_ACTION_IDS = Object.keys(GROUP_BY_ACTION) as readonly ControllerActionId[];

export interface ControllerActionDefinition {
  readonly id: ControllerActionId;
  readonly label: string;
  readonly description: string;
  readonly group: ControllerActionGroup;
}

const strings = getLocaleStrings().controller;

const CONTROLLER_ACTION_LIST: readonly ControllerActionDefinition[] = CONTROLLER_ACTION_IDS.map((id) => ({
  id,
  ...strings.actions[id],
  group: GROUP_BY_ACTION[id],
}));

export const CONTROLLER_GROUP_LABELS: Readonly<Record<ControllerActionGroup, string>> = strings.groups;

export const CONTROLLER_ACTIONS_BY_GROUP = Object.fromEntries(
  CONTROLLER_GROUP_ORDER.map((group) => [
    group,
    CONTROLLER_ACTION_LIST.filter((each) => each.group === group),
  ]),
) as Record<ControllerActionGroup, ControllerActionDefinition[]>;

/** A flag for each action, all false: nothing is pressed. */
export function createControllerActionFlags(): Record<ControllerActionId, boolean> {
  return createControllerActionRecord(false);
}

/** A value for each action, all 0: no stick or trigger is moved. */
export function createControllerActionValues(): Record<ControllerActionId, number> {
  return createControllerActionRecord(0);
}

function createControllerActionRecord<Value>(value: Value): Record<ControllerActionId, Value> {
  return Object.fromEntries(CONTROLLER_ACTION_IDS.map((id) => [id, value])) as Record<
    ControllerActionId,
    Value
  >;
}
