import type { SoundEffectKey } from '../../sounds/sound-effects';
import {
  createEmptySoundSlot,
  listSoundSlotEntries,
  resolveBuiltinSoundPath,
  type SoundPackRecord,
  type SoundVariation,
} from '../../sounds/sound-pack-records';
import { loadSoundPacks, readUserSoundBlob } from '../../sounds/sound-pack-store';

export interface SoundFile {
  url: string;
  /** Its bytes, if it is one of the player's: the page may not fetch what it has made itself. */
  blob: Blob | null;
}

/** The pack that the player has chosen, read again from time to time because it can be edited during a game. */
export class ActiveSoundPack {
  private pack: SoundPackRecord | null = null;
  private loadedAtMs = 0;
  /** Another one when the pack was replaced or saved. */
  private revision = '';
  private loading: Promise<SoundPackRecord | null> | null = null;
  private isLoadErrorLogged = false;
  /** The player's own, by their paths. Requests that come together share one. */
  private readonly files = new Map<string, Promise<SoundFile | null>>();

  /** `onChange` is called before another pack is used; what was made of the old one's files is useless then. */
  constructor(
    private readonly cacheTtlMs: number,
    private readonly onChange: () => void,
  ) {}

  async resolveActiveSoundPack(): Promise<SoundPackRecord | null> {
    if (this.pack && Date.now() - this.loadedAtMs <= this.cacheTtlMs) return this.pack;
    this.loading ??= this.load().finally(() => {
      this.loading = null;
    });
    return this.loading;
  }

  private async load(): Promise<SoundPackRecord | null> {
    try {
      const { packs, activePackId } = await loadSoundPacks();
      const pack =
        packs.find(({ id }) => id === activePackId) ?? packs.find(({ isDefault }) => isDefault) ?? null;
      const revision = pack ? `${pack.id}:${pack.updatedAt}` : '';
      if (revision !== this.revision) this.forgetFiles();
      this.revision = revision;
      this.pack = pack;
      this.isLoadErrorLogged = false;
    } catch (error) {
      if (!this.isLoadErrorLogged) {
        console.warn('Unable to load sound-pack state for gameplay message hooks.', error);
      }
      this.isLoadErrorLogged = true;
      this.pack = null;
    }
    this.loadedAtMs = Date.now();
    return this.pack;
  }

  async collectSoundVariations(key: SoundEffectKey): Promise<SoundVariation[]> {
    const pack = await this.resolveActiveSoundPack();
    return listSoundSlotEntries(pack?.sounds[key] ?? createEmptySoundSlot(key));
  }

  /** Null when there is nothing to play. */
  async resolveSoundFile({ key, path, source }: SoundVariation): Promise<SoundFile | null> {
    const builtinUrl = resolveBuiltinSoundPath(key);
    const fallback = builtinUrl ? { url: builtinUrl, blob: null } : null;
    const trimmedPath = path.trim();
    if (trimmedPath === '') return fallback;
    if (source !== 'user') return { url: trimmedPath, blob: null };
    const reading = this.files.get(trimmedPath) ?? readSoundFile(trimmedPath);
    this.files.set(trimmedPath, reading);
    const file = await reading;
    if (!file) this.files.delete(trimmedPath);
    return file ?? fallback;
  }

  forgetFiles(): void {
    for (const reading of this.files.values())
      void reading.then((file) => file && URL.revokeObjectURL(file.url));
    this.files.clear();
    this.onChange();
  }
}

async function readSoundFile(path: string): Promise<SoundFile | null> {
  const blob = await readUserSoundBlob(path).catch(() => null);
  return blob && { url: URL.createObjectURL(blob), blob };
}
