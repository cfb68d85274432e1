/*
 * Holds the Portuguese text of the windows used during play: text entry, questions, directions,
 * character information, inventory, dropping items, choosing a position and the menu for a map
 * square. Each window has its own exported object, which the dialogs module files under a shorter
 * key. Most values are fixed strings, and the few functions only insert numbers that the caller
 * has already worked out. Several windows carry alternative hints, because the keys or gestures to
 * mention depend on the input method.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-dialogs';

/**
 * The ok entry reads "Confirmar" rather than a literal OK, so the key describes the button's role
 * and not its text.
 */
export const textInputDialog: PartialTree<typeof english.textInputDialog> = {
  cancelLabel: 'Cancelar entrada de texto',
  placeholder: 'Digite o texto',
  ok: 'Confirmar',
  space: 'Espaço',
  erase: 'Apagar',
};

/**
 * The amountLabel and amount keys share the text "Quantidade" but remain separate entries, so one
 * can be reworded without the other. The choices branch gives wording for ready-made answers, such
 * as a ring finger or the ground.
 */
export const questionDialog: PartialTree<typeof english.questionDialog> = {
  cancelPrompt: 'Cancelar prompt',
  selectAll: 'Selecionar tudo',
  deselectAll: 'Desmarcar tudo',
  amountLabel: 'Quantidade',
  amount: 'Quantidade',
  amountDefault: 'Quantidade padrão',
  clearAmount: 'Limpar quantidade',
  decreaseAmount: 'Diminuir a quantidade em um',
  increaseAmount: 'Aumentar a quantidade em um',
  // Neither number is adjusted, so the page must already count from one: (2, 5) gives "Página 2 /
  // 5".
  page: (page, count) => `Página ${page} / ${count}`,
  pageHintMultiple: 'Use < e > para mudar de página. Pressione ESC para cancelar',
  pageHintSingle: 'Pressione ESC para cancelar',
  choices: {
    leftRingFinger: 'Anelar esquerdo',
    rightRingFinger: 'Anelar direito',
    here: 'Aqui',
    onGround: 'No chão',
    eligibleItems: 'Itens possíveis',
    allInventory: 'Todo o inventário',
    gold: 'Ouro',
    bareHands: 'Mãos vazias',
    nothing: 'Nada',
  },
};

/**
 * The < and > in up and down are the keys that the direction help texts also mention, so they
 * should stay when the words are changed.
 */
export const directionDialog: PartialTree<typeof english.directionDialog> = {
  question: 'Em que direção?',
  cancelLabel: 'Cancelar escolha de direção',
  up: '< Cima',
  self: 'Eu',
  down: '> Baixo',
  wheel: 'Gire a roda do mouse para escolher:',
};

/**
 * There are two closing hints: closeHint also tells the player that Ctrl+M reopens the window,
 * while closeForGoodHint leaves that out.
 */
export const infoDialog: PartialTree<typeof english.infoDialog> = {
  closeCharacter: 'Fechar janela do personagem',
  closeInformation: 'Fechar janela de informações',
  characterTitle: 'Personagem',
  experienceProgress: 'Progresso de experiência',
  // The level is shown as given, so 8 reads "Nível 8".
  levelLabel: (level) => `Nível ${level}`,
  // Takes only the points, since at the highest level there is no next threshold to show: 5000
  // gives "XP 5000 (nível máximo alcançado)".
  xpAtMaxLevel: (points) => `XP ${points} (nível máximo alcançado)`,
  // The remainder is passed in and not calculated here, so it has to agree with the other two:
  // (120, 160, 40) gives "XP 120 / 160 • faltam 40 para o próximo nível".
  xpToNextLevel: (points, threshold, needed) =>
    `XP ${points} / ${threshold} • faltam ${needed} para o próximo nível`,
  vitals: 'Sinais vitais',
  characteristics: 'Características',
  currentLimit: 'Atual / Limite',
  armorClass: 'Classe de armadura',
  currentStatus: 'Estado atual',
  noActiveStatus: 'Nenhum estado ativo.',
  currentAttributes: 'Atributos atuais',
  noTemporaryAttributes: 'Nenhum efeito temporário nos atributos.',
  characterActions: 'Ações do personagem',
  inventory: 'Inventário',
  inventoryDetail: 'Abre os itens que você carrega',
  closeHint: 'Pressione ESPAÇO, ENTER ou ESC para fechar. Pressione Ctrl+M para reabrir.',
  closeForGoodHint: 'Pressione ESPAÇO, ENTER ou ESC para fechar.',
  infoTitleFallback: 'Informações do NetHack',
  noDetails: '(Sem detalhes)',
};

/**
 * The hints are in double quotes because they show the 'i' key in single ones. The
 * closeHintWithContext text adds that selecting an item reveals its actions.
 */
export const inventoryDialog: PartialTree<typeof english.inventoryDialog> = {
  closeLabel: 'Fechar inventário',
  title: 'INVENTÁRIO',
  empty: 'Seu inventário está vazio.',
  unknownItem: 'Item desconhecido',
  closeHint: "Pressione ENTER, ESC ou 'i' para fechar.",
  closeHintWithContext: "Selecione um item para ver suas ações. Pressione ENTER, ESC ou 'i' para fechar",
};

/**
 * The onlyStackedItems text explains when dropping part of a stack is available, so it belongs
 * with the two amount entries.
 */
export const inventoryDropMenuDialog: PartialTree<typeof english.inventoryDropMenuDialog> = {
  title: 'Largar',
  dropType: 'Largar por tipo',
  dropAmount: 'Largar quantidade',
  dropSpecificAmount: 'Largar uma quantidade específica',
  onlyStackedItems: 'Disponível só para itens empilhados',
};

/**
 * The four button texts cover jumping to either end of the range and moving by one.
 */
export const inventoryDropCountDialog: PartialTree<typeof english.inventoryDropCountDialog> = {
  title: 'Largar quantos desta pilha?',
  // The lower bound is fixed at 1 in the sentence and only the upper one varies: 12 gives "Escolha
  // uma quantidade entre 1 e 12."
  chooseAmount: (largest) => `Escolha uma quantidade entre 1 e ${largest}.`,
  ariaLabel: 'Quantidade a largar',
  setMinimum: 'Largar a quantidade mínima',
  decrease: 'Largar um a menos',
  increase: 'Largar um a mais',
  setMaximum: 'Largar a quantidade máxima',
};

/**
 * The general desktop and mobile hints describe two steps, moving the selection and then
 * confirming on the same square. The travel hints are worded apart because there the player picks
 * a destination, by a click on desktop or by a swipe and then a tap on mobile.
 */
export const positionPromptDialog: PartialTree<typeof english.positionPromptDialog> = {
  closeLabel: 'Fechar escolha de posição',
  desktopHint:
    'Use os controles de movimento ou clique em um quadrado para mover a seleção. Clique de novo no quadrado selecionado ou pressione Enter para confirmar.',
  mobileHint:
    'Use os controles de movimento ou toque em um quadrado para mover a seleção. Toque de novo no quadrado selecionado ou pressione Enter para confirmar.',
  controllerHint: 'Mova a seleção com o DPAD ou o analógico esquerdo.',
  travelDesktopHint:
    'Clique no lugar aonde quer ir ou mova a seleção com os controles de movimento e pressione Enter.',
  travelMobileHint: 'Deslize o dedo para mover a seleção e depois toque para ir até lá.',
  firstPersonHint:
    'Use os controles de movimento ou a roda do mouse para mover a seleção. Clique ou pressione Enter para confirmar.',
};

/**
 * The stair entries show their keys in brackets, < for going up and > for going down, matching the
 * symbols in directionDialog.
 */
export const tileContextMenuDialog: PartialTree<typeof english.tileContextMenuDialog> = {
  goHere: 'Ir para cá',
  run: 'Correr',
  attack: 'Atacar',
  force: 'Forçar',
  fire: 'Disparar',
  close: 'Fechar',
  ascend: 'Subir (<)',
  descend: 'Descer (>)',
};
