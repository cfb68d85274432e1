import type { WorldView } from '../world-view';
import type { InputState } from './input-state';

export type InputOwner =
  | 'blocked'
  | 'interface'
  | 'command-name'
  | 'text'
  | 'window'
  | 'inventory'
  | 'direction'
  | 'question'
  | 'position'
  | 'tile-menu'
  | 'game';

type OpenTest = (state: Readonly<InputState>) => boolean;

/** All owners, the topmost first. The last is the game that waits for a command. */
const OWNERS: readonly (readonly [owner: InputOwner, isOpen: OpenTest])[] = [
  ['blocked', (state) => state.isUiInputBlocked],
  ['interface', (state) => state.interfaceDialog !== null],
  ['command-name', (state) => state.metaCommandModeActive],
  ['text', (state) => state.isTextInputActive],
  ['window', (state) => state.isInfoDialogVisible],
  ['inventory', (state) => state.isInventoryDialogVisible],
  ['direction', (state) => state.isInDirectionQuestion],
  ['question', (state) => state.question !== null],
  ['position', (state) => state.positionInputModeActive],
  ['tile-menu', (state) => state.isTileContextMenuOpen],
  ['game', () => true],
];

/** What the game can wait for. */
const AWAITED: readonly InputOwner[] = ['text', 'direction', 'question', 'position', 'game'];

/** Who gets the player's input, from whatever device. */
export function getInputOwner(state: Readonly<InputState>): InputOwner {
  return listInputOwners(state)[0];
}

/** The owner, followed by those who get the keys that it doesn't use. */
export function listInputOwners(state: Readonly<InputState>): InputOwner[] {
  return OWNERS.filter(([, isOpen]) => isOpen(state)).map(([owner]) => owner);
}

/** The owner, or which of its questions or texts. What the player has held since before is not meant for it. */
export function getInputReceiver(
  { inputState, directionQuestion }: Pick<WorldView, 'inputState' | 'directionQuestion'>,
  owner = getInputOwner(inputState),
): unknown {
  if (owner === 'question') return inputState.question;
  if (owner === 'window') return inputState.openText;
  return owner === 'direction' ? directionQuestion.number : owner;
}

/** What the game waits for, whatever lies over it. */
export function getAwaitedInput(state: Readonly<InputState>): InputOwner {
  return listInputOwners(state).find((owner) => AWAITED.includes(owner)) ?? 'game';
}

/** Whether a command can be run for the player. Windows are no obstacle: a command closes them. */
export function isReadyForCommand(state: Readonly<InputState>): boolean {
  return getAwaitedInput(state) === 'game' && !state.isQuestionHeldBack && !state.metaCommandModeActive;
}
