import { KeyQueue } from '../../games/key-queue';
import { type MenuLine, TextWindowPort } from '../../games/text-window-port';
import type { RuntimeVersion } from '../../src/config/runtime-version';
import type { GameModule } from '../../src/runtime/worker/game/game-module';
import { readAwaitedAnswer } from '../../src/runtime/worker/input/awaited-input';
import { getPlainItemName } from '../../src/runtime/worker/menus/item-name';

/** What the player means by an answer, in the game's own terms. */
export type Answer =
  | { means: 'nothing' }
  | { means: 'key'; key: string }
  | { means: 'thing'; letter: string; count?: number }
  | { means: 'lines'; lines: readonly ChosenLine[] }
  | { means: 'text'; text: string }
  | ({ means: 'step' } & Step);

interface Step {
  dx: number;
  dy: number;
}

export interface ChosenLine {
  /** Whoever knows the game takes the line by it. */
  letter: string;
  text: string;
  /** Among the lines with the same text. */
  place: number;
  count?: number;
}

/** What was chosen before the game asks for it. */
export interface ChosenThing {
  letter: string;
  text: string;
  action: string;
  count?: number;
}

interface Cell {
  x: number;
  y: number;
}

/** A command with all that the player wants to say to it. */
export interface Plan {
  /** The hero goes to the place by a click first. Unless he comes as close to the cell as that, he does nothing else. */
  goal?: { place: Cell; cell: Cell; reach: number };
  /** As the game reads it. */
  command: string;
  /** The first question for a direction is answered with that of this cell. */
  aim?: Cell;
  thing?: ChosenThing;
  answers: readonly Answer[];
}

export const withAlt = (key: string) => String.fromCharCode(key.charCodeAt(0) | 0x80);

const ESCAPE = 27;
/** The only one of the aimed commands that means the hero's own cell, too. */
export const LOOT = withAlt('l');
/** As a direction. */
const HERE = 's'.charCodeAt(0);
const CANCELLED = -1;
const PICK_NONE = 0;

/** By the game's option: the keys for each direction, from west by north to southwest. */
const DIRECTION_KEYS: Readonly<Record<string, string>> = {
  '-1': 'hzkulnjb',
  '0': 'hykulnjb',
  '3': '41236987',
  '4': '41236987',
};
/** With "-1" these commands have changed places. */
const SWAPPED_KEYS: Readonly<Record<string, string>> = { y: 'z', z: 'y', Y: 'Z', Z: 'Y' };
const DIGITS = '47896321';
const STEPS = ['-1,0', '-1,-1', '0,-1', '1,-1', '1,0', '1,1', '0,1', '-1,1'];

/** The menu from which these commands start, by what the game calls its line. */
const FIRST_LINES: Readonly<Record<string, string>> = { name: 'i', call: 'o', info: 'i' };
/** Whether the thing is meant or its kind, and whether a place on the map is. */
const SLASHEM_ROUTE = /^(?:Name an individual|Specify unknown)/;
/** What could be used in the place of the thing. */
const OFFER_UNDERFOOT = /^There (?:is|are) .* here[;,] |^Drink from the /;

/** Plays a plan without the client, as somebody who types at a terminal and knows the letter of each thing. */
export class Terminal extends TextWindowPort {
  private readonly answers: Answer[];
  private thing: ChosenThing | null;
  private firstLine: string | undefined;
  private aim: Cell | undefined;
  private hasLeft = false;
  /** The game has asked for the thing, and got it. */
  hasGivenThing = false;
  /** What the player saw in a menu, and the game doesn't offer. */
  readonly missedLines: string[] = [];
  private readonly commands: number[];
  private typed: number[] = [];

  constructor(
    version: RuntimeVersion,
    private readonly game: GameModule,
    private readonly plan: Plan,
    private readonly numberPad: string,
  ) {
    super(version, game, new KeyQueue(), {});
    const isSwapped = numberPad === '-1';
    this.commands = [...plan.command].map((key) => ((isSwapped && SWAPPED_KEYS[key]) || key).charCodeAt(0));
    this.answers = [...plan.answers];
    this.thing = plan.thing ?? null;
    this.firstLine = FIRST_LINES[plan.thing?.action ?? ''];
    this.aim = plan.aim;
  }

  /** Answers the game's request for a command; null when there is none left. */
  giveCommand(pointers: readonly unknown[]): unknown {
    const { goal } = this.plan;
    if (goal && !this.hasLeft) {
      this.hasLeft = true;
      this.keys.add([{ ...goal.place, modifier: 1 }]);
      this.clickAddresses = pointers.map(Number);
      return this.nextKeyOrClick();
    }
    return this.isStopped(goal) ? null : (this.commands.shift() ?? null);
  }

  /** On his way to the goal: he is too far away, or has had to answer something. */
  private isStopped(goal: Plan['goal']): boolean {
    if (!goal) return false;
    const { x, y } = goal.cell;
    const distance = Math.max(Math.abs(x - this.hero.x), Math.abs(y - this.hero.y));
    return distance > goal.reach || this.answers.length < this.plan.answers.length;
  }

  private nextKey(): number {
    return this.typed.shift() ?? ESCAPE;
  }

  override answer(name: string, args: readonly unknown[]): unknown {
    switch (name) {
      case 'shim_yn_function':
        return this.answerKey(String(args[0]), String(args[1] ?? ''), Number(args[2]));
      case 'shim_select_menu':
        return this.chooseLines(Number(args[1]), Number(args[2]));
      case 'shim_getlin':
        return this.writeText(String(args[0]), Number(args[1]));
      case 'shim_nhgetch':
        return this.nextKey();
      case 'shim_nh_poskey':
        if (this.typed.length === 0) this.typeAnswer(this.answers.shift());
        return this.nextKey();
      case 'shim_chosen_thing':
        return this.thing?.letter.charCodeAt(0) ?? 0;
      // Nobody looks at these.
      case 'shim_print_glyph':
      case 'shim_status_update':
        return 0;
      default:
        return super.answer(name, args);
    }
  }

  private takeThing(): ChosenThing | null {
    const { thing } = this;
    this.thing = null;
    this.hasGivenThing ||= thing !== null;
    return thing;
  }

  private answerKey(question: string, choices: string, preset: number): number {
    const awaited = readAwaitedAnswer();
    const isForThing = awaited === 'item' || awaited === 'counted-item';
    const thing = isForThing ? this.takeThing() : null;
    if (thing) this.typeThing(thing);
    else if (this.thing && choices && OFFER_UNDERFOOT.test(question)) return 'n'.charCodeAt(0);
    else if (this.thing && SLASHEM_ROUTE.test(question)) {
      return (this.thing.action === 'name' ? 'y' : 'n').charCodeAt(0);
    } else if (awaited === 'direction' && this.aim && !this.isHeroAt(this.aim)) {
      const { x, y } = this.aim;
      this.aim = undefined;
      this.typed = [this.getDirectionKey({ dx: Math.sign(x - this.hero.x), dy: Math.sign(y - this.hero.y) })];
    } else if (awaited === 'direction' && this.aim && this.plan.command === LOOT) {
      this.typed = [HERE];
    } else this.typeAnswer(this.answers.shift());
    const key = this.nextKey();
    if (key !== ESCAPE || !choices) return key;
    // As every window port has it.
    const refusal = [...'qn'].find((each) => choices.includes(each));
    return refusal ? refusal.charCodeAt(0) : preset;
  }

  private typeThing({ letter, count }: { letter: string; count?: number }): void {
    this.typed = [...`${count ?? ''}${letter}`].map((key) => key.charCodeAt(0));
  }

  private typeAnswer(answer: Answer | undefined): void {
    if (answer?.means === 'thing') this.typeThing(answer);
    else if (answer?.means === 'key') this.typed = [...answer.key].map((key) => key.charCodeAt(0));
    else if (answer?.means === 'step') this.typed = [this.getDirectionKey(answer)];
    else this.typed = [ESCAPE];
  }

  private isHeroAt({ x, y }: Cell): boolean {
    return x === this.hero.x && y === this.hero.y;
  }

  private getDirectionKey({ dx, dy }: Step): number {
    const keys = DIRECTION_KEYS[this.numberPad] ?? DIGITS;
    return keys.charCodeAt(STEPS.indexOf(`${dx},${dy}`));
  }

  private chooseLines(how: number, listSlot: number): number {
    if (how === PICK_NONE) return 0;
    const awaited = readAwaitedAnswer();
    if (awaited === 'item' || awaited === 'counted-item') {
      const answer = this.takeThing() ?? this.answers.shift();
      return answer && 'letter' in answer ? this.select(listSlot, [answer]) : CANCELLED;
    }
    if (this.thing && this.firstLine) {
      const letter = this.firstLine;
      this.firstLine = undefined;
      return this.select(listSlot, [{ letter }]);
    }
    if (this.thing?.action === 'tip') {
      const carried = this.menu.filter(({ text }) => text === 'tip something being carried');
      this.writeSelection(listSlot, new Map(carried.map((line) => [line, -1])));
      return carried.length;
    }
    if (this.thing?.action === 'info') return this.select(listSlot, [this.takeThing() as ChosenThing]);
    const answer = this.answers.shift();
    if (answer?.means !== 'lines') return CANCELLED;
    const chosen = new Map<MenuLine, number>();
    for (const { letter, text, place, count = -1 } of answer.lines) {
      const line = this.menu.filter((each) => isSameLine(each.text, text))[place];
      if (line && (line.letter === letter || !line.letter)) chosen.set(line, count);
      else this.missedLines.push(`${letter} - ${text}`);
    }
    this.writeSelection(listSlot, chosen);
    return chosen.size;
  }

  /** The game calls these lines by the characters that choose them. */
  private select(listSlot: number, things: readonly { letter: string; count?: number }[]): number {
    const lines = things.map(({ letter, count = -1 }) => {
      return [{ identifier: letter.charCodeAt(0), letter, text: '' }, count] as const;
    });
    this.writeSelection(listSlot, new Map(lines));
    return lines.length;
  }

  private writeText(question: string, buffer: number): number {
    this.game.stringToUTF8?.(this.findText(question), buffer, 256);
    return 0;
  }

  private findText(question: string): string {
    // SLASH'EM tells about names, not about things.
    if (this.thing?.action === 'info') return getPlainItemName(this.thing.text);
    const answer = this.answers.shift();
    if (answer?.means === 'text') return answer.text;
    // Escape is a wish for anything.
    return question.startsWith('For what do you wish') ? 'nothing' : '\x1b';
  }
}

/** The page moves the columns of a table. */
function isSameLine(text: string, other: string): boolean {
  const simplify = (line: string) => line.replace(/\s+/g, ' ').trim();
  return simplify(text) === simplify(other);
}
