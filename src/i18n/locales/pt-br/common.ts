/*
 * Holds short Portuguese words for general use, such as button captions and progress states, as
 * plain fixed strings.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/common';

/**
 * The endings in "..." mark work in progress, as in "Baixando...", unlike the finished actions
 * beside them.
 */
export const common: PartialTree<typeof english.common> = {
  appName: 'Vorlith',
  confirm: 'Confirmar',
  cancel: 'Cancelar',
  close: 'Fechar',
  back: 'Voltar',
  yes: 'Sim',
  no: 'Não',
  delete: 'Excluir',
  edit: 'Editar',
  done: 'Concluir',
  resetToDefaults: 'Restaurar padrões',
  later: 'Mais tarde',
  checking: 'Verificando...',
  downloading: 'Baixando...',
  canceling: 'Cancelando...',
  none: 'Nenhum',
  off: 'Desativado',
  normal: 'Normal',
  fps: 'FPS',
};
