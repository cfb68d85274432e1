/*
 * Holds the Brazilian Portuguese text for listing, loading, overwriting and deleting saved games,
 * and for the cases where saves are unreadable or already open elsewhere. Names, dates and reasons
 * are inserted exactly as the caller passes them, so a date must be formatted beforehand.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/saves';

export const saves: PartialTree<typeof english.saves> = {
  sections: {
    manual: 'Salvamentos manuais',
    autosave: 'Salvamentos automáticos',
  },
  deleteTitle: 'Excluir jogo salvo?',
  deleteMessage: (name) => `Tem certeza de que deseja excluir ${name}?`,
  overwriteTitle: 'Sobrescrever jogo salvo?',
  // The quotation marks around the name are added here, so pass it without any.
  overwriteMessage: (name) =>
    `Já existe um jogo salvo chamado "${name}". Deseja sobrescrevê-lo com um novo personagem?`,
  loadExisting: 'Carregar jogo salvo',
  tryAgain: 'Tentar de novo',
  openElsewhere: {
    title: (build) => `${build} já está aberto`,
    // An empty or missing hero name gives "Um jogo está em andamento..."; 'Ana' gives "O jogo de
    // "Ana" está em andamento...".
    message: (heroName) =>
      `${heroName ? `O jogo de "${heroName}"` : 'Um jogo'} está em andamento em outra aba ou janela deste navegador. Continue por lá ou saia daquele jogo antes.`,
  },
  keep: {
    title: 'Guardar seus heróis',
    message:
      'Seus heróis ficam neste navegador, que pode apagá-los quando o disco encher. Ele vai perguntar se este site pode armazenar dados de forma permanente: permita, e eles ficam.',
    confirm: 'Continuar',
    decline: 'Não, obrigado',
  },
  unreadable: {
    title: 'Não foi possível ler seus jogos salvos',
    // Used when no game was started at all, while `listNote` covers a list in which only some
    // saves failed.
    message: (reason) =>
      `Um novo herói poderia tomar o lugar de um antigo, então nenhum jogo foi iniciado. Motivo: ${reason}`,
    listNote: (reason) => `Não foi possível ler alguns jogos salvos: ${reason}`,
  },
  loading: 'Carregando jogos salvos...',
  noneFound: 'Nenhum jogo salvo encontrado.',
  savedAt: (date) => `Salvo em: ${date}`,
  damaged: 'Danificado',
};
