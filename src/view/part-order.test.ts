import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

// A part sees of the view only what its constructor's type picks. Where each uses only parts that are named before it,
// none knows those that build on it, and no change of a part goes round in a circle.

const WORLD_VIEW = new URL('world-view', import.meta.url).href;

const readSource = (address: string): string => readFileSync(new URL(`${address}.ts`), 'utf8');

/** Where the source has the name from, or the source itself. */
function findSource(name: string, address: string): string {
  const [, from] = new RegExp(`\\b${name}\\b[^;]*? from '(\\.[^']+)'`).exec(readSource(address)) ?? [];
  return from ? new URL(from, address).href : address;
}

/** The parts that a type picks, also through the types that it is made of. */
function listPickedParts(type: string, address: string): string[] {
  const picked = [...type.matchAll(/Pick<\s*WorldView,([^>]+)>/g)].flatMap(
    ([, names]) => names.match(/\w+/g) ?? [],
  );
  const others = type.replace(/Pick<\s*WorldView,[^>]+>/g, '').match(/\b[A-Z]\w+/g) ?? [];
  const further = others.flatMap((name) => {
    const source = findSource(name, address);
    const [, meaning] = new RegExp(`^(?:export )?type ${name} =([^;]+);`, 'm').exec(readSource(source)) ?? [];
    return meaning ? listPickedParts(meaning, source) : [];
  });
  return [...picked, ...further];
}

function listUsedParts(className: string): string[] {
  const address = findSource(className, WORLD_VIEW);
  const [, code = ''] = readSource(address).split(`class ${className} `);
  const [, type = ''] =
    /\n {2}constructor\(\s*(?:private )?(?:readonly )?[^:]+: (.+?),?\s*\) \{/s.exec(code) ?? [];
  return listPickedParts(type, address);
}

test('each part of the view uses only those that are named before it', () => {
  const parts = [...readSource(WORLD_VIEW).matchAll(/^ {2}readonly (\w+): (\w+)/gm)];
  const names = parts.map(([, name]) => name);
  const uses = parts.map(([, , className]) => listUsedParts(className));
  expect(uses.flat().length, 'the types are understood').toBeGreaterThan(200);
  const backward = names.flatMap((name, place) => {
    return uses[place].filter((used) => names.indexOf(used) > place).map((used) => `${name} uses ${used}`);
  });
  expect(backward).toEqual([]);
});
