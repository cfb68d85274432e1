// The end of a game: last questions, the tombstone, the score files, and out.

import { addThings } from './commands/choose-thing';
import { countVanquished, showAttributes, showConduct, showOverview, showVanquished } from './commands/pages';
import { revive } from './creatures/harm';
import { partingWord, roleName } from './creatures/roles';
import { Ending, game, How, KillerFormat } from './game';
import { sys_exit } from './host-imports';
import { identifyAll } from './items/identify';
import { Menu, Pick } from './port/menu';
import { ask, showGame } from './port/screen';
import { setEnding, setKiller, setPlayMode } from './port/shared-variables';
import { say } from './port/story';
import {
  Awaited,
  closeWindows,
  createWindow,
  displayWindow,
  putLine,
  rawPrint,
  readMessages,
  showTombstone,
  TEXT_WINDOW,
} from './port/window-port';
import { removeCheckpoint, saveGame } from './saving/save';
import { finalScore, nowInSeconds, writeScores } from './saving/score';
import { capital, counted, withArticle } from './words';
import { depthOf, dungeonName } from './world/dungeon-plan';

const YES: i32 = 121;
const QUIT: i32 = 113;

const MANNERS: StaticArray<string> = [
  'killed by',
  'choked on',
  'poisoned by',
  'died of',
  'drowned in',
  'burned by',
  'dissolved in',
  'crushed to death by',
  'petrified by',
  'turned to slime by',
  'killed by',
];

/** "killed by an orc", as score files and messages have it. */
function deathText(ending: Ending): string {
  if (ending.how > How.Genocided) return ending.killer;
  const name = ending.format == KillerFormat.Article ? withArticle(ending.killer) : ending.killer;
  return `${MANNERS[ending.how]} ${name}`;
}

function verbOf(how: i32): string {
  if (how == How.Quit) return 'quit';
  if (how == How.Escaped) return 'escaped';
  return how == How.Ascended ? 'ascended' : 'died';
}

/** True while the player still wants to hear more. */
function offerPage(question: string, page: i32): bool {
  const answer = ask(question, 'ynq', 110, Awaited.Report);
  if (answer == YES) {
    if (page == 0) showAttributes(true);
    else if (page == 1) showVanquished();
    else if (page == 2) showConduct();
    else showOverview();
  }
  return answer != QUIT;
}

function showPossessions(): void {
  const pack = game.hero.pack;
  if (pack.length == 0) return;
  const menu = new Menu(null);
  addThings(menu, pack);
  menu.show(Pick.One, Awaited.Report);
}

function askLastQuestions(ending: Ending): void {
  const hasMore = game.hero.pack.length > 0;
  if (hasMore) {
    const question =
      ending.how < How.Panicked
        ? 'Do you want your possessions identified?'
        : `Do you want to see what you had when you ${verbOf(ending.how)}?`;
    const answer = ask(question, 'ynq', 110, Awaited.Report);
    if (answer == QUIT) return;
    if (answer == YES) {
      identifyAll(false);
      showPossessions();
    }
  }
  if (!offerPage('Do you want to see your attributes?', 0)) return;
  if (countVanquished() > 0 && !offerPage('Do you want an account of creatures vanquished?', 1)) return;
  if (!offerPage('Do you want to see your conduct?', 2)) return;
  offerPage('Do you want to see the dungeon overview?', 3);
}

function addSummary(ending: Ending): void {
  const hero = game.hero;
  const points = counted(finalScore(ending.how), 'point');
  putLine(TEXT_WINDOW, 0, '');
  putLine(TEXT_WINDOW, 0, `${partingWord()} ${game.name} the ${roleName()}...`);
  const place = `${dungeonName(game.level.dungeon)} on dungeon level ${depthOf(game.level)}`;
  const verb = ending.how == How.Escaped ? 'escaped from ' : `${verbOf(ending.how)} in `;
  putLine(TEXT_WINDOW, 0, `You ${verb}${place} with ${points},`);
  putLine(TEXT_WINDOW, 0, `and ${counted(hero.gold, 'piece of gold')}, after ${counted(game.turn, 'move')}.`);
}

/** In the two modes for trying things out nobody has to die. */
function mayBeSpared(ending: Ending): bool {
  return (game.isDebugMode || game.isExploreMode) && ending.how < How.Panicked;
}

function isSpared(): bool {
  if (ask('Die?', 'yn', 110) == YES) return false;
  say('Then live on.  That was close enough.');
  revive();
  game.ending = null;
  return true;
}

/** From here on the game can't be resumed, wherever the player stops reading. */
function bury(ending: Ending): void {
  writeScores(ending.how, deathText(ending));
  removeCheckpoint();
}

/** Comes back only when the hero lives on. */
export function finishGame(): void {
  const ending = game.ending!;
  const isCertain = !mayBeSpared(ending);
  if (ending.how == How.Panicked) {
    // The last checkpoint stays: nobody has to lose his hero by a fault of the game.
    closeWindows('The game has come to a sudden end.');
    sys_exit(0);
  }
  if (isCertain) bury(ending);
  if (ending.how < How.Panicked) say('You die...');
  if (!isCertain) {
    if (isSpared()) return;
    bury(ending);
  }
  setKiller(ending.killer, ending.format, game.hero.gold);
  setPlayMode(game.isDebugMode, game.isExploreMode);
  setEnding(ending.how, ending.how < How.Panicked, `${partingWord()}, ${game.name}!`);
  showGame();
  askLastQuestions(ending);
  const text = deathText(ending);
  rawPrint(`${capital(text)}.`);
  createWindow(TEXT_WINDOW);
  showTombstone(TEXT_WINDOW, ending.how, nowInSeconds());
  addSummary(ending);
  displayWindow(TEXT_WINDOW, true);
  // Three empty lines in a row tell the page that all is over.
  rawPrint('');
  rawPrint('');
  rawPrint('');
  closeWindows('');
  sys_exit(0);
}

/** Comes back only when the game could not be written. */
export function saveAndLeave(): void {
  game.playedBefore += nowInSeconds() - game.restartedAt;
  game.messages = readMessages();
  if (!saveGame()) {
    say('Cannot open save file.  The game goes on.');
    return;
  }
  removeCheckpoint();
  closeWindows('Be seeing you...');
  sys_exit(0);
}
