/*
 * Holds the Russian text of the character sheet: its section headings, the names of the six
 * attributes, and the commands offered from it. Each command pairs a short label with a detail
 * line saying what it does. Everything is a constant string, so nothing is computed or formatted
 * here.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/character-sheet';

/**
 * The word "overview" is a key in two branches: under sectionTitles it heads a part of the sheet,
 * under commands it describes showing the path through the dungeon. Both read "Обзор" in Russian,
 * but they are separate entries and can be reworded independently. Keys under commands, such as
 * seespells, are identifiers and must keep their spelling even where the Russian label is quite
 * different.
 */
export const characterSheet: PartialTree<typeof english.characterSheet> = {
  titleFallback: 'Лист персонажа',
  sectionTitles: {
    overview: 'Обзор',
    background: 'Происхождение',
    basics: 'Основное',
    characteristics: 'Текущие характеристики',
    status: 'Текущее состояние',
    attributes: 'Текущие свойства',
    starting: 'Вначале',
    current: 'Сейчас',
    deities: 'Божества',
  },
  statLabels: {
    strength: 'Сила',
    dexterity: 'Ловкость',
    constitution: 'Телосложение',
    intelligence: 'Интеллект',
    wisdom: 'Мудрость',
    charisma: 'Харизма',
  },
  commands: {
    enhance: {
      label: 'Улучшить',
      detail: 'Повысить навыки',
    },
    conduct: {
      label: 'Обеты',
      detail: 'Показать ход испытаний',
    },
    overview: {
      label: 'Обзор',
      detail: 'Показать путь по подземелью',
    },
    spells: {
      label: 'Заклинания',
      detail: 'Просмотреть известные заклинания',
    },
    seespells: {
      label: 'Книга заклинаний',
      detail: 'Показать запас заклинаний',
    },
    technique: {
      label: 'Приёмы',
      detail: 'Применить умения роли и расы',
    },
    known: {
      label: 'Открытия',
      detail: 'Список известных предметов',
    },
    pray: {
      label: 'Молиться',
      detail: 'Попросить помощи у божества',
    },
  },
};
