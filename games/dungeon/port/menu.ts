import { NO_GLYPH } from '../../generated/tables';
import { showGame } from './screen';
import { Awaited, addMenuLine, endMenu, MENU_WINDOW, selectMenu, startMenu } from './window-port';

export enum Pick {
  None = 0,
  One = 1,
  Any = 2,
}

class MenuLine {
  constructor(
    readonly text: string,
    /** 0 for a line that cannot be picked. */
    readonly identifier: i32,
    readonly letter: i32,
    readonly glyph: i32,
    readonly isHeader: bool,
    readonly isPicked: bool,
  ) {}
}

export class Menu {
  private lines: Array<MenuLine> = [];
  /** Filled by `show`: what was picked, and how many of each; -1 for all. */
  readonly picked: Array<i32> = [];
  readonly counts: Array<i32> = [];

  constructor(
    readonly prompt: string | null,
    readonly window: i32 = MENU_WINDOW,
  ) {}

  get length(): i32 {
    return this.lines.length;
  }

  header(text: string): void {
    this.lines.push(new MenuLine(text, 0, 0, NO_GLYPH, true, false));
  }

  /** A line to read only. */
  text(text: string): void {
    this.lines.push(new MenuLine(text, 0, 0, NO_GLYPH, false, false));
  }

  /** Without a letter the page gives one. */
  item(identifier: i32, text: string, letter: i32 = 0, glyph: i32 = NO_GLYPH, isPicked: bool = false): void {
    this.lines.push(new MenuLine(text, identifier, letter, glyph, false, isPicked));
  }

  /** Tells the page its lines, and asks nothing. */
  list(): void {
    startMenu(this.window);
    for (let i = 0; i < this.lines.length; i++) {
      const line = this.lines[i];
      const window = this.window;
      addMenuLine(
        window,
        line.glyph,
        line.identifier,
        line.letter,
        0,
        line.isHeader,
        line.text,
        line.isPicked,
      );
    }
    endMenu(this.window, this.prompt);
  }

  /** Gives the number of lines picked, 0 for none, -1 when the menu was left. */
  show(how: i32, awaited: i32 = Awaited.Choice): i32 {
    showGame();
    this.list();
    this.picked.length = 0;
    this.counts.length = 0;
    return selectMenu(this.window, how, this.picked, this.counts, awaited);
  }

  /** The identifier of the one line picked, or 0. */
  choose(): i32 {
    return this.show(Pick.One) > 0 ? this.picked[0] : 0;
  }
}

/** 1 or 2; 0 when the player wants neither. */
export function chooseBetween(
  prompt: string | null,
  first: string,
  second: string,
  window: i32 = MENU_WINDOW,
): i32 {
  const menu = new Menu(prompt, window);
  menu.item(1, first);
  menu.item(2, second);
  return menu.choose();
}
