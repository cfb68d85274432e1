import { register } from 'node:module';
import { parseArgs } from 'node:util';
import { hasRealGame } from '../games/game-files';
import { RUNTIME_VERSIONS } from '../src/config/runtime-version';

// Fuzzing: chooses things, places and actions at random, as the page lets the player do it, and looks whether the real
// games do the same as for somebody at a terminal who says what he means. By hand: npx tsx scripts/choices-trial.ts 5000
// Every fault names its game, and "--game 1003" begins with that. To look closer: --build slashem
// --roads pickUp,useTable --settings number_pad:0,sortpack:off --faults 20

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    game: { type: 'string', default: '1000' },
    build: { type: 'string' },
    roads: { type: 'string' },
    settings: { type: 'string' },
    faults: { type: 'string', default: '1' },
  },
});

/** Some files of the view bring their styles, which mean nothing here. */
const skipStyles = `export const load = (url, context, next) =>
  url.endsWith('.css') ? { format: 'module', source: '', shortCircuit: true } : next(url, context);`;
register(`data:text/javascript,${encodeURIComponent(skipStyles)}`);
const { runChoicesTrial } = await import('./choices-trial/trial');

const faults: Error[] = [];
for (const version of RUNTIME_VERSIONS.filter(hasRealGame)) {
  if (values.build && values.build !== version) continue;
  const played = await runChoicesTrial({
    version,
    choices: Number(positionals[0] ?? 1000),
    firstGame: Number(values.game),
    roads: values.roads?.split(','),
    settings: Object.fromEntries(values.settings?.split(',').map((entry) => entry.split(':')) ?? []),
    onFault(fault) {
      faults.push(fault);
      process.stdout.write(`${fault.message}\n\n`);
      return faults.length < Number(values.faults);
    },
  });
  process.stdout.write(`${version}: ${played} choices\n`);
}
if (faults.length > 0) process.exitCode = 1;
