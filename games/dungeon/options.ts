// The option list that the page hands over before the game starts, by the names that the page uses.
import { sys_getenv } from './host-imports';
import { setChangedOptions } from './port/shared-variables';
import { readText, writeText } from './port/wire';

/** Switches that are on unless the page turns them off. */
const ON_AT_FIRST: string =
  'autoopen,confirm,implicit_uncursed,legacy,pickup_thrown,safe_pet,sortpack,verbose';
const switches: Map<string, bool> = new Map();
const values: Map<string, string> = new Map();
const changes: Map<string, bool> = new Map();

export function hasOption(name: string): bool {
  return switches.has(name) ? switches.get(name) : ON_AT_FIRST.split(',').includes(name);
}

export function setOption(name: string, isOn: bool): void {
  switches.set(name, isOn);
}

/** For what the player sets in the game: the page keeps it with the hero. */
export function changeOption(name: string, isOn: bool): void {
  setOption(name, isOn);
  changes.set(name, isOn);
  const names = changes.keys();
  let list = '';
  for (let i = 0; i < names.length; i++) list += `${changes.get(names[i]) ? '' : '!'}${names[i]}\n`;
  setChangedOptions(list);
}

export function optionValue(name: string, unset: string = ''): string {
  return values.has(name) ? values.get(name) : unset;
}

const NAME_BYTES = 32;
const VALUE_BYTES = 4096;
const variableName: usize = memory.data(32, 8);
const variableValue: usize = memory.data(4096, 8);

function readVariable(name: string): string {
  writeText(variableName, name, NAME_BYTES);
  return sys_getenv(variableName, variableValue, VALUE_BYTES) < 0 ? '' : readText(variableValue);
}

function setValue(name: string, value: string): void {
  // Pages pass only options that they know, so the fruit's name may carry the seed: "seed 7".
  const isSeed = name == 'fruit' && value.startsWith('seed ') && parseInt(value.substring(5), 10) > 0;
  if (isSeed) values.set('seed', value.substring(5));
  else if (name == 'number_pad') setOption(name, value != '0' && value != '-1');
  else values.set(name, value);
}

export function readOptions(): void {
  const entries = readVariable('NETHACKOPTIONS').split(',');
  for (let i = 0; i < entries.length; i++) {
    const entry = entries[i].trim();
    const colon = entry.indexOf(':');
    if (colon > 0) {
      setValue(entry.substring(0, colon).trim().toLowerCase(), entry.substring(colon + 1).trim());
    } else if (entry.startsWith('!')) {
      setOption(entry.substring(1).trim().toLowerCase(), false);
    } else {
      setOption(entry.toLowerCase(), true);
    }
  }
  const kept = readVariable('HERO_OPTIONS').split('\n');
  for (let i = 0; i < kept.length; i++) {
    if (kept[i] != '') changeOption(kept[i].replace('!', ''), !kept[i].startsWith('!'));
  }
}
