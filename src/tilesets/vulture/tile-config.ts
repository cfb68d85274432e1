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

// floor.FLOOR_DARK_0_0 = "tiles/floor.floor_dark_0_0.png" -56 -21
const ASSET_LINE = /^([a-z]+)\.(\w+)\s*=\s*"([^"]+)"\s*([+-]?\d+)\s*([+-]?\d+)$/;
// object.BATTLE_AXE => object.AXE
const REDIRECT_LINE = /^([a-z]+)\.(\w+)\s*=>\s*([a-z]+)\.(\w+)$/;

/** Which picture stands for which name: the text of `vulture_tiles.conf`. */
export class VultureTileConfig {
  /** A picture, or the name that leads on to it. */
  private readonly rawEntryByToken = new Map<string, VultureTileEntry | EntryName>();
  /** What stands for all names of a category that have no line. */
  private readonly defaultTargetByCategory = new Map<string, EntryName>();

  constructor(text: string) {
    for (const line of text.split('\n')) this.readLine(line.split('#')[0].trim());
  }

  private readLine(line: string): void {
    const asset = ASSET_LINE.exec(line);
    if (asset) {
      const [, category, name, path, hsX, hsY] = asset;
      this.rawEntryByToken.set(getToken({ category, name }), { path, hsX: Number(hsX), hsY: Number(hsY) });
      return;
    }
    const redirect = REDIRECT_LINE.exec(line);
    if (!redirect) return;
    const [, category, name, targetCategory, targetName] = redirect;
    const target = { category: targetCategory, name: targetName };
    if (name.toLowerCase() === 'default') this.defaultTargetByCategory.set(category, target);
    else this.rawEntryByToken.set(getToken({ category, name }), target);
  }

  /** The files of the pictures in a category. */
  listPaths(category: string): string[] {
    return [...this.rawEntryByToken].flatMap(([token, entry]) =>
      token.startsWith(`${category}.`) && 'path' in entry ? [entry.path] : [],
    );
  }

  /** Redirects that lead back to themselves lead nowhere. */
  resolveTileEntry(category: string, name: string): VultureTileEntry | null {
    const visited = new Set<string>();
    let target: EntryName | undefined = { category, name };
    while (target) {
      const token = getToken(target);
      const entry = this.rawEntryByToken.get(token);
      if (entry && 'path' in entry) return entry;
      if (visited.has(token)) return null;
      visited.add(token);
      target = entry ?? this.defaultTargetByCategory.get(target.category);
    }
    return null;
  }
}

function getToken({ category, name }: EntryName): string {
  return `${category}.${name
    .trim()
    .toUpperCase()
    .replace(/[^A-Z0-9_]/g, '_')}`;
}
