/*
 * Supplies the Russian text for listing, deleting, overwriting and loading saved games, and for
 * the cases where saves are damaged, unreadable or open in another tab. Names, dates and failure
 * reasons arrive as ready strings and are inserted as they come. Parameter types come from the
 * English table through the annotation.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/saves';

export const saves: PartialTree<typeof english.saves> = {
  sections: {
    manual: 'Ручные сохранения',
    autosave: 'Автосохранения',
  },
  deleteTitle: 'Удалить сохранённую игру?',
  // The name is inserted bare and followed by a question mark, while `overwriteMessage` puts it in
  // double quotes.
  deleteMessage: (name) => `Вы уверены, что хотите удалить ${name}?`,
  overwriteTitle: 'Перезаписать сохранённую игру?',
  overwriteMessage: (name) =>
    `Сохранённая игра с именем "${name}" уже существует. Перезаписать её новым персонажем?`,
  loadExisting: 'Загрузить сохранённую игру',
  tryAgain: 'Попробовать ещё раз',
  openElsewhere: {
    title: (build) => `${build} уже открыт в другом месте`,
    // The hero part is optional and carries its own leading space. With "Anna" the text reads
    // «идёт игра за "Anna". Продолжите…»; with an empty or absent name the part becomes an empty
    // string and the sentence closes as «идёт игра. Продолжите…», with no stray space or empty
    // quotes.
    message: (heroName) =>
      `В другой вкладке или другом окне этого браузера идёт игра${heroName ? ` за "${heroName}"` : ''}. Продолжите её там или сначала выйдите из неё.`,
  },
  keep: {
    title: 'Сохранность персонажей',
    message:
      'Ваши персонажи хранятся в этом браузере, и он может удалить их, когда диск заполнится. Сейчас он спросит, можно ли этому сайту хранить данные постоянно: разрешите, и они останутся.',
    confirm: 'Продолжить',
    decline: 'Не нужно',
  },
  unreadable: {
    title: 'Не удалось прочитать сохранённые игры',
    // The reason ends the sentence and no full stop follows it, so any closing punctuation has to
    // come with `reason`. `listNote` ends the same way.
    message: (reason) =>
      `Новый персонаж мог бы занять место старого, поэтому игра не начата. Причина: ${reason}`,
    listNote: (reason) => `Некоторые сохранённые игры не удалось прочитать: ${reason}`,
  },
  loading: 'Загрузка сохранений...',
  noneFound: 'Сохранённых игр нет.',
  // Expects a date already formatted for display; no formatting takes place here.
  savedAt: (date) => `Сохранено: ${date}`,
  damaged: 'Повреждено',
};
