/*
 * Supplies the Russian text for loading the game and for checking, downloading and applying
 * updates. The messages cover the course of an update: checking, preparing, per-file progress,
 * then completion, cancellation or failure. Requests and results have separate strings, so «Отмена
 * обновления...» means cancelling is under way and «Обновление отменено.» means it has finished.
 * Functions are used where a file number, a count or a failure reason has to be shown.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/updates';

/**
 * Several messages look alike but differ in meaning. `downloadComplete` speaks of the transfer
 * alone, while `nothingAppliedTryAgain` and `noFilesApplied` report that nothing was updated.
 * `latestAlreadyInstalled` speaks of the latest update, and `latestAlreadyInstalledOptions` tells
 * the player that the game itself is up to date.
 */
export const update: PartialTree<typeof english.update> = {
  loading: {
    startupData: 'Загрузка начальных данных...',
    tileset: 'Загрузка тайлсета...',
    runtime: 'Запуск локального runtime...',
  },
  runtimeStoppedBeforeStartup: 'Локальный runtime NetHack остановился до завершения запуска.',
  preparingDownload: 'Подготовка загрузки...',
  idleStatus: 'Обновление не выполняется.',
  // `number` is the position as people count it, starting at 1, since nothing is added here:
  // `fileProgress(2, 5)` gives «Файл 2 из 5».
  fileProgress: (number, count) => `Файл ${number} из ${count}`,
  unexpectedCheckFailure: 'Непредвиденный сбой при проверке обновлений.',
  cancelRequested: 'Отмена обновления...',
  stoppingActiveDownloadTask: 'Остановка загрузки...',
  unableToCancelDownload: 'Не удалось отменить загрузку.',
  noActiveDownloadToCancel: 'Нет загрузки, которую можно отменить.',
  startingDownload: 'Начало загрузки...',
  canceled: 'Обновление отменено.',
  unableToDownloadAndApply: 'Не удалось загрузить и установить обновление.',
  failed: 'Обновление не удалось.',
  latestAlreadyInstalled: 'Последнее обновление уже установлено.',
  downloadComplete: 'Загрузка завершена.',
  nothingAppliedTryAgain: 'Ничего не обновлено. Попробуйте ещё раз.',
  noFilesApplied: 'Файлы не обновлены.',
  unexpectedFailure: 'Непредвиденный сбой обновления.',
  checkingForUpdates: 'Проверка релизов GitHub...',
  unsupportedPlatform: 'На этой платформе обновления недоступны.',
  latestAlreadyInstalledOptions: 'У вас уже последняя версия игры.',
  oneUpdateAvailable: 'Доступна новая версия игры. Хотите обновиться?',
  // The count follows a colon, which avoids the Russian plural forms. A single update has its own
  // sentence in `oneUpdateAvailable`, so this one is worded for several.
  manyUpdatesAvailable: (count) => `Доступно новых версий игры: ${count}. Хотите обновиться?`,
  // No full stop follows the reason, so the message ends with whatever punctuation `reason`
  // carries.
  updateCheckFailed: (reason) => `Проверка релизов GitHub не удалась: ${reason}`,
};
