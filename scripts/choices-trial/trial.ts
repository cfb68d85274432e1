import type { RuntimeVersion } from '../../src/config/runtime-version';
import { setActiveGlyphCatalog } from '../../src/glyphs/glyph-registry';
import { RUNTIME_INPUT_TOKENS, type RuntimeMapTile } from '../../src/runtime/protocol';
import type { MapCell } from '../../src/view/view-core';
import { quietConsole } from '../trial-parts/quiet-console';
import { createRandom, type Random } from '../trial-parts/random';
import { lookBeneath } from './cell-roads';
import { Page } from './page';
import { Player } from './player';
import { ROADS, type RoadName } from './roads';
import { SharedGame } from './shared-game';
import { changeSettings, chooseSettings, fillPack, type Settings, spreadThings } from './situations';
import { goToDoor, isSameCell, leaveDangers, pourLava } from './surroundings';

/** How long the same pack and the same settings are tried out. */
const CHOICES_A_GAME = 250;

/** They know spells, and in SLASH'EM techniques of all kinds. */
const ROLES = ['Wizard', 'Monk', 'Priest'];

export interface TrialOptions {
  version: RuntimeVersion;
  choices: number;
  /** Its number decides all that happens by chance. */
  firstGame?: number;
  /** Names of `ROADS`; all of them without it. */
  roads?: readonly string[];
  /** These are the same in every game. */
  settings?: Settings;
  /** Is told of a choice after which the game did something else, and says whether to go on. */
  onFault(fault: Error): boolean;
}

/** Gives the number of choices that were played. */
export async function runChoicesTrial(options: TrialOptions): Promise<number> {
  const { version, choices, firstGame = 1000, roads = Object.keys(ROADS), onFault } = options;
  quietConsole();
  let played = 0;
  for (let number = firstGame; played < choices; number++) {
    const random = createRandom(number);
    const settings = { ...chooseSettings(version, random), ...options.settings };
    const game = await TrialGame.start(version, settings, random, number);
    for (let left = CHOICES_A_GAME; left > 0 && game.isIntact && played < choices; left--) {
      const fault = await game.playChoice(roads[random(roads.length)] as RoadName);
      played++;
      if (fault && !onFault(fault)) return played;
    }
  }
  return played;
}

class TrialGame {
  /** False once a choice has not come to its end: nobody can go on from there. */
  isIntact = true;
  private pack: ReadonlyMap<string, string> = new Map();
  private cells: readonly RuntimeMapTile[] = [];

  private constructor(
    private readonly game: SharedGame,
    private readonly page: Page,
    private readonly player: Player,
    private readonly description: string,
    /** Where nobody is to be led, also where something hides it. */
    private dangers: readonly MapCell[],
  ) {}

  static async start(
    version: RuntimeVersion,
    settings: Settings,
    random: Random,
    seed: number,
  ): Promise<TrialGame> {
    await setActiveGlyphCatalog(version);
    const page = new Page(version, []);
    const game = await SharedGame.start(version, ROLES[random(ROLES.length)], seed, (event) =>
      page.hear(event),
    );
    page.connect(game);
    await changeSettings(page, settings);
    game.numberPad = settings.number_pad;
    const lava = await pourLava(game, random);
    await fillPack(game, random);
    const dangers = await leaveDangers(game, random, lava);
    await spreadThings(game, random);
    const description = `${version}, game ${seed}, ${JSON.stringify(settings)}`;
    const trial = new TrialGame(game, page, new Player(page, game, random), description, dangers);
    await trial.begin(random);
    return trial;
  }

  private async begin(random: Random): Promise<void> {
    const { game, page } = this;
    const pressControl = (key: string) =>
      page.act(() => page.view.sender.sendInput(RUNTIME_INPUT_TOKENS.ctrlInputPrefix + key));
    // It maps the level.
    await pressControl('f');
    if (random(3) === 0) await goToDoor(page, game, random);
    // It draws all of it.
    await pressControl('r');
    this.cells = [...game.session.mapCells.gameMap.values()];
    page.showMap(this.cells);
    // A later wish may have changed the ground, and no trap can be on stairs or in a sink. Water and lava are seen.
    const trapped = this.cells.filter(
      (cell) =>
        cell.glyph !== cell.floorUnderlayGlyph &&
        /[.#|+-]/.test(cell.floorUnderlayChar ?? '') &&
        lookBeneath(cell).materialKind !== 'feature',
    );
    this.dangers = this.dangers.filter((danger) => trapped.some((cell) => isSameCell(cell, danger)));
    this.pack = await game.listPack();
    game.takeSnapshot();
    await page.act(() => page.view.inventory.toggleInventoryDialogState());
    page.view.inventory.hideInventoryDialog();
    game.restoreSnapshot();
  }

  private restoreSnapshot(): void {
    this.game.restoreSnapshot();
    this.isIntact = true;
  }

  /** What went wrong, or null. */
  async playChoice(road: RoadName): Promise<Error | null> {
    const { game, page, player } = this;
    let story: string = road;
    this.isIntact = false;
    try {
      game.listen();
      player.pack = this.pack;
      page.view.core.playerPos = game.hero;
      const beginning = await ROADS[road]({
        page,
        player,
        game,
        cells: this.cells,
        dangers: this.dangers,
      });
      if (!beginning) {
        this.restoreSnapshot();
        return null;
      }
      story = `${road} ${JSON.stringify(beginning)}`;
      const answers = [...(beginning.answers ?? []), ...(await player.answerAll())];
      const plan = { ...beginning, answers };
      story = `${road} ${JSON.stringify(plan)}`;
      const { told, hero } = game;
      const pack = await game.listPack();
      game.restoreSnapshot();
      const terminal = await game.play(plan);
      const { told: meant, hero: meantHero } = game;
      const meantPack = await game.listPack();
      this.restoreSnapshot();
      compare(told, meant);
      if (terminal.missedLines.length > 0)
        throw new Error(`The game doesn't offer "${terminal.missedLines[0]}".`);
      compare(describeHero(hero, pack), describeHero(meantHero, meantPack));
      if (plan.thing && !terminal.hasGivenThing) this.expectUse(plan.thing.letter, pack);
      return null;
    } catch (error) {
      return new Error(`${this.description}: ${story}\n${error instanceof Error ? error.message : error}`);
    }
  }

  /** Where the game asks for no thing, it may refuse, but not take another one. */
  private expectUse(letter: string, pack: ReadonlyMap<string, string>): void {
    const changed = [...this.pack.keys()].filter((each) => pack.get(each) !== this.pack.get(each));
    if (changed.length === 0 || changed.includes(letter)) return;
    throw new Error(`${letter} was chosen, and ${changed.join()} was used.`);
  }
}

function describeHero({ x, y }: MapCell, pack: ReadonlyMap<string, string>): string[] {
  return [`The hero is at ${x},${y}.`, ...Array.from(pack, ([letter, text]) => `${letter} - ${text}`)];
}

function compare(done: readonly string[], meant: readonly string[]): void {
  const place = done.findIndex((text, index) => text !== meant[index]);
  const index = place < 0 ? done.length : place;
  if (index === done.length && done.length === meant.length) return;
  const show = (texts: readonly string[]) => texts.slice(Math.max(0, index - 2), index + 3).join(' / ');
  throw new Error(`There was\n  ${show(done)}\nwhere the player meant\n  ${show(meant)}`);
}
