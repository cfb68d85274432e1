/*
 * Holds short Russian words shared across the interface, such as button captions, yes and no
 * answers, and brief progress labels.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/common';

/**
 * Different keys can share a text: no and none are both "Нет", and cancel differs from canceling
 * only by the dots. Code should therefore tell entries apart by key, not by displayed text.
 */
export const common: PartialTree<typeof english.common> = {
  appName: 'Vorlith',
  confirm: 'Подтвердить',
  cancel: 'Отмена',
  close: 'Закрыть',
  back: 'Назад',
  yes: 'Да',
  no: 'Нет',
  delete: 'Удалить',
  edit: 'Изменить',
  done: 'Готово',
  resetToDefaults: 'Сбросить настройки',
  later: 'Позже',
  checking: 'Проверка...',
  downloading: 'Загрузка...',
  canceling: 'Отмена...',
  none: 'Нет',
  off: 'Выкл.',
  normal: 'Обычный',
  fps: 'FPS',
};
