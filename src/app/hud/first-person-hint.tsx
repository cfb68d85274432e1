import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { useScreenFlags } from '../screen-flags';
import './hints.css';

const DURATION_MS = 60_000;

/** For the first minute it says what nothing else shows: on a touch screen each half of the map has a use of its own. */
export function FirstPersonHint() {
  const [isOver, setIsOver] = useState(false);
  const { touchHudActive } = useScreenFlags();
  const isTouchedInFirstPerson = useStore(
    appStore,
    ({ appliedClientOptions, isCoarsePointer }) => isCoarsePointer && appliedClientOptions.fpsMode,
  );
  const isShown = touchHudActive && isTouchedInFirstPerson && !isOver;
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
