import type { QuestionEvent } from '../../../runtime/protocol';
import { isAbout } from '../../../runtime/question-texts';
import type { QuestionMenuItem } from '../../interface/game-ui-state';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import { getAwaitedInput } from '../input-owner';
import { SELF_DIRECTIONS } from '../prompts/inventory-panel';
import { findMenuLine } from '../prompts/question-pages';
import { isThingChosen, nameCommand } from './extended-command-inputs';
import type { SentInputListener } from './input-sender';
import {
  getDirectionVectorFromInput,
  isMovementInput,
  isRunMovementInput,
  isRunPrefixInput,
} from './movement-keys';
import { listSpellNames } from './spell-names';

/** Steps that follow each other within this time belong to one run, in milliseconds. */
const PLAYER_CLIPAROUND_INPUT_COOLDOWN_MS = 520;
/** A direction that comes later than this after a throwing command doesn't belong to it, in milliseconds. */
const THROW_DIRECTION_WINDOW_MS = 45_000;

const THROWING_COMMANDS = ['throw', 'fire'];

type UseSound = 'playDrinkSound' | 'playEatingSound' | 'playMagicCastSound';

/** By command: the game's messages say nothing of these uses of things, or something else each time. */
const USE_SOUNDS: ReadonlyMap<string, UseSound> = new Map([
  ['quaff', 'playDrinkSound'],
  ['eat', 'playEatingSound'],
  ['zap', 'playMagicCastSound'],
]);

/** What the hero was to do, and doesn't. */
const USE_FAILS =
  /\b(?:enough energy|fail to cast|strength to cast|too hungry to cast|nothing happens|silly thing|stop opening|(?:cannot|can't) (?:eat|drink|breathe|zap|do that))\b/i;

type NotedParts = Pick<
  WorldView,
  'core' | 'inputState' | 'numberPad' | 'question' | 'messageSoundHooks' | 'stepClock' | 'playerMotion'
>;

/** Works out from the player's inputs what the hero does, for sounds and effects. Times are wall clock. */
export class ActionNotes implements SentInputListener {
  /** The hero's next step makes a sound. */
  private pendingPlayerFootstepSoundArmed = false;
  /** Until this time every step of a run makes a sound. */
  private playerCliparoundInputCooldownUntilMs = 0;
  /** When the player began to throw something whose direction is still to come. */
  private throwBegunAtMs = Number.NEGATIVE_INFINITY;
  /** What is heard of the command, once the game is told the thing that it is for. */
  private commandUse: UseSound | null = null;
  /** The same once it has been told. The game may refuse it, ask again, or want to know where to first. */
  private begunUse: UseSound | null = null;
  /** By its name. */
  private latestCommand = '';
  private isTaking = false;

  constructor(private readonly view: NotedParts) {}

  /** What the inputs mean depends on what the game waits for. */
  noteInputs(inputs: readonly string[]): void {
    const awaited = getAwaitedInput(this.view.inputState);
    const lastInput = inputs[inputs.length - 1];
    if (awaited === 'game') this.noteTypedCommand(inputs);
    if (awaited === 'question') this.noteQuestionAnswer(lastInput);
    if (awaited === 'direction') {
      this.noteThrow(lastInput);
      this.noteAimedMagic(lastInput);
    }
  }

  private noteTypedCommand(inputs: readonly string[]): void {
    this.noteCommand(nameCommand(inputs, this.view.numberPad.setting));
    if (isThingChosen(inputs)) this.begunUse = this.commandUse;
    // The letters of a typed command name are not steps.
    if (inputs[0] !== '#') this.noteMovement(inputs);
  }

  private noteCommand(command: string): void {
    this.throwBegunAtMs = THROWING_COMMANDS.includes(command) ? Date.now() : Number.NEGATIVE_INFINITY;
    this.latestCommand = command;
    this.commandUse = USE_SOUNDS.get(command) ?? null;
    this.begunUse = null;
  }

  /** Not every game says that the hero takes the stairs. A message that does is heard by itself, and he may jump. */
  clearLevel(): void {
    this.forgetFootsteps();
    if (this.latestCommand === 'up') this.view.messageSoundHooks.playStairsSound('up');
    if (this.latestCommand === 'down') this.view.messageSoundHooks.playStairsSound('down');
    this.latestCommand = '';
  }

  // --- footsteps

  private noteMovement(inputs: readonly string[]): void {
    const { setting } = this.view.numberPad;
    if (!inputs.some((input) => isMovementInput(input, setting))) return;
    const step = getDirectionVectorFromInput(inputs[inputs.length - 1], setting);
    if (step) this.view.playerMotion.noteManualStep();
    this.armPendingPlayerFootstepSound();
    const isRun =
      inputs.some((input) => isRunPrefixInput(input, setting)) ||
      (inputs.length === 1 && isRunMovementInput(inputs[0], setting));
    if (!isRun) return;
    this.view.stepClock.lastRunLikeInputAtMs = Date.now();
    this.armPlayerCliparoundInputCooldown();
  }

  /** A click makes the hero travel, which sounds like a run. */
  noteClick(x: number, y: number): void {
    const { core, inputState } = this.view;
    if (getAwaitedInput(inputState) !== 'game' || core.isFpsMode()) return;
    if (x === core.playerPos.x && y === core.playerPos.y) return;
    this.armPendingPlayerFootstepSound();
    this.armPlayerCliparoundInputCooldown();
  }

  /** Whether a step makes a sound: it was asked for, or belongs to a run. Call this once for each step. */
  takePlayerFootstep(from: MapCell, to: MapCell): boolean {
    const wasArmed = this.pendingPlayerFootstepSoundArmed;
    this.pendingPlayerFootstepSoundArmed = false;
    if (from.x === to.x && from.y === to.y) return false;
    const isRunning = Date.now() <= this.playerCliparoundInputCooldownUntilMs;
    if (isRunning) this.armPlayerCliparoundInputCooldown();
    return this.view.core.clientOptions.soundEnabled && (wasArmed || isRunning);
  }

  /** Sound was switched off: steps that were asked for before stay silent. */
  forgetFootsteps(): void {
    this.pendingPlayerFootstepSoundArmed = false;
    this.clearPlayerCliparoundInputCooldown();
  }

  clearPlayerCliparoundInputCooldown(): void {
    this.playerCliparoundInputCooldownUntilMs = 0;
  }

  private armPlayerCliparoundInputCooldown(): void {
    this.playerCliparoundInputCooldownUntilMs = Date.now() + PLAYER_CLIPAROUND_INPUT_COOLDOWN_MS;
  }

  private armPendingPlayerFootstepSound(): void {
    if (this.view.core.clientOptions.soundEnabled) this.pendingPlayerFootstepSoundArmed = true;
  }

  // --- spells, drinks and throws

  private noteQuestionAnswer(answer: string): void {
    const { question } = this.view.inputState;
    if (!question) return;
    const line = findMenuLine(this.view.question.answerLines, answer);
    if (line && 'commandIndex' in line) {
      this.noteCommand(line.text);
      return;
    }
    this.begunUse = namesThing(question, answer, line) ? this.commandUse : null;
    if (!isAbout('spellToCast', question.text)) return;
    if (line && listSpellNames([line]).length > 0) this.begunUse = 'playMagicCastSound';
  }

  private noteThrow(direction: string): void {
    const isThrow = Date.now() - this.throwBegunAtMs <= THROW_DIRECTION_WINDOW_MS;
    this.throwBegunAtMs = Number.NEGATIVE_INFINITY;
    if (isThrow && direction !== 'Escape' && !SELF_DIRECTIONS.includes(direction)) {
      this.view.messageSoundHooks.playThrownWeaponSound();
    }
  }

  private noteAimedMagic(direction: string): void {
    if (direction === 'Escape') this.begunUse = null;
    this.hearUse();
  }

  /** For every message. */
  noteMessage(text: string): void {
    if (USE_FAILS.test(text)) this.begunUse = null;
    if (/\b(?:stairs|ladder|trap door|hole)\b/i.test(text)) this.latestCommand = '';
  }

  /** If the hero now leaves the level, it is not by the stairs. */
  noteTrap(): void {
    this.latestCommand = '';
  }

  noteTaking(): void {
    this.isTaking = true;
  }

  /** For every message: whether it tells what the hero has just taken, and not what he has. */
  endTaking(): boolean {
    const wasTaking = this.isTaking;
    this.isTaking = false;
    return wasTaking;
  }

  /** Whenever the game waits for the player: what needs neither an aim nor a yes is done by then. */
  noteWait(): void {
    const { inputState } = this.view;
    const asked = inputState.question?.asks;
    // Nobody has what he named, and the game asks again.
    if (asked === 'item') this.begunUse = null;
    if (getAwaitedInput(inputState) !== 'direction' && asked !== 'choice') this.hearUse();
  }

  private hearUse(): void {
    if (!this.begunUse) return;
    this.view.messageSoundHooks[this.begunUse]();
    this.begunUse = null;
    this.commandUse = null;
  }
}

/** Whether the answer is a thing, or the yes to one that is there. Other answers ask for a list, or for none. */
function namesThing({ asks }: QuestionEvent, answer: string, line?: QuestionMenuItem): boolean {
  if (asks === 'item') return /^[a-z]$/i.test(line?.accelerator ?? answer);
  return asks === 'choice' && answer === 'y';
}
