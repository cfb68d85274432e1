import { useCallback, useEffect, useState } from 'react';
import { getLocaleStrings } from '../../../i18n/locale';
import { pendingSoundFileKey } from '../../../sounds/sound-file-paths';
import { findPendingSoundFile } from '../../../sounds/sound-pack-archive';
import type { SoundVariation } from '../../../sounds/sound-pack-records';
import { readUserSoundBlob } from '../../../sounds/sound-pack-store';
import type { SoundPackDraft } from './sound-pack-draft';
import { changeSoundPackPanel, errorMessageOr } from './sound-pack-flow';

export interface SoundPreview {
  /** Names the sound that is playing. */
  playingKey: string | null;
  play(draft: SoundPackDraft, entry: SoundVariation): Promise<void>;
  stop(): void;
}

/** Plays one sound at a time, and none after the component is gone. The panel says why one can't be played. */
export function useSoundPreview(): SoundPreview {
  const [playingKey, setPlayingKey] = useState<string | null>(null);
  const [audio] = useState(() => new Audio());

  const stop = useCallback(() => {
    audio.pause();
    URL.revokeObjectURL(audio.src);
    setPlayingKey(null);
  }, [audio]);
  useEffect(() => stop, [stop]);

  const play = async (draft: SoundPackDraft, entry: SoundVariation) => {
    const texts = getLocaleStrings().app.soundPack;
    const sound = await findSound(draft, entry);
    changeSoundPackPanel({ error: sound ? '' : texts.noPreviewSource });
    if (!sound) return;
    const showFailure = (cause?: unknown) => {
      stop();
      changeSoundPackPanel({ error: errorMessageOr(cause, texts.unableToPreview) });
    };
    stop();
    audio.src = typeof sound === 'string' ? sound : URL.createObjectURL(sound);
    audio.volume = entry.volume;
    audio.onended = stop;
    audio.onerror = () => showFailure();
    try {
      await audio.play();
      setPlayingKey(pendingSoundFileKey(entry.key, entry.id));
    } catch (cause) {
      // It was stopped before it began, or the event above tells of it.
      const isToldElsewhere = audio.error || (cause as Error).name === 'AbortError';
      if (!isToldElsewhere) showFailure(cause);
    }
  };
  return { playingKey, play, stop };
}

/** The player's file or its address; null without a sound. */
async function findSound(draft: SoundPackDraft, entry: SoundVariation): Promise<Blob | string | null> {
  const { key, id, source, path } = entry;
  const change = findPendingSoundFile(draft.changes, key, id);
  if (change !== undefined) return change;
  return source === 'user' ? readUserSoundBlob(path) : path || null;
}
