/*
 * Contains Russian wording for issuing commands: help for choosing a direction, actions on an
 * inventory item, and captions for mobile action buttons. The three objects are independent, so
 * the same command can be worded differently in each. Reading, for instance, is "Прочитать" for a
 * chosen item but "Читать" on a mobile button.
 */
import type { PartialTree } from '../../locale-strings';
import type * as english from '../en-us/commands';

/**
 * Each key is one input style, and its text names only the controls of that style. The numpad and
 * viKeys versions differ just in the keys listed: 1-4 and 6-9 leave out 5, and hjkl/yubn cover the
 * same eight directions. In both, s or the circle in the centre means the hero, and < and > stand
 * for up and down.
 */
export const directionHelp: PartialTree<typeof english.directionHelp> = {
  controller: 'Наметьте направление левым стиком и подтвердите или нажмите крестовину.',
  numpad:
    'Щёлкните направление. Круг в центре — вы сами. Подойдут и цифровой блок (1-4,6-9), стрелки, <, > или s. Нажмите ESC для отмены.',
  viKeys:
    'Щёлкните направление. Круг в центре — вы сами. Подойдут и hjkl/yubn, стрелки, <, > или s. Нажмите ESC для отмены.',
  fps: 'Цельтесь взглядом. Левый щелчок или W — подтвердить. S — выбрать себя. A/D или правый щелчок — отменить.',
  fpsController: 'Цельтесь взглядом и подтвердите.',
  touch: 'Коснитесь направления. Круг в центре — вы сами.',
  fpsTouch: 'Наведите взгляд и коснитесь экрана.',
};

/**
 * Several pairs look alike but are separate NetHack commands and need distinct wording. wear and
 * takeOff are for armour, while putOn and remove are for accessories, hence the added "украшение".
 * name labels one particular object, whereas call labels a whole kind of object.
 */
export const inventoryContextActions: PartialTree<typeof english.inventoryContextActions> = {
  apply: 'Применить',
  invoke: 'Призвать силу',
  tip: 'Высыпать',
  loot: 'Обыскать',
  drop: 'Положить',
  eat: 'Съесть',
  quaff: 'Выпить',
  read: 'Прочитать',
  rub: 'Потереть',
  throw: 'Бросить',
  wield: 'Взять в руки',
  quiver: 'В колчан',
  wear: 'Надеть',
  takeOff: 'Снять',
  putOn: 'Надеть украшение',
  remove: 'Снять украшение',
  zap: 'Взмахнуть',
  untrap: 'Обезвредить',
  offer: 'Пожертвовать',
  name: 'Дать имя',
  call: 'Назвать вид',
  adjust: 'Сменить букву',
  engrave: 'Начертать',
  dip: 'Окунуть',
  info: 'Сведения',
  unwield: 'Убрать из рук',
};

export const mobileActions: PartialTree<typeof english.mobileActions> = {
  wait: 'Ждать',
  zap: 'Взмах\u00adнуть жезлом',
  cast: 'Колдо\u00adвать',
  kick: 'Пнуть',
  read: 'Читать',
  quaff: 'Пить',
  eat: 'Есть',
  glance: 'Взгля\u00adнуть',
  loot: 'Обыс\u00adкать',
  open: 'Открыть',
  wield: 'Взять в руки',
  wear: 'Надеть',
  putOn: 'Надеть укра\u00adшение',
  takeOff: 'Снять',
  extended: 'Ещё',
};
