/** Shows a value and changes it. */
export interface Binding<Value> {
  /**
   * Undefined when there is no record: a switch then shows as off, a number as 0, and a list gets
   * the empty value.
   */
  get(): Value | undefined;
  set(value: Value): void;
  /**
   * Left out, the control can be used at all times. Switches and number fields ask again at each
   * refresh.
   */
  isEnabled?(): boolean;
}

/** Of a record that may be another one next time, or missing. */
export function bindField<Item extends object, Name extends keyof Item>(
  findRecord: () => Item | undefined,
  name: Name,
): Binding<Item[Name]> {
  // The record is looked up at every reading and writing and never kept, so a control made once
  // follows the selection from one record to the next. Without a record, a write is dropped.
  return {
    get: () => findRecord()?.[name],
    set: (value) => {
      const record = findRecord();
      if (record) record[name] = value;
    },
  };
}

/** With a step of 1 only whole numbers. */
export interface NumberRange {
  step: number;
  min?: number;
}

interface RowOptions {
  isShown?(): boolean;
  className?: string;
}

/** Rows of controls that work on records of somebody else. */
export class ControlPanel {
  readonly element = document.createElement('div');
  /**
   * One or more for each control, row or text, run in the order in which they were added. Nothing
   * is taken out again, so controls are meant to last as long as the panel.
   */
  private readonly refreshes: (() => void)[] = [];

  /** `onEdit` is called after each change, with what came of a button. */
  constructor(private readonly onEdit: (outcome?: string) => void) {}

  /** Every control shows what stands in the records now. */
  refresh(): void {
    for (const refresh of this.refreshes) refresh();
  }

  addRow(
    caption: string,
    controls: readonly HTMLElement[],
    { isShown = () => true, className = '' }: RowOptions = {},
  ): void {
    const row = document.createElement('div');
    row.className = `vrl-control-row ${className}`;
    row.setAttribute('role', 'group');
    row.setAttribute('aria-label', caption);
    const place = document.createElement('div');
    place.append(...controls);
    row.append(caption, place);
    this.element.append(row);
    // A hidden row is still refreshed together with its controls, so their bindings must cope with
    // a record that is missing.
    this.refreshes.push(() => {
      row.hidden = !isShown();
    });
  }

  addText(getText: () => string): void {
    const paragraph = document.createElement('p');
    paragraph.append(this.createText(getText));
    this.element.append(paragraph);
  }

  createText(getText: () => string, title = () => ''): HTMLElement {
    const element = document.createElement('span');
    // The element stays empty until the first refresh, which also brings later changes of the text
    // and the tooltip.
    this.refreshes.push(() => {
      element.textContent = getText();
      element.title = title();
    });
    return element;
  }

  createButton(caption: string | HTMLElement, act: () => string | Promise<string>): HTMLElement {
    const button = document.createElement('button');
    button.type = 'button';
    button.append(caption);
    // Awaiting serves both plain and promised outcomes. `onEdit` comes after the act is finished,
    // so the refresh already sees its results.
    button.addEventListener('click', async () => this.onEdit(await act()));
    return button;
  }

  createSwitch(caption: string, { get, set, isEnabled = () => true }: Binding<boolean>): HTMLElement {
    const input = document.createElement('input');
    input.type = 'checkbox';
    input.addEventListener('change', () => {
      set(input.checked);
      this.onEdit();
    });
    this.refreshes.push(() => {
      input.checked = get() === true;
      input.disabled = !isEnabled();
    });
    return createLabel(input, caption);
  }

  createList(
    caption: string,
    listOptions: () => readonly { text: string; value: string }[],
    { get, set }: Binding<string>,
  ): HTMLElement {
    const list = document.createElement('select');
    list.setAttribute('aria-label', caption);
    list.addEventListener('change', () => {
      set(list.value);
      this.onEdit();
    });
    this.refreshes.push(() => {
      // The options are made anew each time, because their number and texts can change with an
      // edit. That loses the choice, so the value has to be set after them.
      list.replaceChildren(
        ...listOptions().map((option) => Object.assign(document.createElement('option'), option)),
      );
      list.value = get() ?? '';
    });
    return list;
  }

  /** What is no number changes nothing, and gives way to the value that stands. */
  createNumber(
    caption: string,
    { step, min }: NumberRange,
    { get, set, isEnabled = () => true }: Binding<number>,
  ): HTMLElement {
    const input = document.createElement('input');
    // An empty `min` sets no limit in the browser. The browser doesn't hold typed text to the
    // limit either, hence the clamping below.
    Object.assign(input, { type: 'number', step, min: min ?? '' });
    const showValue = () => {
      input.value = String(roundNumber(get() ?? 0));
    };
    input.addEventListener('input', () => {
      // Text that is no number gives NaN, which rounding keeps and the next check turns away. With
      // a step of 1, 2.5 becomes 3.
      const value = step === 1 ? Math.round(input.valueAsNumber) : input.valueAsNumber;
      // Without a minimum the value is compared with itself and passes unchanged. With a minimum
      // of 0, -1 is stored as 0.
      if (Number.isFinite(value)) set(Math.max(min ?? value, value));
      this.onEdit();
    });
    // While typing, the field may differ from the record: 2.5 stays there although 3 is stored.
    // Refreshes skip the focused field, so these two events bring it back in line.
    input.addEventListener('change', showValue);
    input.addEventListener('blur', showValue);
    this.refreshes.push(() => {
      input.disabled = !isEnabled();
      // The player may be in the middle of a number.
      if (document.activeElement !== input) showValue();
    });
    return createLabel(caption, input);
  }
}

function createLabel(...parts: (string | HTMLElement)[]): HTMLElement {
  const label = document.createElement('label');
  label.append(...parts);
  return label;
}

/** To four decimals. */
export function roundNumber(value: number): number {
  // Hides the noise of binary fractions: 0.1 + 0.2 comes out as 0.3. Number fields round only what
  // they show, and the record keeps its value.
  return Math.round(value * 10_000) / 10_000;
}
