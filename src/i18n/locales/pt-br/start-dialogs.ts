/*
 * Holds the Brazilian Portuguese text for the screens around a game: starting one, pausing or
 * leaving it, reading debug logs, downloading updates, and returning to the main menu after an
 * error or the end of a game. Each dialog has its own object typed against the English one, and
 * none of them depends on another. Fixed strings make up nearly all of it; the few functions
 * insert a game name, a version or a log count.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/start-dialogs';

/**
 * `cannotSave` and `heroIsLost` are separate sentences, so each has to make sense alone. Together
 * they tell the player that the browser stores nothing and that leaving loses the hero.
 */
export const pauseMenuDialog: PartialTree<typeof english.pauseMenuDialog> = {
  saveBeforeQuit: 'Deseja salvar antes de sair?',
  cannotSave: 'Seu jogo não pode ser salvo: este navegador não guarda nada deste site.',
  heroIsLost: 'Se você sair, perderá seu herói.',
  title: 'Jogo pausado',
  resume: 'Continuar',
  options: 'Opções',
  saveGame: 'Salvar jogo',
  exitToMainMenu: 'Sair para o menu principal',
  quitGame: 'Sair do jogo',
};

export const debugLogsDialog: PartialTree<typeof english.debugLogsDialog> = {
  closeLabel: 'Fechar logs de depuração',
  title: 'Logs de depuração salvos',
  hint: 'Os logs só são gravados depois que a opção oculta do log de depuração é ativada.',
  // The count comes first and the starting point second: (20, '10:00') gives "Mostrando 20
  // registros desde 10:00."
  showingEntries: (count, start) => `Mostrando ${count} registros desde ${start}.`,
  noneSaved: 'Nenhum log de depuração salvo ainda.',
  refresh: 'Atualizar',
  clearLogs: 'Limpar logs',
};

/**
 * `disabledNotice` tells the player to turn the notices back on under "Opções", so it must follow
 * any change to that menu's label.
 */
export const startupUpdateDialog: PartialTree<typeof english.startupUpdateDialog> = {
  maintenanceNotice: 'Salve seu jogo antes de atualizar.',
  summaryAvailable: 'Há uma atualização do jogo disponível.',
  summaryNone: 'Não há atualização do jogo disponível.',
  currentVersion: (version) => `Versão atual: ${version}`,
  // Names GitHub as the source so that this version is not confused with the installed one shown
  // by `currentVersion`.
  latestVersion: (version) => `Último lançamento do GitHub: ${version}`,
  disableAtStartup: 'Não mostrar mais estes avisos ao iniciar.',
  disabledNotice:
    'Os avisos de novos lançamentos ao iniciar estão desativados. Você pode ativá-los de novo em Opções.',
  clientUpgradeRequired: 'Esta atualização precisa de uma versão mais nova do cliente.',
  progressTitle: 'Baixando atualização',
  canceling: 'Cancelando...',
  noActiveTransfer: 'Nenhum download em andamento.',
  waitingForUpdater: 'Aguardando o atualizador...',
  pendingUpdates: 'Atualizações pendentes',
  payloadAvailable: 'Há uma atualização pronta para baixar.',
  downloadUpdates: 'Baixar atualizações',
  hideDetails: 'Ocultar detalhes',
  moreDetails: 'Mais detalhes',
  cancelDownload: 'Cancelar download',
};

/**
 * `falseColours` has to explain both a symptom and its remedy: the browser withholds the pixels
 * the page has drawn, the map would appear as coloured stripes, and the player must allow reading
 * and then reload. Keep both steps, in that order.
 */
export const startupDialog: PartialTree<typeof english.startupDialog> = {
  chooseVariant: 'Escolha sua variante do NetHack:',
  // The contraction "do" is fixed, so the name must read well as a masculine noun: 'NetHack' gives
  // "No lugar do NetHack, uma pequena masmorra."
  smallDungeon: (game) => `No lugar do ${game}, uma pequena masmorra.`,
  gameSaved: 'Seu jogo está salvo.',
  falseColours:
    'Este navegador esconde da página o que ela desenhou, e o mapa seria só listras coloridas. Permita a leitura pelo ícone de imagem na barra de endereço e recarregue a página.',
  options: 'Opções do Vorlith',
  quitGame: 'Sair do jogo',
  chooseSetup: 'Escolha seu personagem:',
  randomCharacter: 'Personagem aleatório',
  createCharacter: 'Criar personagem',
  loadGame: 'Carregar jogo',
  selectSavedGame: 'Selecione um jogo salvo:',
  enterRandomName: 'Digite um nome para seu personagem aleatório:',
  createCharacterPrompt: 'Crie seu personagem:',
  name: 'Nome',
  role: 'Classe',
  race: 'Raça',
  gender: 'Gênero',
  alignment: 'Alinhamento',
  startGame: 'Iniciar jogo',
};

/**
 * Closing this dialog and pressing its button are described by the same words, so change both
 * entries together.
 */
export const runtimeStartErrorDialog: PartialTree<typeof english.runtimeStartErrorDialog> = {
  closeLabel: 'Voltar ao menu principal',
  returnToMainMenu: 'Voltar ao menu principal',
};

/**
 * `reasonFallback` is a complete phrase, so it can stand where a specific reason for the end of
 * the game would go.
 */
export const newGamePromptDialog: PartialTree<typeof english.newGamePromptDialog> = {
  closeLabel: 'Fechar prompt de novo jogo',
  title: 'Voltar ao menu principal?',
  reasonFallback: 'Fim de jogo',
};
