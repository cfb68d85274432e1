/*
 * Builds the Russian app group by combining a few strings written here with subgroups imported
 * from neighbouring modules. The imported objects are placed in the tree by reference under their
 * own names, so their wording is edited in the modules that define them. The result is in turn one
 * branch of the Russian overlay.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/app';
import { clientOptions } from './client-options';
import { directionHelp, inventoryContextActions, mobileActions } from './commands';
import { dialogs } from './dialogs';
import { characterStats, heroChanges, statusEffects } from './hero-status';
import { saves } from './saves';
import { soundPack } from './sound-packs';
import { tilePicker, tilesets } from './tilesets';
import { update } from './updates';

/**
 * The annotation checks the assembled tree as a whole against the English app group, so a subgroup
 * has to fit both its own type and its place here.
 */
export const app: PartialTree<typeof english.app> = {
  unknownTime: 'Время неизвестно',
  // The template adds the # itself, so the name is expected without it: "foo" gives "Команды #foo
  // нет.", while "#foo" would show two signs.
  unknownCommand: (name) => `Команды #${name} нет.`,
  noSafeWay: 'Безопасного пути туда нет.',
  firstPersonTouch: 'Слева проводите пальцем, чтобы идти, справа — чтобы осмотреться.',
  debugSession: {
    possibleCrash: 'возможный сбой',
    active: 'идёт сейчас',
  },
  debugLogs: {
    // Spoken label for the build number that also reports progress towards turning on hidden debug
    // logging. With build 12, 3 taps and 7 needed it reads "Сборка 12. Ход включения скрытого
    // журналирования отладки: 3 из 7." The function neither counts nor limits the taps; it prints
    // the numbers it is given.
    buildLabelAria: (build, taps, needed) =>
      `Сборка ${build}. Ход включения скрытого журналирования отладки: ${taps} из ${needed}.`,
    enabledToast: 'Журнал отладки включён',
    enabledLogEntry: 'Журнал отладки включён пасхалкой номера сборки на начальном экране.',
    openLink: 'Показать журналы отладки',
    clearedLogEntry: 'Сохранённые журналы отладки очищены пользователем.',
  },
  statusEffects,
  characterStats,
  heroChanges,
  directionHelp,
  inventoryContextActions,
  mobileActions,
  clientOptions,
  update,
  saves,
  tilesets,
  tilePicker,
  soundPack,
  dialogs,
};
