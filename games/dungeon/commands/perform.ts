// From a command to what does it. Everything here gives whether time passes.
import { BUILD, BUILD_5 } from '../../generated/tables';
import { endGame } from '../creatures/harm';
import { saveAndLeave } from '../ending';
import { game, How, KillerFormat, Occupation } from '../game';
import { mapLevel } from '../items/reading';
import { options } from '../options';
import { confirm, redraw } from '../port/screen';
import { say } from '../port/story';
import { askExtendedCommand, displayFile, showPreviousMessages } from '../port/window-port';
import { searchAround } from '../world/searching';
import { cast, showSpells } from './casting';
import { chooseInAdvance } from './choose-thing';
import { COMMANDS, Command, DEBUG_ONLY } from './command-list';
import { closeDoor, openDoor } from './doors';
import { eat } from './eating';
import { offer, pray, turnUndead } from './faith';
import { showClass, showInUse, showInventory } from './inventory';
import { askDirection } from './keys';
import { kick } from './kicking';
import { glance, lookHere, whatIs } from './look';
import { fightAt } from './movement';
import { adjust, annotate, engrave, nameSomething } from './naming';
import { beginWork } from './occupation';
import {
  showAttributes,
  showConduct,
  showDiscoveries,
  showExtendedCommands,
  showOverview,
  showVanquished,
} from './pages';
import { drop, dropMany, loot, pickUpHere } from './pickup';
import { ride } from './riding';
import { enhance } from './skills-menu';
import {
  changeOptions,
  chat,
  chooseNumberPad,
  dip,
  help,
  invoke,
  jump,
  teleport,
  untrap,
  whatDoes,
  wipeFace,
} from './small-talk';
import { goDown, goUp } from './stairs';
import { useTechnique } from './techniques';
import { fire, throwThing } from './throwing';
import { apply, force, rub, tip } from './tools';
import { travel } from './travel';
import { quaff, read, sit } from './using';
import {
  fillQuiver,
  putOn,
  removeAccessory,
  swapWeapons,
  takeOff,
  takeOffAll,
  toggleTwoWeapon,
  wear,
  wield,
} from './wearing';
import { wish } from './wishing';
import {
  changeLevelOfHero,
  detectAll,
  identifyPack,
  makeMonsterByName,
  makeTrap,
  portLevel,
  showAnything,
  showSpecialLevels,
  showTimers,
} from './wizard';
import { zap } from './zapping';

function performExtended(): bool {
  const index = askExtendedCommand();
  if (index < 0 || index >= COMMANDS.length) return false;
  const entry = COMMANDS[index];
  if (entry.flags == DEBUG_ONLY && !game.isDebugMode) {
    say(`Unavailable command '${entry.name}'.`);
    return false;
  }
  return entry.command == Command.Extended ? false : perform(entry.command, 1);
}

function openInventory(): bool {
  const action = showInventory();
  if (action == null) return false;
  chooseInAdvance(action.thing);
  const isDone = perform(action.command, 1);
  chooseInAdvance(null);
  return isDone;
}

function quit(): bool {
  if (confirm('Really quit?')) endGame(How.Quit, 'quit', KillerFormat.Alone);
  return false;
}

function save(): bool {
  if (confirm('Really save?')) saveAndLeave();
  return false;
}

function explore(): bool {
  if (game.isExploreMode) say('You explore already.');
  else if (confirm('Explore from now on, without a score?')) {
    game.isExploreMode = true;
    say('From now on you explore, and no score is kept.');
  }
  return false;
}

/** `count` turns of searching or waiting, cut short by whatever comes up. */
function keepBusy(occupation: i32, count: i32): bool {
  if (occupation == Occupation.Searching) searchAround();
  if (count > 1) beginWork(occupation, count - 1);
  return true;
}

function performDebug(command: i32): bool {
  if (!game.isDebugMode) {
    say('Unavailable command.');
    return false;
  }
  switch (command) {
    case Command.LevelChange:
      changeLevelOfHero();
      break;
    case Command.Timeout:
      showTimers();
      break;
    case Command.WizardDetect:
      detectAll();
      break;
    case Command.WizardGenesis:
      return makeMonsterByName();
    case Command.WizardIdentify:
      identifyPack();
      break;
    case Command.WizardLevelPort:
      portLevel();
      // Levels change between turns.
      return game.nextDungeon >= 0;
    case Command.WizardMap:
      mapLevel(true);
      break;
    case Command.WizardWhere:
      showSpecialLevels();
      break;
    case Command.WizardWish:
      wish();
      break;
    case Command.WizardShow:
      showAnything();
      break;
    case Command.WizardTrap:
      makeTrap();
      break;
    default:
      endGame(How.Panicked, 'panic', KillerFormat.Alone);
  }
  return false;
}

export function perform(command: i32, count: i32): bool {
  switch (command) {
    case Command.Extended:
      return performExtended();
    case Command.ExtendedList:
      showExtendedCommands();
      return false;
    case Command.Help:
      return help();
    case Command.Adjust:
      return adjust();
    case Command.Annotate:
      return annotate();
    case Command.Apply:
      return apply();
    case Command.Attributes:
      showAttributes();
      return false;
    case Command.AutoPickup:
      options.autoPickup = !options.autoPickup;
      say(`Autopickup: ${options.autoPickup ? 'ON' : 'OFF'}.`);
      return false;
    case Command.Call:
      return nameSomething(true);
    case Command.Name:
      return nameSomething(false);
    case Command.Cast:
      return cast();
    case Command.Chat:
      return chat();
    case Command.Close:
      return closeDoor();
    case Command.Conduct:
      showConduct();
      return false;
    case Command.Dip:
      return dip();
    case Command.Down:
      return goDown();
    case Command.Up:
      return goUp();
    case Command.Drop:
      return drop();
    case Command.DropTypes:
      return dropMany();
    case Command.Eat:
      return eat();
    case Command.Engrave:
      return engrave();
    case Command.Enhance:
      return enhance();
    case Command.ExploreMode:
      return explore();
    case Command.Fight: {
      const direction = askDirection();
      return direction == null ? false : fightAt(direction.dx, direction.dy);
    }
    case Command.Fire:
      return fire();
    case Command.Force:
      return force();
    case Command.Glance:
      return glance();
    case Command.History:
      displayFile('history', true);
      return false;
    case Command.Inventory:
      return openInventory();
    case Command.InventoryClass:
      if (showClass()) showSpells();
      return false;
    case Command.Invoke:
      return invoke();
    case Command.Jump:
      return jump();
    case Command.Kick:
      return kick();
    case Command.Known:
      showDiscoveries();
      return false;
    case Command.Look:
      lookHere(true);
      return false;
    case Command.Loot:
      return loot();
    case Command.Monster:
      say('In your own shape you have no such gift!');
      return false;
    case Command.Offer:
      return offer();
    case Command.Open:
      return openDoor();
    case Command.Options:
      return changeOptions();
    case Command.Overview:
      showOverview();
      return false;
    case Command.Pay:
      say('Nobody here wants your money.');
      return false;
    case Command.Pickup:
      return pickUpHere();
    case Command.Pray:
      return pray();
    case Command.PreviousMessage:
      showPreviousMessages();
      return false;
    case Command.PutOn:
      return putOn();
    case Command.Quaff:
      return quaff();
    case Command.Quit:
      return quit();
    case Command.Quiver:
      return fillQuiver();
    case Command.Read:
      return read();
    case Command.Redraw:
      redraw();
      return false;
    case Command.Remove:
      return removeAccessory();
    case Command.Ride:
      return ride();
    case Command.Rub:
      return rub();
    case Command.Save:
      return save();
    case Command.Search:
      return keepBusy(Occupation.Searching, count);
    case Command.Wait:
      return keepBusy(Occupation.Resting, count);
    case Command.SeeAll:
      showInUse();
      return false;
    case Command.Sit:
      return sit();
    case Command.Spells:
      showSpells();
      return false;
    case Command.Swap:
      return swapWeapons();
    case Command.TakeOff:
      return takeOff();
    case Command.TakeOffAll:
      return takeOffAll();
    case Command.Technique:
      return useTechnique();
    case Command.Teleport:
      return teleport();
    case Command.Throw:
      return throwThing();
    case Command.Tip:
      return tip();
    case Command.Travel:
      return travel();
    case Command.Turn:
      return turnUndead();
    case Command.TwoWeapon:
      return toggleTwoWeapon();
    case Command.Untrap:
      return untrap();
    case Command.Vanquished:
      showVanquished();
      return false;
    case Command.Version:
      say(`A small dungeon, version ${BUILD == BUILD_5 ? '5.0' : '3'}, for pages that show the great ones.`);
      return false;
    case Command.Wear:
      return wear();
    case Command.WhatDoes:
      return whatDoes();
    case Command.WhatIs:
      return whatIs();
    case Command.Wield:
      return wield();
    case Command.Wipe:
      return wipeFace();
    case Command.Zap:
      return zap();
    case Command.NumberPad:
      return chooseNumberPad();
    default:
      return performDebug(command);
  }
}
