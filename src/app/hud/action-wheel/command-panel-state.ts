/** The lists of commands that lie over the map, and the message log of touch screens. At most one is open. */
export interface CommandPanels {
  actionWheelOpen: boolean;
  actionWheelMode: CommandListMode;
  /** The wedge that is highlighted. */
  actionWheelChosenIndex: number;
  mobileActionSheetOpen: boolean;
  mobileActionSheetMode: CommandListMode;
  /** The commands of debug mode. */
  wizardCommandSheetOpen: boolean;
  mobileMessageLogOpen: boolean;
}

/** The most used actions, or all commands by their names. */
type CommandListMode = 'quick' | 'extended';

export const CLOSED_COMMAND_PANELS: Readonly<CommandPanels> = {
  actionWheelOpen: false,
  actionWheelMode: 'quick',
  actionWheelChosenIndex: 0,
  mobileActionSheetOpen: false,
  mobileActionSheetMode: 'quick',
  wizardCommandSheetOpen: false,
  mobileMessageLogOpen: false,
};
