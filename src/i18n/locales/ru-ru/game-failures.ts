/*
 * Tells Russian-speaking players what went wrong when the game cannot start, crashes or cannot
 * store its progress. One object maps failure codes to a title and an explanation, alongside the
 * texts for the ways out. The other covers a game whose latest files have not been written while
 * the page is still open. Much of the wording states what happened to the saved games, so it must
 * stay true to what the program does in each case.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/game-failures';

/**
 * The snake_case keys under failures are codes used for lookup and must match the English tree
 * exactly. The explanations are deliberately not interchangeable: not_started says the saves are
 * unchanged, crashed says everything after the last checkpoint is lost, and left_unwritten says
 * only earlier saved progress remains. not_answering is different again, since it asks the player
 * to wait and says the game will start by itself once loaded.
 */
export const gameFailureDialog: PartialTree<typeof english.gameFailureDialog> = {
  failures: {
    not_started: {
      title: 'Не удалось запустить NetHack.',
      explanation: 'Ваши сохранённые игры не изменились.',
    },
    no_graphics: {
      title: 'Этот браузер не показывает 3D-графику.',
      explanation:
        'Включите аппаратное ускорение в настройках браузера и перезапустите его. Ваши сохранённые игры не изменились.',
    },
    page_outdated: {
      title: 'Vorlith обновился.',
      explanation:
        'Сайт изменился, пока эта страница была открыта. Перезагрузите страницу, чтобы играть. Ваши сохранённые игры не изменились.',
    },
    not_answering: {
      title: 'Игра не отвечает.',
      explanation:
        'Если соединение медленное, просто подождите: игра начнётся сама, как только всё загрузится.',
    },
    storage_refused: {
      title: 'Этот браузер ничего не хранит для этого сайта.',
      explanation:
        'Ваш персонаж пропал бы вместе со страницей. Разрешите сайту хранить данные или выйдите из приватного окна, затем попробуйте ещё раз.',
    },
    files_unreadable: {
      title: 'Не удалось прочитать сохранённые игры.',
      explanation: 'Чтобы ничто не заняло их место, новая игра не начата. Они не изменились.',
    },
    save_damaged: {
      title: 'Игра не может загрузить это сохранение.',
      explanation: 'Его файл оставлен без изменений.',
    },
    crashed: {
      title: 'В игре произошёл сбой.',
      explanation: 'Всё, что случилось после последней контрольной точки, потеряно.',
    },
    left_unwritten: {
      title: 'Не удалось сохранить последнюю часть вашей игры.',
      explanation: 'То, что было сохранено раньше, на месте.',
    },
  },
  // Adds a Russian lead-in to a detail passed in by the caller. The detail is not translated here,
  // so the sentence may end in another language.
  reason: (text) => `Причина: ${text}`,
  tryAgain: 'Попробовать ещё раз',
  pageBroken: 'На этой странице произошёл сбой.',
  reloadPage: 'Перезагрузить страницу',
  playWithoutSaving: 'Играть без сохранения',
  backToSaves: 'Вернуться к сохранениям',
  continueFromCheckpoint: 'Продолжить с контрольной точки',
};

/**
 * A full device and any other cause have separate texts because only the first has a remedy the
 * player can carry out, freeing space. stillInMemory holds only while the page stays open, which
 * is what makes trying again worthwhile and leaving without saving a real loss.
 */
export const unwrittenFilesDialog: PartialTree<typeof english.unwrittenFilesDialog> = {
  title: 'Ваша игра не сохранена!',
  storageFull: 'Для неё не осталось места. Освободите место на устройстве и попробуйте ещё раз.',
  // Used with a cause reported by the browser, which follows the colon word for word. An empty
  // reason would leave the sentence ending at the colon.
  otherReason: (reason) => `Браузер не смог её сохранить: ${reason}`,
  stillInMemory: 'Пока эта страница открыта, ничего не потеряно.',
  tryAgain: 'Попробовать ещё раз',
  trying: 'Сохранение...',
  playOn: 'Играть дальше',
  leaveWithoutSaving: 'Выйти без сохранения',
  notice: 'Не сохранено',
};
