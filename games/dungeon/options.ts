// The option list that the page hands over before the game starts.
import { sys_getenv } from './host-imports';
import { readText, writeText } from './port/wire';

export class Options {
  name: string = '';
  role: string = '';
  race: string = '';
  gender: string = '';
  alignment: string = '';
  playMode: string = 'normal';
  numberPad: bool = false;
  /** "", "IBMgraphics" or "DECgraphics". */
  symbolSet: string = '';
  autoPickup: bool = false;
  pickupTypes: string = '';
  pickupThrown: bool = true;
  autoOpen: bool = true;
  autoQuiver: bool = false;
  pushWeapon: bool = false;
  legacy: bool = true;
  tutorial: bool = false;
  checkpoint: bool = false;
  safePet: bool = true;
  confirm: bool = true;
  verbose: bool = true;
  tombstone: bool = true;
  mentionWalls: bool = false;
  restOnSpace: bool = false;
  implicitUncursed: bool = true;
  sortPack: bool = true;
  pileLimit: i32 = 5;
  petType: string = '';
  dogName: string = '';
  catName: string = '';
  horseName: string = '';
  fruit: string = 'slime mold';
  /** Fixes the dungeon and all luck in it; 0 takes the clock. */
  seed: i32 = 0;
}

export const options = new Options();

const NAME_BYTES = 32;
const VALUE_BYTES = 4096;
const variableName: usize = memory.data(32, 8);
const variableValue: usize = memory.data(4096, 8);

function readVariable(name: string): string {
  writeText(variableName, name, NAME_BYTES);
  return sys_getenv(variableName, variableValue, VALUE_BYTES) < 0 ? '' : readText(variableValue);
}

function setSwitch(name: string, isOn: bool): void {
  if (name == 'autopickup') options.autoPickup = isOn;
  else if (name == 'pickup_thrown') options.pickupThrown = isOn;
  else if (name == 'autoopen') options.autoOpen = isOn;
  else if (name == 'autoquiver') options.autoQuiver = isOn;
  else if (name == 'pushweapon') options.pushWeapon = isOn;
  else if (name == 'legacy') options.legacy = isOn;
  else if (name == 'tutorial') options.tutorial = isOn;
  else if (name == 'checkpoint') options.checkpoint = isOn;
  else if (name == 'safe_pet') options.safePet = isOn;
  else if (name == 'confirm') options.confirm = isOn;
  else if (name == 'verbose') options.verbose = isOn;
  else if (name == 'tombstone') options.tombstone = isOn;
  else if (name == 'mention_walls') options.mentionWalls = isOn;
  else if (name == 'rest_on_space') options.restOnSpace = isOn;
  else if (name == 'implicit_uncursed') options.implicitUncursed = isOn;
  else if (name == 'sortpack') options.sortPack = isOn;
  else if (name == 'number_pad') options.numberPad = isOn;
  else if (name == 'ibmgraphics') options.symbolSet = isOn ? 'IBMgraphics' : '';
  else if (name == 'decgraphics') options.symbolSet = isOn ? 'DECgraphics' : '';
}

/** Pages pass only options that they know, so the fruit's name may carry the seed: "seed 7". */
function setFruit(value: string): void {
  const number = value.startsWith('seed ') ? <i32>parseInt(value.substring(5), 10) : 0;
  if (number > 0) options.seed = number;
  else options.fruit = value;
}

function setValue(name: string, value: string): void {
  if (name == 'name') options.name = value;
  else if (name == 'role' || name == 'character') options.role = value;
  else if (name == 'race') options.race = value;
  else if (name == 'gender') options.gender = value;
  else if (name == 'align' || name == 'alignment') options.alignment = value;
  else if (name == 'playmode') options.playMode = value;
  else if (name == 'number_pad') options.numberPad = value != '0' && value != '-1';
  else if (name == 'symset') options.symbolSet = value;
  else if (name == 'pickup_types') options.pickupTypes = value;
  else if (name == 'pile_limit') options.pileLimit = <i32>parseInt(value, 10);
  else if (name == 'pettype') options.petType = value;
  else if (name == 'dogname') options.dogName = value;
  else if (name == 'catname') options.catName = value;
  else if (name == 'horsename') options.horseName = value;
  else if (name == 'fruit') setFruit(value);
  else if (name == 'seed') options.seed = <i32>parseInt(value, 10);
}

export function readOptions(): void {
  const entries = readVariable('NETHACKOPTIONS').split(',');
  for (let i = 0; i < entries.length; i++) {
    const entry = entries[i].trim();
    const colon = entry.indexOf(':');
    if (colon > 0) {
      setValue(entry.substring(0, colon).trim().toLowerCase(), entry.substring(colon + 1).trim());
    } else if (entry.startsWith('!')) {
      setSwitch(entry.substring(1).trim().toLowerCase(), false);
    } else {
      setSwitch(entry.toLowerCase(), true);
    }
  }
}
