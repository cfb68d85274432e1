import './command-prompt.css';

import { MathUtils, Vector3 } from 'three';
import { getLocaleStrings } from '../../../i18n/locale';
import { WORLD_TILE_SIZE, WORLD_WALL_HEIGHT } from '../../scene/world-units';
import type { WorldView } from '../../world-view';
import { getInputOwner } from '../input-owner';
import { getRankedMetaCommandSuggestions, normalizeMetaCommandValue } from './command-suggestions';

type PromptParts = Pick<
  WorldView,
  'core' | 'connection' | 'inputState' | 'stage' | 'cameras' | 'sender' | 'messageLog'
>;

/** Stands in the prompt while nothing is typed, so that its line keeps its height. */
const NO_BREAK_SPACE = '\u00a0';

/** The prompt above the hero's head in which the player types the name of a command, after "#". */
export class CommandPrompt {
  /** Every command that the game knows by name. */
  availableExtendedCommands: string[] = [];
  private metaCommandBuffer = '';
  /** The first one completes the typed text; the others are listed. */
  private metaCommandSuggestions: string[] = [];
  private metaCommandSuggestionIndex = 0;
  /** The name is whole: Enter has just completed it. */
  private isCompletedByEnter = false;
  private elements: PromptElements | null = null;

  constructor(private readonly view: PromptParts) {}

  startMetaCommandMode(): void {
    const { connection, inputState } = this.view;
    if (connection.hasEnded || getInputOwner(inputState) !== 'game' || inputState.isQuestionHeldBack) return;
    inputState.metaCommandModeActive = true;
    this.setBuffer('');
  }

  exitMetaCommandMode(): void {
    if (!this.view.inputState.metaCommandModeActive) return;
    this.view.inputState.metaCommandModeActive = false;
    this.setBuffer('');
  }

  private confirmMetaCommandMode(): void {
    const name = this.metaCommandBuffer;
    if (this.isUnknown(name)) {
      this.view.messageLog.addGameMessage(getLocaleStrings().app.unknownCommand(name));
    } else this.view.sender.sendInputSequence(['#', ...name, 'Enter']);
    this.exitMetaCommandMode();
  }

  /** The game would say nothing. "?" is its own list of commands. */
  private isUnknown(name: string): boolean {
    const isNamed = name !== '' && name !== '?';
    return isNamed && this.availableExtendedCommands.length > 0 && this.metaCommandSuggestions.length === 0;
  }

  /**
   * Who types "#pr", Enter and the answer to the prayer's question at one go expects the game to have the name by then.
   * Sends it and returns true if the key can't belong to it.
   */
  confirmBeforeKey(key: string): boolean {
    const name = this.metaCommandBuffer + key.toLowerCase();
    const isNext = this.isCompletedByEnter && /^\S$/.test(key);
    if (!isNext || this.availableExtendedCommands.some((command) => command.startsWith(name))) return false;
    this.confirmMetaCommandMode();
    return true;
  }

  /** While the prompt is open, no key goes anywhere else. */
  handleKey(key: string): void {
    const typed = this.metaCommandBuffer;
    if (key === 'Escape') this.exitMetaCommandMode();
    else if (key === 'Enter') this.completeOrConfirm();
    else if (key === 'Backspace') this.setBuffer(typed.slice(0, -1));
    else if (key === 'Tab' || key === 'ArrowRight') this.setBuffer(this.metaCommandSuggestions[0] ?? typed);
    else if (key === 'ArrowDown') this.moveHighlight(1);
    else if (key === 'ArrowUp') this.moveHighlight(-1);
    else if (/^[a-z0-9_?-]$/i.test(key)) this.setBuffer(typed + key);
  }

  /** The first Enter may only complete the name, so that the player sees what will be done. */
  private completeOrConfirm(): void {
    const suggestion = this.metaCommandSuggestions[this.metaCommandSuggestionIndex] ?? this.metaCommandBuffer;
    if (suggestion === this.metaCommandBuffer) this.confirmMetaCommandMode();
    else {
      this.setBuffer(suggestion);
      this.isCompletedByEnter = true;
    }
  }

  private setBuffer(text: string): void {
    this.metaCommandBuffer = normalizeMetaCommandValue(text);
    this.isCompletedByEnter = false;
    this.updateMetaCommandSuggestionsState();
    this.updateMetaCommandModal();
  }

  private moveHighlight(step: number): void {
    const last = Math.max(0, this.metaCommandSuggestions.length - 1);
    this.metaCommandSuggestionIndex = MathUtils.clamp(this.metaCommandSuggestionIndex + step, 0, last);
    this.updateMetaCommandModal();
  }

  updateMetaCommandSuggestionsState(): void {
    const { metaCommandBuffer, availableExtendedCommands } = this;
    this.metaCommandSuggestions = getRankedMetaCommandSuggestions(
      metaCommandBuffer,
      availableExtendedCommands,
    );
    this.metaCommandSuggestionIndex = 0;
  }

  // --- on the page

  ensureMetaCommandModal(): void {
    if (this.elements) return;
    this.elements = createPromptElements();
    document.body.append(this.elements.modal);
  }

  dispose(): void {
    this.elements?.modal.remove();
    this.elements = null;
  }

  updateMetaCommandModal(): void {
    if (!this.elements) return;
    const { modal, typedText, ghost, ghostTyped, ghostSuffix, suggestions } = this.elements;
    const { metaCommandModeActive } = this.view.inputState;
    modal.classList.toggle('is-visible', metaCommandModeActive);
    modal.ariaHidden = String(!metaCommandModeActive);
    if (!metaCommandModeActive) return;

    const typed = this.metaCommandBuffer;
    const [completion = '', ...others] = this.metaCommandSuggestions;
    const suffix = completion.startsWith(typed) ? completion.slice(typed.length) : '';
    typedText.textContent = typed || NO_BREAK_SPACE;
    ghost.hidden = suffix === '';
    ghostTyped.textContent = typed;
    ghostSuffix.textContent = suffix;
    suggestions.hidden = others.length === 0;
    suggestions.replaceChildren(
      ...others.map((name, index) => {
        const entry = createElement('vrl-meta-command-suggestion', name);
        entry.classList.toggle('is-active', index + 1 === this.metaCommandSuggestionIndex);
        return entry;
      }),
    );
    this.updateMetaCommandModalPosition();
  }

  /** The prompt keeps its place above the hero while the camera moves. */
  updateMetaCommandModalPosition(): void {
    if (!this.view.inputState.metaCommandModeActive || !this.elements) return;
    const { style } = this.elements.modal;
    const isFpsMode = this.view.core.isFpsMode();
    const place = isFpsMode ? this.getFirstPersonPlace() : this.getPlaceAboveHero();
    style.transform = isFpsMode ? 'translate(-50%, 0)' : 'translate(-50%, -30vh)';
    style.visibility = place ? 'visible' : 'hidden';
    if (!place) return;
    style.left = `${Math.round(place.x)}px`;
    style.top = `${Math.round(place.y)}px`;
  }

  private getFirstPersonPlace(): ScreenPoint {
    const { left, top, width, height } = this.view.stage.renderer.domElement.getBoundingClientRect();
    return { x: left + width * 0.5, y: top + Math.max(54, height * 0.2) };
  }

  /** Null while the hero is behind the camera. */
  private getPlaceAboveHero(): ScreenPoint | null {
    const { cameras, core, stage } = this.view;
    const hero = new Vector3(core.playerPos.x, -core.playerPos.y, 0).multiplyScalar(WORLD_TILE_SIZE);
    const { x, y, z } = hero.setZ(WORLD_WALL_HEIGHT + 0.3).project(cameras.getActiveCamera());
    if (Math.abs(z) > 1) return null;
    const { left, top, width, height } = stage.renderer.domElement.getBoundingClientRect();
    return { x: left + ((x + 1) * width) / 2, y: top + ((1 - y) * height) / 2 - 34 };
  }
}

interface ScreenPoint {
  x: number;
  y: number;
}

interface PromptElements {
  modal: HTMLElement;
  typedText: HTMLElement;
  /** The missing letters of the completion, behind the typed text. */
  ghost: HTMLElement;
  ghostTyped: HTMLElement;
  ghostSuffix: HTMLElement;
  suggestions: HTMLElement;
}

function createPromptElements(): PromptElements {
  const modal = createElement('vrl-meta-command');
  modal.id = 'meta-command-modal';
  modal.ariaHidden = 'true';
  const row = createElement('vrl-meta-command-input-row');
  const shell = createElement('vrl-meta-command-input-shell');
  const typedText = createElement('vrl-meta-command-input-text');
  const ghost = createElement('vrl-meta-command-input-ghost');
  const ghostTyped = createElement('vrl-meta-command-input-ghost-typed');
  const ghostSuffix = document.createElement('span');
  const suggestions = createElement('vrl-meta-command-suggestions');
  ghost.append(ghostTyped, ghostSuffix);
  shell.append(ghost, typedText);
  row.append(createElement('vrl-meta-command-prefix', '#'), shell);
  modal.append(row, suggestions);
  return { modal, typedText, ghost, ghostTyped, ghostSuffix, suggestions };
}

function createElement(className: string, text = ''): HTMLElement {
  const element = document.createElement('div');
  element.className = className;
  element.textContent = text;
  return element;
}
