/*
 * Holds the Russian text of the mobile actions dialog, covering its command lists, a few direct
 * actions and the debugging commands of NetHack's wizard mode. General captions sit at the top
 * level. Wizard commands have a nested table that gives each one a readable name and a one-line
 * description, with a generic description kept beside it.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/mobile-actions-dialog';

/**
 * Keys in wizardCommandDetails are the command names as NetHack spells them, all lower case, and
 * must not be translated or respaced; the Russian name beside each is for display only.
 * wizardCommandFallbackDescription names no particular command, so it can describe one that has no
 * entry in the table. The texts for panic and wizmakemap carry a warning worth keeping in any
 * rewording: the first ends the current game and the second creates the current level anew. Terms
 * such as intrinsics, timeout and runtime are left in English within the Russian sentences.
 */
export const mobileActionsDialog: PartialTree<typeof english.mobileActionsDialog> = {
  extendedCommands: 'Расширенные команды',
  commonCommands: 'Частые команды',
  allCommands: 'Все команды',
  actions: 'Действия',
  menu: 'Меню',
  close: 'Закрыть',
  wizardCommands: 'Команды wizard',
  wizard: 'Волшебник',
  wizardCommandFallbackDescription: 'Выполнить эту отладочную команду режима wizard.',
  repeat: 'Повторить',
  character: 'Персонаж',
  inventory: 'Инвентарь',
  log: 'Журнал',
  pickUp: 'Подобрать',
  search: 'Искать',
  closeMessageLog: 'Закрыть журнал сообщений',
  wizardCommandDetails: {
    levelchange: {
      name: 'Смена уровня',
      description: 'Задать уровень опыта персонажа.',
    },
    lightsources: {
      name: 'Источники света',
      description: 'Показать подвижные источники света.',
    },
    migratemons: {
      name: 'Мигрирующие монстры',
      description: 'Показать монстров, идущих с уровня на уровень.',
    },
    panic: {
      name: 'Проверка panic',
      description: 'Проверить обработку panic и закончить эту игру.',
    },
    polyself: {
      name: 'Превратиться',
      description: 'Изменить текущий облик персонажа.',
    },
    seenv: {
      name: 'Векторы обзора',
      description: 'Показать debug-карту векторов обзора.',
    },
    stats: {
      name: 'Статистика памяти',
      description: 'Показать статистику памяти runtime.',
    },
    timeout: {
      name: 'Очередь timeout',
      description: 'Показать временные эффекты и intrinsics.',
    },
    vanquished: {
      name: 'Побежденные монстры',
      description: 'Показать счетчики убитых монстров.',
    },
    vision: {
      name: 'Массив зрения',
      description: 'Показать текущий массив зрения.',
    },
    wizbury: {
      name: 'Закопать предметы рядом',
      description: 'Закопать предметы на земле в области 3x3.',
    },
    wizdetect: {
      name: 'Найти скрытое',
      description: 'Обнаружить всё скрытое рядом с персонажем.',
    },
    wizgenesis: {
      name: 'Создать монстра',
      description: 'Создать монстра по названию или классу.',
    },
    wizidentify: {
      name: 'Опознать инвентарь',
      description: 'Опознать все предметы в инвентаре.',
    },
    wizintrinsic: {
      name: 'Задать intrinsics',
      description: 'Настроить выбранные timed intrinsics.',
    },
    wizlevelport: {
      name: 'Телепорт на уровень',
      description: 'Перенестись на другой уровень или в другую ветвь.',
    },
    wizmakemap: {
      name: 'Пересоздать уровень',
      description: 'Создать текущий уровень заново.',
    },
    wizmap: {
      name: 'Карта уровня',
      description: 'Открыть карту и ловушки уровня.',
    },
    wizrumorcheck: {
      name: 'Проверить слухи',
      description: 'Проверить файлы правдивых и ложных слухов.',
    },
    wizsmell: {
      name: 'Понюхать монстра',
      description: 'Узнать, чем пахнет выбранный монстр.',
    },
    wizwhere: {
      name: 'Особые уровни',
      description: 'Показать, где находятся особые уровни.',
    },
    wizwish: {
      name: 'Желание',
      description: 'Создать предмет, ловушку или элемент местности.',
    },
    wmode: {
      name: 'Режимы стен',
      description: 'Показать debug-данные режимов стен.',
    },
  },
};
