/*
 * Supplies the Russian text for the dialogs around a game session: pause, saved debug logs, update
 * notices, the start screen, a failed start and the return to the main menu. Each dialog has its
 * own exported table, typed from the English table of the same name. Most entries are fixed
 * strings, and the few functions insert counts, versions or a game name without formatting them.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/start-dialogs';

/**
 * `saveBeforeQuit` asks whether to save, while `cannotSave` and `heroIsLost` describe the case
 * where saving is impossible and leaving loses the character. The two warnings are separate full
 * sentences, so they can be shown together or apart.
 */
export const pauseMenuDialog: PartialTree<typeof english.pauseMenuDialog> = {
  saveBeforeQuit: 'Хотите сохранить игру перед выходом?',
  cannotSave: 'Игру нельзя сохранить: этот браузер ничего не хранит для этого сайта.',
  heroIsLost: 'Если вы выйдете, ваш персонаж пропадёт.',
  title: 'Пауза',
  resume: 'Продолжить',
  options: 'Параметры',
  saveGame: 'Сохранить игру',
  exitToMainMenu: 'Выйти в главное меню',
  quitGame: 'Выйти из игры',
};

export const debugLogsDialog: PartialTree<typeof english.debugLogsDialog> = {
  closeLabel: 'Закрыть журналы отладки',
  title: 'Сохранённые журналы отладки',
  hint: 'Журналы ведутся только после включения скрытого журналирования отладки.',
  // The count comes first and the starting position second; both are numbers, so swapping them
  // would not be caught by the compiler. `showingEntries(50, 101)` gives «Показано записей: 50,
  // начиная с 101.» The start is printed as passed, with no offset added.
  showingEntries: (count, start) => `Показано записей: ${count}, начиная с ${start}.`,
  noneSaved: 'Сохранённых журналов отладки пока нет.',
  refresh: 'Обновить',
  clearLogs: 'Очистить журналы',
};

/**
 * Covers both the notice and the download that may follow it. `disableAtStartup` is the choice to
 * stop the notices, and `disabledNotice` confirms it and says they can be turned on again in the
 * options, so the two should keep describing the same setting.
 */
export const startupUpdateDialog: PartialTree<typeof english.startupUpdateDialog> = {
  maintenanceNotice: 'Сохраните игру перед обновлением.',
  summaryAvailable: 'Доступно обновление игры.',
  summaryNone: 'Обновлений игры нет.',
  // The version is printed as given; a prefix such as "v" appears if the caller's string has one.
  currentVersion: (version) => `Текущая версия: ${version}`,
  latestVersion: (version) => `Последний релиз GitHub: ${version}`,
  disableAtStartup: 'Больше не показывать эти уведомления при запуске.',
  disabledNotice: 'Уведомления о релизах при запуске отключены. Включить их снова можно в параметрах.',
  clientUpgradeRequired: 'Для этого обновления нужна более новая версия клиента.',
  progressTitle: 'Загрузка обновления',
  canceling: 'Отмена...',
  noActiveTransfer: 'Загрузка не выполняется.',
  waitingForUpdater: 'Ожидание программы обновления...',
  pendingUpdates: 'Ожидающие обновления',
  payloadAvailable: 'Обновление готово к загрузке.',
  downloadUpdates: 'Загрузить обновления',
  hideDetails: 'Скрыть подробности',
  moreDetails: 'Подробнее',
  cancelDownload: 'Отменить загрузку',
};

/**
 * Follows the start screen from choosing a variant, through choosing a random, new or saved
 * character, to the fields of the creation form. `falseColours` explains a browser that hides
 * drawn pixels from the page, and it tells the player both to allow reading and to reload, since
 * permission alone is described as just the first step.
 */
export const startupDialog: PartialTree<typeof english.startupDialog> = {
  chooseVariant: 'Выберите вариант NetHack:',
  // The game name follows «Вместо» unchanged. That preposition needs the genitive, so the sentence
  // reads well with names that are not declined, such as NetHack.
  smallDungeon: (game) => `Вместо ${game} — небольшое подземелье.`,
  gameSaved: 'Ваша игра сохранена.',
  falseColours:
    'Этот браузер скрывает от страницы то, что она нарисовала, и вместо карты были бы цветные полосы. Разрешите чтение значком картинки в адресной строке и перезагрузите страницу.',
  options: 'Параметры Vorlith',
  quitGame: 'Выйти из игры',
  chooseSetup: 'Выберите персонажа:',
  randomCharacter: 'Случайный персонаж',
  createCharacter: 'Создать персонажа',
  loadGame: 'Загрузить игру',
  selectSavedGame: 'Выберите сохранённую игру:',
  enterRandomName: 'Введите имя случайного персонажа:',
  createCharacterPrompt: 'Создайте персонажа:',
  name: 'Имя',
  role: 'Роль',
  race: 'Раса',
  gender: 'Пол',
  alignment: 'Мировоззрение',
  startGame: 'Начать игру',
};

/**
 * Both entries hold the same words because closing this dialog and pressing its button are
 * described as the same action. Change them together.
 */
export const runtimeStartErrorDialog: PartialTree<typeof english.runtimeStartErrorDialog> = {
  closeLabel: 'Вернуться в главное меню',
  returnToMainMenu: 'Вернуться в главное меню',
};

/**
 * `reasonFallback` is a heading-like phrase without a full stop, unlike the question in `title`.
 */
export const newGamePromptDialog: PartialTree<typeof english.newGamePromptDialog> = {
  closeLabel: 'Закрыть вопрос о новой игре',
  title: 'Вернуться в главное меню?',
  reasonFallback: 'Игра окончена',
};
