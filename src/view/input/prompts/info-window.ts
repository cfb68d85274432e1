import type { InfoMenuState } from '../../interface/game-ui-state';
import { isNetHackMessageInfoMenuTitle } from '../../interface/info-menu-lines';
import type { WorldView } from '../../world-view';

type InfoParts = Pick<WorldView, 'core' | 'inputState' | 'connection' | 'messageLog'>;

/** The read-only text windows of the game. */
export class InfoWindow {
  /** The last window with a message of the game, to be looked at again. */
  lastMessageInfoMenu: InfoMenuState | null = null;

  /** What the game has shown without waiting until it is read. The text that follows at once is put below. */
  private unreadList: InfoMenuState | null = null;

  constructor(private readonly view: InfoParts) {}

  showInfoMenuDialog(
    title: string,
    lines: string[],
    { blocking = false, isMessageHistory, items }: { blocking?: boolean } & Partial<InfoMenuState> = {},
  ): void {
    const { core, inputState } = this.view;
    inputState.isInfoDialogVisible = true;
    inputState.infoMenuBlockingActive = blocking;
    const { unreadList } = this;
    const menu = {
      title: unreadList?.title ?? title,
      lines: unreadList ? [...unreadList.lines, '', ...lines] : [...lines],
      ...(isMessageHistory && { isMessageHistory }),
      ...(items && { items }),
    };
    this.unreadList = blocking || items || isNetHackMessageInfoMenuTitle(title) ? null : menu;
    core.uiAdapter.setInfoMenu(menu);
  }

  hideInfoMenuDialog(): void {
    const { connection, core, inputState } = this.view;
    // To the session directly, so that nothing takes the key for a command of the player.
    if (inputState.infoMenuBlockingActive) connection.session?.sendInput(' ');
    inputState.infoMenuBlockingActive = false;
    inputState.isInfoDialogVisible = false;
    this.unreadList = null;
    core.uiAdapter.setInfoMenu(null);
    inputState.onClosed();
  }

  /** The game has gone on without waiting for this text to be closed. */
  release(): void {
    this.unreadList = null;
    if (!this.view.inputState.infoMenuBlockingActive) return;
    this.view.inputState.infoMenuBlockingActive = false;
    this.hideInfoMenuDialog();
  }

  toggleInfoMenuDialog(): void {
    if (this.view.inputState.isInfoDialogVisible) this.hideInfoMenuDialog();
    else if (this.lastMessageInfoMenu) {
      this.showInfoMenuDialog(this.lastMessageInfoMenu.title, this.lastMessageInfoMenu.lines);
    } else this.view.messageLog.addGameMessage('No recent NetHack message to reopen.');
  }
}
