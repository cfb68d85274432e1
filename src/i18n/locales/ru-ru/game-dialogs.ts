/*
 * Holds the Russian text of the in-game dialogs: text entry, questions, directions, hero
 * information, inventory, dropping items, picking a position and the menu for a map tile. Each
 * dialog has its own exported object, checked against the English object of the same name. Most
 * entries are constants, and the few functions only insert numbers that the caller has already
 * worked out. Hints that name keys describe behaviour implemented elsewhere, so they must be kept
 * in step with the real key handling.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-dialogs';

/**
 * cancelLabel describes cancelling the text entry as a whole, while erase is the caption for
 * deleting what was typed.
 */
export const textInputDialog: PartialTree<typeof english.textInputDialog> = {
  cancelLabel: 'Отменить ввод текста',
  placeholder: 'Введите текст',
  ok: 'ОК',
  space: 'Пробел',
  erase: 'Стереть',
};

/**
 * Covers item selection, amounts and paging in one object. The two page hints differ because < and
 * > are worth mentioning only when there is more than one page; both keep ESC for cancelling. The
 * choices branch names answers by meaning, such as leftRingFinger, rather than by the key that
 * selects them.
 */
export const questionDialog: PartialTree<typeof english.questionDialog> = {
  cancelPrompt: 'Отменить вопрос',
  selectAll: 'Выбрать всё',
  deselectAll: 'Снять выбор',
  amountLabel: 'Количество',
  amount: 'Количество',
  amountDefault: 'Количество по умолчанию',
  clearAmount: 'Сбросить количество',
  decreaseAmount: 'Уменьшить количество на один',
  increaseAmount: 'Увеличить количество на один',
  // Current page first, total second: 2 and 5 give "Страница 2 / 5". The page is printed as given,
  // so a zero-based index would have to be raised by one before the call.
  page: (page, count) => `Страница ${page} / ${count}`,
  pageHintMultiple: 'Листайте страницы клавишами < и >. Нажмите ESC для отмены',
  pageHintSingle: 'Нажмите ESC для отмены',
  choices: {
    leftRingFinger: 'Левый безымянный палец',
    rightRingFinger: 'Правый безымянный палец',
    here: 'Здесь',
    onGround: 'На земле',
    eligibleItems: 'Подходящие предметы',
    allInventory: 'Весь инвентарь',
    gold: 'Золото',
    bareHands: 'Голые руки',
    nothing: 'Ничего',
  },
};

/**
 * The < and > in the up and down captions are the NetHack keys for those directions, shown as part
 * of the text, and should survive any rewording.
 */
export const directionDialog: PartialTree<typeof english.directionDialog> = {
  question: 'В каком направлении?',
  cancelLabel: 'Отменить выбор направления',
  up: '< Вверх',
  self: 'На себя',
  down: '> Вниз',
  wheel: 'Выберите колесом мыши:',
};

/**
 * closeHint and closeForGoodHint list the same closing keys, but only the first promises that
 * Ctrl+M opens the window again. Choosing between them therefore depends on whether the window can
 * be reopened. infoTitleFallback and noDetails are wording for a missing title and missing
 * content.
 */
export const infoDialog: PartialTree<typeof english.infoDialog> = {
  closeCharacter: 'Закрыть окно персонажа',
  closeInformation: 'Закрыть окно сведений',
  characterTitle: 'Персонаж',
  experienceProgress: 'Набранный опыт',
  // Prints the number after the word, so Russian needs no ending that agrees with it: 7 gives
  // "Уровень 7".
  levelLabel: (level) => `Уровень ${level}`,
  // Takes only the points, because at the maximum level there is no next threshold to show or
  // count down to.
  xpAtMaxLevel: (points) => `XP ${points} (достигнут максимальный уровень)`,
  // The remainder is passed in, not calculated from the other two values. With 150 points, a
  // threshold of 160 and 10 needed, the text is "XP 150 / 160 • до следующего уровня: 10";
  // inconsistent arguments would be shown as they are.
  xpToNextLevel: (points, threshold, needed) =>
    `XP ${points} / ${threshold} • до следующего уровня: ${needed}`,
  vitals: 'Здоровье',
  characteristics: 'Характеристики',
  currentLimit: 'Текущее / предел',
  armorClass: 'Класс брони',
  currentStatus: 'Текущее состояние',
  noActiveStatus: 'Особых состояний нет.',
  currentAttributes: 'Текущие свойства',
  noTemporaryAttributes: 'Временных эффектов нет.',
  characterActions: 'Действия персонажа',
  inventory: 'Инвентарь',
  inventoryDetail: 'Посмотреть, что у вас с собой',
  closeHint: 'Нажмите SPACE, ENTER или ESC, чтобы закрыть. Нажмите Ctrl+M, чтобы открыть снова.',
  closeForGoodHint: 'Нажмите SPACE, ENTER или ESC, чтобы закрыть.',
  infoTitleFallback: 'Сведения NetHack',
  noDetails: '(Нет подробностей)',
};

/**
 * The closing hints are in double quotes because they contain 'i', the key name, in single quotes.
 * closeHintWithContext adds that selecting an item reveals its commands, so it fits only where
 * that is possible.
 */
export const inventoryDialog: PartialTree<typeof english.inventoryDialog> = {
  closeLabel: 'Закрыть инвентарь',
  title: 'ИНВЕНТАРЬ',
  empty: 'Ваш инвентарь пуст.',
  unknownItem: 'Неизвестный предмет',
  closeHint: "Нажмите ENTER, ESC или 'i', чтобы закрыть.",
  closeHintWithContext:
    "Выберите предмет, чтобы увидеть его команды. Нажмите ENTER, ESC или 'i', чтобы закрыть",
};

/**
 * Separates dropping by type, by amount and by an exact amount. onlyStackedItems explains why an
 * amount choice is unavailable for an item that is not in a stack.
 */
export const inventoryDropMenuDialog: PartialTree<typeof english.inventoryDropMenuDialog> = {
  title: 'Положить',
  dropType: 'Положить по типу',
  dropAmount: 'Сколько положить',
  dropSpecificAmount: 'Положить точное количество',
  onlyStackedItems: 'Доступно только для предметов в стопке',
};

/**
 * Wording for choosing how much of one stack to drop. The four button texts describe moving to the
 * smallest or largest amount, or changing it by one.
 */
export const inventoryDropCountDialog: PartialTree<typeof english.inventoryDropCountDialog> = {
  title: 'Сколько положить из этой стопки?',
  // The lower bound of 1 is part of the sentence and only the upper bound varies: a stack of 12
  // gives "Выберите количество от 1 до 12." A changed minimum would need a change to this text
  // too.
  chooseAmount: (largest) => `Выберите количество от 1 до ${largest}.`,
  ariaLabel: 'Сколько положить',
  setMinimum: 'Положить наименьшее количество',
  decrease: 'Положить на один меньше',
  increase: 'Положить на один больше',
  setMaximum: 'Положить наибольшее количество',
};

/**
 * Hints vary by input device and by purpose. The ordinary desktop and mobile hints describe two
 * steps, selecting a tile and then clicking or tapping it again to confirm. The travel hints are
 * separate because there a click on the destination, or a tap after swiping the highlight into
 * place, is enough to go.
 */
export const positionPromptDialog: PartialTree<typeof english.positionPromptDialog> = {
  closeLabel: 'Закрыть выбор места',
  desktopHint:
    'Перемещайте выделение, как своего персонажа, или щелкните клетку. Щелкните выбранную клетку еще раз или нажмите Enter, чтобы подтвердить.',
  mobileHint:
    'Перемещайте выделение, как своего персонажа, или коснитесь клетки. Коснитесь выбранной клетки еще раз или нажмите Enter, чтобы подтвердить.',
  controllerHint: 'Перемещайте выделение крестовиной или левым стиком.',
  travelDesktopHint:
    'Щёлкните место, куда хотите пойти, или переместите выделение, как своего персонажа, и нажмите Enter.',
  travelMobileHint:
    'Проведите пальцем, чтобы переместить выделение, затем коснитесь экрана, чтобы пойти туда.',
  firstPersonHint:
    'Перемещайте выделение, как своего персонажа, или колёсиком мыши. Щёлкните или нажмите Enter, чтобы подтвердить.',
};

/**
 * Short captions for acting on a tile. The bracketed < and > repeat the NetHack keys for climbing
 * and descending, so the menu also teaches the keyboard commands.
 */
export const tileContextMenuDialog: PartialTree<typeof english.tileContextMenuDialog> = {
  goHere: 'Идти сюда',
  run: 'Бежать',
  attack: 'Атаковать',
  force: 'Взломать',
  fire: 'Выстрелить',
  close: 'Закрыть',
  ascend: 'Подняться (<)',
  descend: 'Спуститься (>)',
};
