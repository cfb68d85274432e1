import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import './first-person-hint.css';

const DURATION_MS = 60_000;

/** For the first minute it says what nothing else shows: on a touch screen each half of the map has a use of its own. */
export function FirstPersonHint() {
  const [isOver, setIsOver] = useState(false);
  const isTouchedInFirstPerson = useStore(
    appStore,
    ({ appliedClientOptions, characterCreationConfig, isCoarsePointer }) =>
      isCoarsePointer && appliedClientOptions.fpsMode && characterCreationConfig !== null,
  );
  const isPlaying = useStore(
    gameUiStore,
    (state) => state.connectionState === 'running' && !state.loadingVisible,
  );
  const isShown = isTouchedInFirstPerson && isPlaying && !isOver;
  useEffect(() => {
    if (!isShown) return undefined;
    const timer = setTimeout(() => setIsOver(true), DURATION_MS);
    return () => clearTimeout(timer);
  }, [isShown]);
  if (!isShown) return null;
  return (
    <div className="vrl-first-person-hint" role="status">
      {getLocaleStrings().app.firstPersonTouch}
    </div>
  );
}
