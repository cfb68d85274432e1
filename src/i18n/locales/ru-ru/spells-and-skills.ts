/*
 * Supplies the Russian labels for the spell, technique and skill menus. Counts follow a colon
 * instead of standing before a noun, because Russian nouns change form after 1, 2 and 5, and
 * «Известно: 5» reads correctly for any number.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/spells-and-skills';

export const castMenu: PartialTree<typeof english.castMenu> = {
  schoolLabel: 'Школа:',
  headings: {
    name: 'Название',
    level: 'Уровень',
    category: 'Категория',
    fail: 'Риск',
    retention: 'Память',
  },
  summary: {
    known: (count) => `Известно: ${count}`,
    castable: (count) => `Можно применить: ${count}`,
    // The percent sign is added here, so the argument is on a 0 to 100 scale: 85 gives «Лучший
    // шанс 85%», while 0.85 would print «0.85%». No rounding is done. This figure is a chance of
    // success, whereas `averageFail` is a chance of failure, so the two run in opposite
    // directions.
    bestSuccess: (percent) => `Лучший шанс ${percent}%`,
    averageFail: (percent) => `Сред. риск ${percent}%`,
    schoolCount: (count) => `Школ: ${count}`,
  },
  retention: {
    unknown: 'Неизвестно',
    gone: 'Забыто',
    full: '100%',
  },
};

export const techniqueMenu: PartialTree<typeof english.techniqueMenu> = {
  status: 'Состояние',
  level: (level) => `Уровень ${level}`,
  summary: {
    known: (count) => `Известно: ${count}`,
    ready: (count) => `Готово: ${count}`,
    active: (count) => `Действует: ${count}`,
  },
};

/**
 * The four `availability` keys are state identifiers and must stay untranslated. The `summary`
 * entries count the same four states in the same order, under different keys: `needs_experience`
 * pairs with `gated`, for example.
 */
export const enhanceMenu: PartialTree<typeof english.enhanceMenu> = {
  defaultGroupTitle: 'Навыки',
  maxLabel: 'Макс.',
  slotCount: (count) => `Слотов: ${count}`,
  availability: {
    available_now: 'Доступно',
    needs_experience: 'Опыт/слоты',
    needs_practice: 'Практика',
    maxed_out: 'Макс.',
  },
  summary: {
    available: (count) => `Доступно: ${count}`,
    // «Заблокировано опытом/слотами» covers two causes in one count, matching the combined
    // «Опыт/слоты» label above.
    gated: (count) => `Заблокировано опытом/слотами: ${count}`,
    practice: (count) => `Требуется практика: ${count}`,
    maxed: (count) => `Максимум: ${count}`,
  },
};
