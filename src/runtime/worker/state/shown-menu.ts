import type { RuntimeMenuItem } from '../../protocol';

/** The game's menu as the player sees it, and the inventory as it was last shown. */
export class ShownMenu {
  /** The lines of the menu being built or last ended. */
  currentMenuItems: RuntimeMenuItem[] = [];
  /** The window whose lines are collected. */
  currentWindow: number | null = null;
  /** The game's, until the host puts another in its place. */
  currentMenuQuestionText = '';
  /** The hero's inventory as last shown. */
  latestInventoryItems: RuntimeMenuItem[] = [];
  /** The game has been asked for all that the hero carries, and has not listed it yet. Other lists show parts of it. */
  isInventoryRequested = false;

  begin(window: number): void {
    this.currentMenuItems = [];
    this.currentWindow = window;
    this.currentMenuQuestionText = '';
  }

  /** What the menu asks, and the lines beneath that. */
  setQuestion(text: string, lines = this.currentMenuItems): void {
    this.currentMenuQuestionText = text;
    this.currentMenuItems = lines;
  }
}
