import {
  isFountainDrinkQuestion,
  isNumberPadModeQuestion,
  isSpellCastQuestionText,
} from '../../../runtime/question-texts';
import { resolveStartupNumberPadModeEnabled } from '../../connection/startup-input-options';
import type { QuestionMenuItem } from '../../interface/game-ui-state';
import type { WorldView } from '../../world-view';
import { shouldPlayDrinkSoundForInventorySelection } from './drink-selection';
import { listSpellNames } from './spell-names';

/** Kills this long after a spell was cast are its work, in milliseconds. */
const SPELL_KILL_WINDOW_MS = 12_000;

/** The spell that was just cast. */
export interface SpellKillAttribution {
  kind: 'spell';
  label: string;
  expiresAtMs: number;
}

/** What the player's answers say about the game beyond the question itself. Times are wall clock. */
export class GameKeys {
  /** Digits are directions; otherwise the letters h, j, k, l, y, u, b and n are. */
  numberPadModeEnabled = true;
  /** By name, as the casting menu has shown them. */
  readonly knownSpellNames = new Set<string>();
  recentSpellKillAttribution: SpellKillAttribution | null = null;
  /** When the hero last drank. */
  lastDrinkAtMs = 0;

  constructor(private readonly view: Pick<WorldView, 'core' | 'messageLog' | 'question'>) {}

  // --- number pad

  readStartupNumberPadMode(): void {
    const { characterCreationConfig, uiAdapter } = this.view.core;
    this.numberPadModeEnabled = resolveStartupNumberPadModeEnabled(characterCreationConfig.initOptions);
    uiAdapter.setNumberPadModeEnabled(this.numberPadModeEnabled);
  }

  setNumberPadModeEnabled(enabled: boolean, { announce = true }: { announce?: boolean } = {}): void {
    if (enabled === this.numberPadModeEnabled) return;
    this.numberPadModeEnabled = enabled;
    const { core, messageLog } = this.view;
    core.uiAdapter.setNumberPadModeEnabled(enabled);
    // A game that begins only says how it was set up.
    if (!announce || !core.hasSeenPlayerPosition) return;
    messageLog.addGameMessage(`Number pad mode: ${enabled ? 'numpad' : 'hjklyubn'}`);
  }

  /** The game reports the mode to nobody when it is chosen in its own menu. */
  updateNumberPadModeFromChoice(answer: string): void {
    if (!isNumberPadModeQuestion(this.view.question.activeQuestionText)) return;
    const choice = answer.trim();
    if (['0', '1', '2'].includes(choice)) this.setNumberPadModeEnabled(choice !== '0');
  }

  // --- spells

  captureKnownSpellsFromQuestionMenu(questionText: string, items: readonly QuestionMenuItem[]): void {
    if (!isSpellCastQuestionText(questionText)) return;
    for (const name of listSpellNames(items)) this.knownSpellNames.add(name);
  }

  armRecentSpellKillAttribution(spellName: string): void {
    const label = spellName.trim();
    if (!label) return;
    const expiresAtMs = Date.now() + SPELL_KILL_WINDOW_MS;
    this.recentSpellKillAttribution = { kind: 'spell', label, expiresAtMs };
  }

  /** The next command ends what a spell can still do, unless it casts again. */
  dropSpellKillAttributionFor(command: string): void {
    if (command.trim().toLowerCase() !== 'z') this.recentSpellKillAttribution = null;
  }

  resolveRecentSpellKillAttribution(): string | null {
    const spell = this.recentSpellKillAttribution;
    if (spell && Date.now() > spell.expiresAtMs) this.recentSpellKillAttribution = null;
    return this.recentSpellKillAttribution?.label ?? null;
  }

  // --- drinking

  maybePlayDrinkSoundForQuestionAnswer(answer: string): void {
    const { activeQuestionText, activeQuestionMenuItems } = this.view.question;
    if (activeQuestionMenuItems.length > 0 || !isFountainDrinkQuestion(activeQuestionText)) return;
    if (answer.trim().toLowerCase() === 'y') this.playDrinkSound();
  }

  maybePlayDrinkSoundForQuestionMenuSelection(item: QuestionMenuItem): void {
    const { activeQuestionText, activeQuestionMenuItems } = this.view.question;
    const isDrunk = shouldPlayDrinkSoundForInventorySelection(
      activeQuestionText,
      activeQuestionMenuItems,
      item,
    );
    if (isDrunk) this.playDrinkSound();
  }

  /** Notes the moment for the sound to come. */
  playDrinkSound(): void {
    this.lastDrinkAtMs = Date.now();
  }
}
