import type { WorldView } from '../world-view';
import { isGameKey } from './devices/key-names';
import { isEditableModalKeyboardTarget } from './dialogs/dialog-elements';
import { getInputOwner, type InputOwner } from './input-owner';

/** These take their keys whatever the game does. */
const OWNERS_WITHOUT_GAME: readonly InputOwner[] = ['blocked', 'interface', 'command-name'];
/** Over these only commands go to the game; all other keys are for the list. */
const LISTS_OVER_GAME: readonly InputOwner[] = ['inventory', 'tile-menu'];

/**
 * What the player does while the game is still busy with the input before. It waits here until the game says what it
 * waits for, so that every key means what it would have meant to a player who had looked first.
 */
export class TypeAhead {
  private waiting: (KeyboardEvent | (() => void))[] = [];

  constructor(private readonly view: Pick<WorldView, 'inputState'>) {}

  /** Nobody else hears of a key that has to wait. */
  holdKey(event: KeyboardEvent): void {
    const { inputState } = this.view;
    if (!inputState.isGameBusy() || !canMeanSomething(event)) return;
    const owner = getInputOwner(inputState);
    if (OWNERS_WITHOUT_GAME.includes(owner)) return;
    if (LISTS_OVER_GAME.includes(owner) && (event.key.length > 1 || event.key === ' ')) return;
    event.preventDefault();
    event.stopImmediatePropagation();
    // A held key repeats itself only as fast as the game follows.
    if (!event.repeat || this.waiting.length === 0) this.waiting.push(event);
  }

  /** The key has its turn again before all others, with what the game asks next. */
  repeatKey(event: KeyboardEvent): void {
    this.waiting.unshift(event);
  }

  /** A key that is no longer held must not act any more. */
  forgetRepeats(key: string): void {
    this.waiting = this.waiting.filter(
      (each) => typeof each === 'function' || !each.repeat || each.key !== key,
    );
  }

  /** Acts at once, or in its turn. */
  run(act: () => void): void {
    if (this.view.inputState.isGameBusy()) this.waiting.push(act);
    else act();
  }

  /** The same for a click on the map, which means nothing on the way: at its end it would be one on the hero. */
  runClick(act: () => void): void {
    if (!this.view.inputState.isShowingSteps()) this.run(act);
  }

  /** Called when the game waits for the player. */
  continue(): void {
    while (!this.view.inputState.isGameBusy()) {
      const next = this.waiting.shift();
      if (!next) return;
      if (typeof next === 'function') next();
      // From here it reaches the window's listeners in their order, and nobody else.
      else document.dispatchEvent(copyKeyEvent(next));
    }
  }

  /** The line of text that the player has typed already, and the key that has ended it; null while he goes on. */
  takeLine(): { text: string; endKey: 'Enter' | 'Escape' | null } {
    let text = '';
    for (let next = this.waiting.shift(); next; next = this.waiting.shift()) {
      // A held key was meant to walk or to close something.
      if (typeof next === 'function' || next.repeat) continue;
      const { key } = next;
      // Enter alone may be the second press of an impatient player.
      if (key === 'Escape' || (key === 'Enter' && text)) return { text, endKey: key };
      if (key === 'Backspace') text = text.slice(0, -1);
      else if (isWriting(next)) text += key;
    }
    return { text, endKey: null };
  }

  clear(): void {
    this.waiting = [];
  }
}

function canMeanSomething({ key, target }: KeyboardEvent): boolean {
  return (key === 'Escape' || key.length === 1 || isGameKey(key)) && !isEditableModalKeyboardTarget(target);
}

/** Windows reports AltGr, which writes, as Control and Alt together. */
function isWriting({ key, altKey, ctrlKey, metaKey }: KeyboardEvent): boolean {
  return key.length === 1 && !metaKey && ctrlKey === altKey;
}

function copyKeyEvent(event: KeyboardEvent): KeyboardEvent {
  const copy = new KeyboardEvent('keydown', event);
  // A new event knows nothing of AltGr.
  copy.getModifierState = (key) => event.getModifierState(key);
  return copy;
}
