/*
 * Carries the state of the two stores over to the html element, the window and the view.
 * useDocumentEffects calls one small hook for each concern, and those that only switch a class go
 * through useRootClass. The kind of pointer takes a way round through appStore: one hook writes
 * the media query's answer there and the others read it, so they all decide by the same value.
 */
import { useEffect, useLayoutEffect, useRef } from 'react';
import { useStore } from 'zustand';
import { COARSE_POINTER_QUERY } from '../config/device';
import { signalAppRendered } from '../foreign/native-shells';
import { isTextEntry } from '../view/input/dialogs/dialog-elements';
import { gameUiStore } from '../view/interface/game-ui-store';
import { appStore } from './app-state';
import { installOverflowGlowTracking } from './dialogs/overflow-glow';
import { installSliderTouch } from './dialogs/slider-touch';
import { useMediaQuery, usePrefersReducedMotion } from './media-queries';
import { trackLogoEdge, trackVisiblePage } from './page-measures';
import { useScreenFlags } from './screen-flags';
import './document-effects.css';

// What the interface's state does to the page as a whole. Everything is undone when the interface goes.

const INSTALLED_APP_QUERY =
  '(display-mode: standalone), (display-mode: fullscreen), (display-mode: minimal-ui)';

/**
 * Meant for one mounted component at a time. Two would share the same class names, and the first
 * to unmount would take away classes the other still needs.
 */
export function useDocumentEffects(): void {
  // The installers are passed as they are, so what each returns becomes the cleanup of its effect.
  useEffect(installOverflowGlowTracking, []);
  useEffect(installSliderTouch, []);
  useCoarsePointer();
  usePageMeasures();
  useOptionEffects();
  useBrowserMode();
  useBlockingOverlay();
  useTerminalGutter();
  useFirstReadiness();
  useEffect(keepKeysFromSearch, []);

  const { tombstoneVisible } = useScreenFlags();
  useRootClass('vrl-game-over-tombstone-active', tombstoneVisible);
  useRootClass(
    'vrl-hide-runtime-ui-deferred-game-over',
    useStore(appStore, (state) => state.gameOverPromptDeferred),
  );
}

/** One browser opens a search with these keys, and what is typed next goes there. */
function keepKeysFromSearch(): () => void {
  const handleKeyDown = (event: KeyboardEvent) => {
    // Shift is left out on purpose of this check, as some keyboards need it to type a slash.
    const isPlain = !event.ctrlKey && !event.altKey && !event.metaKey;
    // Only the browser's own action is cancelled. The event travels on, so other listeners still
    // get the key.
    if (isPlain && ['/', "'"].includes(event.key) && !isTextEntry(event.target)) event.preventDefault();
  };
  window.addEventListener('keydown', handleKeyDown);
  return () => window.removeEventListener('keydown', handleKeyDown);
}

function useRootClass(name: string, isPresent: boolean): void {
  // A layout effect runs before the browser paints, so no frame is drawn with the old class.
  useLayoutEffect(() => {
    // Nothing has to be removed here: when the flag turns false, React has already run the cleanup
    // of the previous effect.
    if (!isPresent) return;
    const { classList } = document.documentElement;
    classList.add(name);
    return () => classList.remove(name);
  }, [name, isPresent]);
}

function useOptionEffects(): void {
  // The effect below depends on the identity of this object. Options changed in place would not
  // reach the page.
  const options = useStore(appStore, (state) => state.appliedClientOptions);
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  useLayoutEffect(() => {
    const { style } = document.documentElement;
    const variables = Object.entries({
      '--vrl-ui-font-scale': options.uiFontScale,
      '--vrl-live-log-font-scale': options.liveMessageLogFontScale,
      '--vrl-desktop-log-window-scale': options.desktopMessageLogWindowScale,
      '--vrl-minimap-scale': options.minimapScale,
      '--vrl-manual-mobile-bottom-safe-zone-vertical': `${options.manualMobileBottomSafeZoneVerticalPx}px`,
      '--vrl-manual-mobile-bottom-safe-zone-horizontal': `${options.manualMobileBottomSafeZoneHorizontalPx}px`,
      '--vrl-manual-mobile-right-safe-zone-horizontal': `${options.manualMobileRightSafeZoneHorizontalPx}px`,
    });
    // Scales are written as bare numbers, 1.25 as "1.25", while the safe zones already carry their
    // px.
    for (const [name, value] of variables) style.setProperty(name, String(value));
    return () => {
      for (const [name] of variables) style.removeProperty(name);
    };
  }, [options]);
  const prefersReducedMotion = usePrefersReducedMotion();
  // Either the player's option or the system's setting is enough to stop the transitions.
  const isStill = options.disableAnimatedTransitions || prefersReducedMotion;
  useRootClass('vrl-disable-animated-transitions', isStill);
  useRootClass('vrl-manual-mobile-bottom-safe-zone', options.manualMobileBottomSafeZoneEnabled);

  // The desktop option counts only without a coarse pointer. There "portrait" sets the general
  // class and the portrait one; with a coarse pointer it becomes "off" and sets none of the three.
  const touchLayout = isCoarsePointer ? 'off' : options.desktopTouchInterfaceMode;
  useRootClass('vrl-force-touch-layout', touchLayout !== 'off');
  useRootClass('vrl-force-touch-layout-portrait', touchLayout === 'portrait');
  useRootClass('vrl-force-touch-layout-landscape', touchLayout === 'landscape');

  const { liveMessageDisplayTimeMs, liveMessageFadeOutTimeMs } = options;
  // Depends on the two times and not on the whole options, so a change of, say, the font scale
  // does not send the timing again.
  useEffect(() => {
    gameUiStore.getState().setFloatingMessageTiming(liveMessageDisplayTimeMs, liveMessageFadeOutTimeMs);
  }, [liveMessageDisplayTimeMs, liveMessageFadeOutTimeMs]);
}

function useCoarsePointer(): void {
  const isCoarsePointer = useMediaQuery(COARSE_POINTER_QUERY);
  useLayoutEffect(() => appStore.setState({ isCoarsePointer }), [isCoarsePointer]);
}

function usePageMeasures(): void {
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  // What the tracker returns is the cleanup, so tracking ends as soon as the pointer is no longer
  // coarse.
  useLayoutEffect(() => (isCoarsePointer ? trackVisiblePage() : undefined), [isCoarsePointer]);
  const { logoVisible } = useScreenFlags();
  useLayoutEffect(() => (logoVisible ? trackLogoEdge() : undefined), [logoVisible]);
}

/** On a phone the browser's own bars take room that an installed app has. */
function useBrowserMode(): void {
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  // Safari on iOS sets this property for a page opened from the home screen. Where it does not
  // exist, the comparison gives false.
  const isIosApp = (navigator as { standalone?: boolean }).standalone === true;
  const isInstalledApp = useMediaQuery(INSTALLED_APP_QUERY) || isIosApp;
  useRootClass('vrl-mobile-browser-mode', isCoarsePointer && !isInstalledApp);
}

/** No device reaches the game meanwhile. */
function useBlockingOverlay(): void {
  const { blockingOverlayVisible } = useScreenFlags();
  // The cleanup also covers an unmount during loading, which would otherwise leave the game
  // blocked with nothing on the page to release it.
  useLayoutEffect(() => {
    const { setUiBlockingVisible } = gameUiStore.getState();
    setUiBlockingVisible(blockingOverlayVisible);
    return () => setUiBlockingVisible(false);
  }, [blockingOverlayVisible]);
}

function useTerminalGutter(): void {
  const { terminalDesktopGutterActive } = useScreenFlags();
  useRootClass('vrl-terminal-desktop-gutter', terminalDesktopGutterActive);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the view then measures its canvas again
  useLayoutEffect(() => {
    // Must stay below useRootClass: layout effects of one component run in order, so whoever
    // measures on this event finds the class already changed.
    window.dispatchEvent(new Event('resize'));
  }, [terminalDesktopGutterActive]);
}

function useFirstReadiness(): void {
  const { startScreensReady } = useScreenFlags();
  // The start screens can become ready more than once. The ref outlasts the renders, so the signal
  // is sent the first time only.
  const hasBeenReady = useRef(false);
  useEffect(() => {
    if (!startScreensReady || hasBeenReady.current) return;
    hasBeenReady.current = true;
    signalAppRendered();
  }, [startScreensReady]);
}
