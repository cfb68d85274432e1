import { readdirSync, readFileSync } from 'node:fs';
import { type ESTree, parseSync, Visitor } from 'vite';
import { expect, test } from 'vitest';

// Every file can write to the store, but each field has one file that does. All others call the functions of that file.

const ROOT = new URL('.', import.meta.url);

/** What an update consists of, be it an object or a function that returns one. */
function findChanges(update: ESTree.Node): ESTree.Node[] {
  if (update.type === 'ArrowFunctionExpression') return findChanges(update.body);
  if (update.type === 'ParenthesizedExpression') return findChanges(update.expression);
  if (update.type === 'BlockStatement') return update.body.flatMap(findChanges);
  if (update.type === 'ReturnStatement') return update.argument ? findChanges(update.argument) : [];
  if (update.type === 'VariableDeclaration') return [];
  if (update.type !== 'ObjectExpression') return [update];
  return update.properties.map((change) => (change.type === 'Property' ? change.key : change.argument));
}

/** By their names, and records of several fields by theirs. */
function listWrittenFields(file: string): Set<string> {
  const source = readFileSync(new URL(file, ROOT), 'utf8');
  const getText = ({ start, end }: ESTree.Node) => source.slice(start, end);
  const fields = new Set<string>();
  new Visitor({
    CallExpression(call) {
      if (getText(call.callee) !== 'appStore.setState') return;
      for (const change of findChanges(call.arguments[0])) fields.add(getText(change));
    },
  }).visit(parseSync(file, source).program);
  return fields;
}

test('each field of the state is written by one file', () => {
  const writers: Record<string, string[]> = {};
  for (const file of readdirSync(ROOT, { recursive: true, encoding: 'utf8' })) {
    if (!/\.tsx?$/.test(file) || /\.test\.|-fixture\./.test(file)) continue;
    for (const field of listWrittenFields(file)) writers[field] = [...(writers[field] ?? []), file];
  }
  expect(Object.keys(writers).length, 'the calls are understood').toBeGreaterThan(50);
  expect(Object.entries(writers).filter(([, files]) => files.length > 1)).toEqual([]);
});
