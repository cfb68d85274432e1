import { isPlainObject } from '../../config/plain-object';

export interface LoadedSetting<Value> {
  value: Value;
  /** Something stored could not be read, so the value may be poorer than what the store holds. */
  isIncomplete?: boolean;
  /** What the store holds, if that is known although the value is incomplete. */
  stored?: Value;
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
  /** Settles after all writes so far: they never overlap. */
  private lastWrite: Promise<boolean> = Promise.resolve(true);

  constructor(private readonly rules: StoredSettingRules<Value>) {}

  async hydrate(): Promise<void> {
    const { value, isIncomplete } = await this.rules.load();
    this.unreadBaseline = isIncomplete ? value : null;
    this.rules.apply(value);
  }

  /** Called after every change of the state. Returns whether the store has it. */
  store(): Promise<boolean> {
    this.lastWrite = this.lastWrite.then(() => this.write());
    return this.lastWrite;
  }

  private async write(): Promise<boolean> {
    const { rules, unreadBaseline } = this;
    if (!unreadBaseline) return this.save(rules.read());
    return !hasChanges(unreadBaseline, rules.read()) || this.joinWithStored();
  }

  private async save(value: Value): Promise<boolean> {
    try {
      await this.rules.save(value);
      return true;
    } catch (error) {
      console.warn(this.rules.saveFailureText, error);
      return false;
    }
  }

  /**
   * Puts the joined value into the state, too. While the state can't hold all that is stored, only the store gets the
   * changes; while that can't be read, nothing happens.
   */
  private async joinWithStored(): Promise<boolean> {
    const { rules } = this;
    const { value, isIncomplete, stored } = await rules.load();
    const current = rules.read();
    const baseline = this.unreadBaseline ?? current;
    if (!isIncomplete) {
      this.unreadBaseline = null;
      rules.apply(layChangesOver(value, baseline, current));
      return this.save(rules.read());
    }
    if (!stored) return false;
    this.unreadBaseline = current;
    const isSaved = await this.save(layChangesOver(stored, baseline, current));
    if (!isSaved) this.unreadBaseline = baseline;
    return isSaved;
  }

  /** For changes that the App makes by itself: they are no reason to write. */
  adjustBaseline(change: (value: Value) => Value): void {
    if (this.unreadBaseline) this.unreadBaseline = change(this.unreadBaseline);
  }
}

function hasChanges(before: unknown, after: unknown): boolean {
  return JSON.stringify(before) !== JSON.stringify(after);
}

/** A three-way merge: records are joined field by field, everything else as a whole. */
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
