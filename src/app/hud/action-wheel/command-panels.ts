import {
  CLOSE_CONTROLLER_ACTION_WHEEL_EVENT,
  TOGGLE_CONTROLLER_ACTION_WHEEL_EVENT,
} from '../../../config/window-events';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { appStore } from '../../app-state';
import { deriveScreenFlags } from '../../screen-flags';
import { CLOSED_COMMAND_PANELS, type CommandPanels } from './command-panel-state';
import type { MobileAction } from './mobile-actions';

type PanelFlag = Exclude<
  keyof CommandPanels,
  'actionWheelMode' | 'actionWheelChosenIndex' | 'mobileActionSheetMode'
>;

export function closeCommandPanels(): void {
  appStore.setState(CLOSED_COMMAND_PANELS);
}

/** Opening one closes the others. */
export function toggleCommandPanel(panel: PanelFlag): void {
  gameUiStore.getState().engineController?.dismissFpsCrosshairContextMenu();
  appStore.setState((state) => ({ ...CLOSED_COMMAND_PANELS, [panel]: !state[panel] }));
}

/** In whichever of them is open. */
export function showCommandList(mode: CommandPanels['actionWheelMode']): void {
  appStore.setState({ actionWheelMode: mode, mobileActionSheetMode: mode });
}

export function highlightWedge(actionWheelChosenIndex: number): void {
  appStore.setState({ actionWheelChosenIndex });
}

/** Closes the panel that the action was chosen from, unless it only shows more of them there. */
export function runMobileAction({ id, kind, value }: MobileAction): void {
  if (id === 'extended') {
    showCommandList('extended');
    return;
  }
  closeCommandPanels();
  const view = gameUiStore.getState().engineController;
  if (kind === 'quick') view?.runQuickAction(value);
  else view?.runExtendedCommand(value);
}

// --- the controller

/** The view opens and closes the wheel by events, for the controller. Returns what ends the answering. */
export function answerActionWheelRequests(): () => void {
  const abortion = new AbortController();
  const answer = (type: string, act: () => void) => {
    const handle = (event: Event) => {
      event.preventDefault();
      act();
    };
    window.addEventListener(type, handle, { signal: abortion.signal });
  };
  answer(TOGGLE_CONTROLLER_ACTION_WHEEL_EVENT, () => {
    const { touchHudActive, desktopHudActive } = deriveScreenFlags(
      appStore.getState(),
      gameUiStore.getState(),
    );
    if (touchHudActive || desktopHudActive) toggleCommandPanel('actionWheelOpen');
  });
  answer(CLOSE_CONTROLLER_ACTION_WHEEL_EVENT, () => {
    if (appStore.getState().actionWheelOpen) closeCommandPanels();
  });
  return () => abortion.abort();
}
