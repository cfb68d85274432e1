/*
 * Supplies the Brazilian Portuguese wording for the game updater, from checking for releases to
 * downloading, cancelling and reporting the result. Fixed messages are plain strings, while
 * messages with a changing part are arrow functions that take the value and return the finished
 * sentence. The English module is imported as a type only, so it shapes and checks this object at
 * compile time without being loaded at run time by this import.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/updates';

/**
 * Keys are the contract with the English tree and stay in English; only the values are translated.
 * Parameter types in the functions below are not written out because they are inferred from the
 * matching English entries.
 */
export const update: PartialTree<typeof english.update> = {
  loading: {
    startupData: 'Carregando dados iniciais...',
    tileset: 'Carregando conjunto de tiles...',
    runtime: 'Iniciando runtime local...',
  },
  runtimeStoppedBeforeStartup: 'O runtime local do NetHack parou antes de terminar de iniciar.',
  preparingDownload: 'Preparando download...',
  idleStatus: 'Nenhuma atualização em andamento.',
  // Takes the position first and the total second: 2 and 5 give "Arquivo 2 de 5". Swapping them
  // would still produce a plausible sentence, so the order matters.
  fileProgress: (number, count) => `Arquivo ${number} de ${count}`,
  unexpectedCheckFailure: 'Falha inesperada ao verificar atualizações.',
  cancelRequested: 'Cancelando a atualização...',
  stoppingActiveDownloadTask: 'Parando o download...',
  unableToCancelDownload: 'Não foi possível cancelar o download.',
  noActiveDownloadToCancel: 'Não há download para cancelar.',
  startingDownload: 'Iniciando download...',
  canceled: 'Atualização cancelada.',
  unableToDownloadAndApply: 'Não foi possível baixar e aplicar a atualização.',
  failed: 'A atualização falhou.',
  latestAlreadyInstalled: 'A atualização mais recente já está instalada.',
  downloadComplete: 'Download concluído.',
  nothingAppliedTryAgain: 'Nada foi atualizado. Tente de novo.',
  noFilesApplied: 'Nenhum arquivo foi atualizado.',
  unexpectedFailure: 'Falha inesperada na atualização.',
  checkingForUpdates: 'Verificando lançamentos do GitHub...',
  unsupportedPlatform: 'Atualizações não estão disponíveis nesta plataforma.',
  latestAlreadyInstalledOptions: 'Você já tem a versão mais recente do jogo.',
  oneUpdateAvailable: 'Há uma versão mais nova do jogo disponível. Deseja atualizar?',
  // The noun, adjective and verb are fixed in the plural, so this wording suits counts such as 3
  // ("3 versões mais novas..."). A single update has its own string in oneUpdateAvailable.
  manyUpdatesAvailable: (count) => `${count} versões mais novas do jogo estão disponíveis. Deseja atualizar?`,
  // The reason is inserted as received, after the colon, so it appears in whatever language it was
  // supplied in. unexpectedCheckFailure is the wording that needs no reason.
  updateCheckFailed: (reason) => `Falha ao verificar lançamentos do GitHub: ${reason}`,
};
