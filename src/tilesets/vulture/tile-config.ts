/** A picture of the tileset. */
export interface VultureTileEntry {
  /** Below the data root. */
  path: string;
  /** Where the picture's top left corner lies, seen from the point of the cell that it stands on, in pixels. */
  hsX: number;
  hsY: number;
}

interface EntryName {
  category: string;
  name: string;
}

type VultureConfigEntry =
  | ({ kind: 'asset' } & VultureTileEntry)
  | {
      kind: 'redirect';
      target: EntryName;
    };

// floor.FLOOR_DARK_0_0 = "tiles/floor.floor_dark_0_0.png" -56 -21
const ASSET_LINE = /^([a-z]+)\.(\w+)\s*=\s*"([^"]+)"\s*([+-]?\d+)\s*([+-]?\d+)$/;
// object.BATTLE_AXE => object.AXE
const REDIRECT_LINE = /^([a-z]+)\.(\w+)\s*=>\s*([a-z]+)\.(\w+)$/;

/** Which picture stands for which name: the text of `vulture_tiles.conf`. */
export class VultureTileConfig {
  private readonly rawEntryByToken = new Map<string, VultureConfigEntry>();
  /** What stands for all names of a category that have no line. */
  private readonly defaultTargetByCategory = new Map<string, EntryName>();
  private readonly resolvedEntryByToken = new Map<string, VultureTileEntry | null>();

  constructor(text: string) {
    for (const line of text.split('\n')) this.readLine(line.split('#')[0].trim());
  }

  private readLine(line: string): void {
    const asset = ASSET_LINE.exec(line);
    if (asset) {
      const [, category, name, path, hsX, hsY] = asset;
      const entry = { kind: 'asset', path, hsX: Number(hsX), hsY: Number(hsY) } as const;
      this.rawEntryByToken.set(getToken({ category, name }), entry);
      return;
    }
    const redirect = REDIRECT_LINE.exec(line);
    if (!redirect) return;
    const [, category, name, targetCategory, targetName] = redirect;
    const target = { category: targetCategory, name: targetName };
    if (name.toLowerCase() === 'default') this.defaultTargetByCategory.set(category, target);
    else this.rawEntryByToken.set(getToken({ category, name }), { kind: 'redirect', target });
  }

  resolveTileEntry(category: string, name: string): VultureTileEntry | null {
    return this.resolveTileEntryRecursive({ category, name }, new Set());
  }

  /** Redirects that lead back to themselves lead nowhere. */
  private resolveTileEntryRecursive(name: EntryName, visited: Set<string>): VultureTileEntry | null {
    const token = getToken(name);
    const known = this.resolvedEntryByToken.get(token);
    if (known !== undefined) return known;
    const entry = visited.has(token) ? null : this.followEntry(name, token, visited.add(token));
    this.resolvedEntryByToken.set(token, entry);
    return entry;
  }

  private followEntry({ category }: EntryName, token: string, visited: Set<string>): VultureTileEntry | null {
    const entry = this.rawEntryByToken.get(token);
    if (entry?.kind === 'asset') return entry;
    const target = entry?.target ?? this.defaultTargetByCategory.get(category);
    return target ? this.resolveTileEntryRecursive(target, visited) : null;
  }
}

function getToken({ category, name }: EntryName): string {
  return `${category}.${name
    .trim()
    .toUpperCase()
    .replace(/[^A-Z0-9_]/g, '_')}`;
}
