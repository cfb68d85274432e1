import { useCallback, useEffect, useRef, useState } from 'react';

interface SoundPreview {
  /** Names the sound that is playing. */
  playingKey: string | null;
  /** Rejects when the browser can't play the sound. `onError` hears of what fails later. */
  play(key: string, source: Blob | string, volume: number, onError: () => void): Promise<void>;
  stop(): void;
}

/** Plays one sound at a time, and none after the component is gone. */
export function useSoundPreview(): SoundPreview {
  const [playingKey, setPlayingKey] = useState<string | null>(null);
  const stopCurrent = useRef<(() => void) | null>(null);

  const stop = useCallback(() => {
    stopCurrent.current?.();
    stopCurrent.current = null;
    setPlayingKey(null);
  }, []);
  useEffect(() => () => stopCurrent.current?.(), []);

  const play = useCallback(
    async (key: string, source: Blob | string, volume: number, onError: () => void) => {
      stop();
      const url = typeof source === 'string' ? source : URL.createObjectURL(source);
      const audio = new Audio();
      audio.volume = volume;
      audio.src = url;
      const end = () => {
        audio.onended = null;
        audio.onerror = null;
        audio.pause();
        if (url !== source) URL.revokeObjectURL(url);
      };
      stopCurrent.current = end;
      audio.onended = stop;
      audio.onerror = () => {
        stop();
        onError();
      };
      try {
        await audio.play();
        // Another preview may have begun meanwhile.
        if (stopCurrent.current === end) setPlayingKey(key);
      } catch (error) {
        if (stopCurrent.current !== end) return;
        stop();
        throw error;
      }
    },
    [stop],
  );
  return { playingKey, play, stop };
}
