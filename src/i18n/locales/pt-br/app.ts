/*
 * Builds the app branch of the Portuguese strings. A few short texts are written in place, and the
 * larger groups come from sibling modules and are attached unchanged. The locale's root overlay
 * then picks up the finished object, so a group imported here but not listed in the object would
 * never reach it.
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

export const app: PartialTree<typeof english.app> = {
  unknownTime: 'Horário desconhecido',
  // The # is added here, so the name must come without it: "foo" gives "O comando #foo não
  // existe."
  unknownCommand: (name) => `O comando #${name} não existe.`,
  noSafeWay: 'Não há caminho seguro até lá.',
  firstPersonTouch: 'Deslize o dedo no lado esquerdo para andar e no direito para olhar.',
  debugSession: {
    possibleCrash: 'possível falha',
    active: 'ativa',
  },
  debugLogs: {
    // The parameter order matters, because taps and needed would swap without any visible error:
    // ("12", 3, 7) gives "Build 12. Progresso da opção oculta do log de depuração: 3 de 7."
    buildLabelAria: (build, taps, needed) =>
      `Build ${build}. Progresso da opção oculta do log de depuração: ${taps} de ${needed}.`,
    enabledToast: 'Log de depuração ativado',
    enabledLogEntry: 'Log de depuração ativado pelo easter egg no rótulo da build, na tela inicial.',
    openLink: 'Ver logs de depuração',
    clearedLogEntry: 'Logs de depuração salvos apagados pelo usuário.',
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
