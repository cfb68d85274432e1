import { hasRealGame } from '../games/game-files';
import { RUNTIME_VERSIONS, type RuntimeVersion } from '../src/config/runtime-version';
import { LastingDatabases } from '../src/runtime/worker/files/database-fixture';
import { Arena } from './fights-trial/arena';
import { WAYS, type Way } from './fights-trial/ways';
import { quietConsole } from './trial-parts/quiet-console';

// Lets the heroes of the real games slay their foes by all means, and others do it, and looks whether the record of the
// run has the same numbers as the game. By hand, with so many rounds: npx tsx scripts/fights-trial.ts 20

const sum = (numbers: Iterable<number>) => [...numbers].reduce((total, each) => total + each, 0);

/** Gives what is wrong. */
async function judge(arena: Arena, { name, countsAs, fight }: Way): Promise<string[]> {
  const read = async () => {
    const died = await arena.countVanquished();
    const byOthers = arena.deaths.filter(({ killerId }) => killerId !== 0).length;
    return { ...arena.record, died, byHero: died - byOthers };
  };
  const before = await read();
  await fight(arena);
  const after = await read();
  const byHero = after.byHero - before.byHero;
  const recorded = sum(after.kills.values()) - sum(before.kills.values());
  const told = after.toldKills.length - before.toldKills.length;
  const faults: string[] = [];
  if (after.died === before.died || (countsAs && byHero === 0)) faults.push(`${name}: nobody has died`);
  if (recorded !== byHero || told !== byHero)
    faults.push(`${name}: the record has ${recorded} kills, the timeline ${told} and the game ${byHero}`);
  for (const [label, count] of after.kills)
    if (countsAs?.test(label) === false && count !== before.kills.get(label))
      faults.push(`${name} counts as ${label}`);
  return faults;
}

/** Gives what is wrong, and how many have died. */
export async function runFightsTrial(version: RuntimeVersion, round = 0) {
  new LastingDatabases();
  const faults: string[] = [];
  let deaths = 0;
  for (const [hero, ways] of WAYS) {
    const arena = await Arena.start(version, hero, round);
    for (const way of ways) faults.push(...(await judge(arena, way)));
    const died = await arena.countVanquished();
    if (arena.deaths.length !== died)
      faults.push(`${hero.role}: ${arena.deaths.length} deaths were reported, and ${died} have died`);
    deaths += died;
  }
  return { faults, deaths };
}

if (process.argv[1]?.endsWith('fights-trial.ts')) {
  quietConsole();
  for (const version of RUNTIME_VERSIONS.filter(hasRealGame)) {
    for (let round = 0; round < Number(process.argv[2] ?? 5); round += 1) {
      const { faults, deaths } = await runFightsTrial(version, round);
      process.stdout.write(`${version}, round ${round}: ${deaths} deaths\n${faults.join('\n')}\n`);
    }
  }
}
