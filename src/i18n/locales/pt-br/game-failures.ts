/*
 * Holds the Brazilian Portuguese text for two dialogs: one for games that fail to start, load or
 * keep running, and one for a game that could not be written to storage. Both objects are typed
 * against their English counterparts, which is also where the unannotated function parameters get
 * their types. The English module is a type-only import, so it is erased at build time and no
 * English text is loaded from here. Nothing here runs on its own: the entries are plain strings,
 * apart from two functions that add a reason supplied by the caller.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-failures';

/**
 * The snake_case keys under `failures` identify the kind of failure and stay untranslated; only
 * `title` and `explanation` are text. Several explanations make promises about the player's data:
 * existing saves are unchanged, no game was started, or only progress since the last checkpoint is
 * lost. Change the wording here if that behaviour changes.
 */
export const gameFailureDialog: PartialTree<typeof english.gameFailureDialog> = {
  failures: {
    not_started: {
      title: 'O NetHack não conseguiu iniciar.',
      explanation: 'Seus jogos salvos continuam como estavam.',
    },
    no_graphics: {
      title: 'Este navegador não mostra gráficos 3D.',
      explanation:
        'Ative a aceleração de hardware nas configurações do navegador e reinicie-o. Seus jogos salvos continuam como estavam.',
    },
    page_outdated: {
      title: 'O Vorlith foi atualizado.',
      explanation:
        'O site mudou enquanto esta página estava aberta. Recarregue a página para jogar. Seus jogos salvos continuam como estavam.',
    },
    not_answering: {
      title: 'O jogo não responde.',
      explanation: 'Se a conexão estiver lenta, é só esperar: ele começa sozinho assim que tudo chegar.',
    },
    storage_refused: {
      title: 'Este navegador não guarda nada deste site.',
      explanation:
        'Não seria possível salvar seu herói. Permita os dados deste site ou saia da janela anônima e tente de novo.',
    },
    files_unreadable: {
      title: 'Não foi possível ler seus jogos salvos.',
      explanation: 'Eles continuam como estavam. Para que nada tome o lugar deles, nenhum jogo foi iniciado.',
    },
    save_damaged: {
      title: 'O jogo não consegue carregar este jogo salvo.',
      explanation: 'O arquivo foi deixado como está.',
    },
    crashed: {
      title: 'O jogo parou por causa de um erro.',
      explanation: 'O que aconteceu desde o último ponto de controle foi perdido.',
    },
    left_unwritten: {
      title: 'Não foi possível salvar a última parte do seu jogo.',
      explanation: 'O que foi salvo antes continua lá.',
    },
  },
  // The text is inserted as received, so a reason in another language stays in that language:
  // 'disk full' gives "Motivo: disk full".
  reason: (text) => `Motivo: ${text}`,
  tryAgain: 'Tentar de novo',
  pageBroken: 'Esta página travou.',
  reloadPage: 'Recarregar a página',
  playWithoutSaving: 'Jogar sem salvar',
  backToSaves: 'Voltar aos jogos salvos',
  continueFromCheckpoint: 'Continuar do último ponto de controle',
};

/**
 * In these sentences "-lo" stands for "jogo" in the title, so rewording the title with a feminine
 * noun means changing them too.
 */
export const unwrittenFilesDialog: PartialTree<typeof english.unwrittenFilesDialog> = {
  title: 'Seu jogo não está salvo!',
  storageFull: 'Não há mais espaço para salvá-lo. Libere espaço neste aparelho e tente de novo.',
  // The reason ends the sentence and no full stop is added after it.
  otherReason: (reason) => `O navegador não conseguiu salvá-lo: ${reason}`,
  stillInMemory: 'Nada se perde enquanto esta página ficar aberta.',
  tryAgain: 'Tentar de novo',
  trying: 'Tentando...',
  playOn: 'Continuar jogando',
  leaveWithoutSaving: 'Sair sem salvar',
  notice: 'Não salvo',
};
