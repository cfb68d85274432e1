import { isPlainObject } from '../../i18n/merge-locale-overlay';

export interface LoadedSetting<Value> {
  value: Value;
  /** Something stored could not be read, so the value may be poorer than what the store holds. */
  isIncomplete?: boolean;
}

interface StoredSettingRules<Value> {
  load(): Promise<LoadedSetting<Value>>;
  save(value: Value): Promise<void>;
  /** The App's state. */
  read(): Value;
  apply(value: Value): void;
  saveFailureText: string;
}

/**
 * Keeps a record of the settings store in step with the App's state. After a failed read nothing is written
 * until the player changes the value, and then only that change is laid over what the store holds.
 */
export class StoredSetting<Value extends object> {
  /** What stood in the state when the read failed; null while state and store agree. */
  private unreadBaseline: Value | null = null;

  constructor(private readonly rules: StoredSettingRules<Value>) {}

  async hydrate(): Promise<void> {
    const { value, isIncomplete } = await this.rules.load();
    this.unreadBaseline = isIncomplete ? value : null;
    this.rules.apply(value);
  }

  /** Called after every change of the state. */
  async store(): Promise<void> {
    const { rules, unreadBaseline } = this;
    if (unreadBaseline) {
      if (hasChanges(unreadBaseline, rules.read())) await this.joinWithStored(unreadBaseline);
      return;
    }
    try {
      await rules.save(rules.read());
    } catch (error) {
      console.warn(rules.saveFailureText, error);
    }
  }

  /** Puts the joined value into the state, which stores it. As long as reading fails, nothing happens. */
  private async joinWithStored(baseline: Value): Promise<void> {
    const { value: stored, isIncomplete } = await this.rules.load();
    if (isIncomplete || this.unreadBaseline !== baseline) return;
    this.unreadBaseline = null;
    this.rules.apply(layChangesOver(stored, baseline, this.rules.read()));
  }

  /** For changes that the App makes by itself: they are no reason to write. */
  adjustBaseline(change: (value: Value) => Value): void {
    if (this.unreadBaseline) this.unreadBaseline = change(this.unreadBaseline);
  }
}

function hasChanges(before: unknown, after: unknown): boolean {
  return JSON.stringify(before) !== JSON.stringify(after);
}

/** Records are joined field by field, everything else as a whole. */
export function layChangesOver<Value extends object>(stored: Value, before: Value, after: Value): Value {
  const joined = { ...stored };
  for (const field of Object.keys(after) as (keyof Value)[]) {
    const [earlier, later, kept] = [before[field], after[field], stored[field]];
    if (!hasChanges(earlier, later)) continue;
    const areRecords = isPlainObject(earlier) && isPlainObject(later) && isPlainObject(kept);
    joined[field] = areRecords ? layChangesOver(kept, earlier, later) : later;
  }
  return joined;
}
