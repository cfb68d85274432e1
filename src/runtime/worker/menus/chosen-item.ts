import type { QuestionEvent, RuntimeMenuItem } from '../../protocol';
import type { InputRequests } from '../input/input-requests';
import { parseInventoryContextToken } from '../input/input-tokens';
import type { ShownMenu } from '../state/shown-menu';
import { getPlainItemName } from './item-name';

/** What these actions choose in the first menu of their command. The game calls its lines by these characters. */
const MENU_LINES: Readonly<Record<string, string>> = { name: 'i', call: 'o', info: 'i' };

/**
 * What these actions answer before the game asks for a thing: it may first offer what lies here, and SLASH'EM asks whether
 * the thing is meant or its kind.
 */
const FIRST_CHOICES: Readonly<Record<string, string>> = {
  eat: 'n',
  quaff: 'n',
  offer: 'n',
  tip: 'n',
  name: 'y',
  call: 'n',
  info: 'n',
};

interface PendingItem {
  letter: string;
  /** How many of the stack; absent for all. */
  count?: number;
  actionId: string | null;
  /** The game waits for the action's command, or has read it. */
  isCommandAwaited: boolean;
  /** What is still to be chosen before the game asks for the thing, or in its place. */
  menuLines: string[];
}

/** A menu line by what the game calls it. */
export interface MenuAnswer {
  identifier: number;
  count?: number;
}

/** The thing that the player has chosen in the page's inventory, until the game asks for it. */
export class ChosenItem {
  private item: PendingItem | null = null;

  constructor(
    private readonly parts: {
      menus: Pick<ShownMenu, 'latestInventoryItems'>;
      input: Pick<InputRequests, 'activeInputRequest'>;
    },
  ) {}

  get isPending(): boolean {
    return this.item !== null;
  }

  /** Its character code; 0 for none. */
  get letterCode(): number {
    return this.item?.letter.charCodeAt(0) ?? 0;
  }

  /** True when the input names a thing. The command of the action on it comes next. */
  take(input: string): boolean {
    const token = parseInventoryContextToken(input);
    if (!token) return false;
    const { accelerator: letter, count, actionId } = token;
    const menuLine = MENU_LINES[actionId ?? ''];
    const menuLines = menuLine ? [menuLine, letter] : [];
    const isCommandAwaited = this.parts.input.activeInputRequest?.kind === 'position';
    this.item = { letter, count, actionId, menuLines, isCommandAwaited };
    return true;
  }

  /** The game awaits a command: that of the action, or the one after it if it never asked for the thing. */
  beginCommand(): void {
    if (this.item?.isCommandAwaited) this.forget();
    else if (this.item) this.item.isCommandAwaited = true;
  }

  forget(): void {
    this.item = null;
  }

  // --- what the game asks; null when that isn't answered by the thing

  answerChoice({ asks, keys }: QuestionEvent): string | null {
    // Where a thing is asked for, the keys are letters.
    const answer = asks === 'choice' ? FIRST_CHOICES[this.item?.actionId ?? ''] : undefined;
    return answer !== undefined && keys.includes(answer) ? answer : null;
  }

  /** The keys that name it. */
  takeKeys(): string[] {
    const { letter, count = '' } = this.item ?? { letter: '' };
    this.forget();
    return [...`${count}${letter}`];
  }

  answerMenu(lines: readonly RuntimeMenuItem[], isAboutItem: boolean): MenuAnswer | null {
    const { item } = this;
    if (item?.actionId === 'tip' && !isAboutItem) return findCarriedThings(lines);
    const character = isAboutItem ? item?.letter : item?.menuLines.shift();
    const identifier = character?.charCodeAt(0);
    const isLast = isAboutItem || item?.menuLines.length === 0;
    if (identifier === undefined || isLast) this.forget();
    if (identifier === undefined) return null;
    if (isAboutItem) return { identifier, count: item?.count };
    return lines.some((line) => line.identifier === identifier) ? { identifier } : null;
  }

  /** SLASH'EM tells about names, not about things. */
  takeName(): string | null {
    const { letter, actionId } = this.item ?? {};
    this.forget();
    if (actionId !== 'info') return null;
    const line = this.parts.menus.latestInventoryItems.find(
      ({ isCategory, accelerator }) => !isCategory && accelerator === letter,
    );
    return line ? getPlainItemName(line.text) : null;
  }
}

/** In the list of the boxes that lie here one line stands for all that is carried. The game has chosen it beforehand. */
function findCarriedThings(lines: readonly RuntimeMenuItem[]): MenuAnswer | null {
  const identifier = lines.find(({ isSelected }) => isSelected)?.identifier;
  return identifier ? { identifier } : null;
}
