import { useEffect, useLayoutEffect, useRef } from 'react';
import { useStore } from 'zustand';
import { COARSE_POINTER_QUERY } from '../config/device';
import { signalAppRendered } from '../foreign/native-shells';
import { isTextEntry } from '../view/input/dialogs/dialog-elements';
import { gameUiStore } from '../view/interface/game-ui-store';
import { appStore } from './app-state';
import { installOverflowGlowTracking } from './dialogs/overflow-glow';
import { usePrefersReducedMotion } from './dialogs/reduced-motion';
import { installSliderTouch } from './dialogs/slider-touch';
import { watchMediaQueries } from './media-queries';
import { trackLogoEdge, trackVisiblePage } from './page-measures';
import { useScreenFlags } from './screen-flags';
import './document-effects.css';

// What the interface's state does to the page as a whole. Everything is undone when the interface goes.

const INSTALLED_APP_QUERIES = ['standalone', 'fullscreen', 'minimal-ui'].map(
  (mode) => `(display-mode: ${mode})`,
);

export function useDocumentEffects(): void {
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
    const isPlain = !event.ctrlKey && !event.altKey && !event.metaKey;
    if (isPlain && ['/', "'"].includes(event.key) && !isTextEntry(event.target)) event.preventDefault();
  };
  window.addEventListener('keydown', handleKeyDown);
  return () => window.removeEventListener('keydown', handleKeyDown);
}

function useRootClass(name: string, isPresent: boolean): void {
  useLayoutEffect(() => {
    if (!isPresent) return;
    const { classList } = document.documentElement;
    classList.add(name);
    return () => classList.remove(name);
  }, [name, isPresent]);
}

function useRootVariable(name: string, value: string): void {
  useLayoutEffect(() => {
    const { style } = document.documentElement;
    style.setProperty(name, value);
    return () => {
      style.removeProperty(name);
    };
  }, [name, value]);
}

function useOptionEffects(): void {
  const options = useStore(appStore, (state) => state.appliedClientOptions);
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  useRootVariable('--vrl-ui-font-scale', String(options.uiFontScale));
  useRootVariable('--vrl-live-log-font-scale', String(options.liveMessageLogFontScale));
  useRootVariable('--vrl-desktop-log-window-scale', String(options.desktopMessageLogWindowScale));
  useRootVariable('--vrl-minimap-scale', String(options.minimapScale));
  const prefersReducedMotion = usePrefersReducedMotion();
  const isStill = options.disableAnimatedTransitions || prefersReducedMotion;
  useRootClass('vrl-disable-animated-transitions', isStill);

  useRootClass('vrl-manual-mobile-bottom-safe-zone', options.manualMobileBottomSafeZoneEnabled);
  useRootVariable(
    '--vrl-manual-mobile-bottom-safe-zone-vertical',
    toPixels(options.manualMobileBottomSafeZoneVerticalPx),
  );
  useRootVariable(
    '--vrl-manual-mobile-bottom-safe-zone-horizontal',
    toPixels(options.manualMobileBottomSafeZoneHorizontalPx),
  );
  useRootVariable(
    '--vrl-manual-mobile-right-safe-zone-horizontal',
    toPixels(options.manualMobileRightSafeZoneHorizontalPx),
  );

  const touchLayout = isCoarsePointer ? 'off' : options.desktopTouchInterfaceMode;
  useRootClass('vrl-force-touch-layout', touchLayout !== 'off');
  useRootClass('vrl-force-touch-layout-portrait', touchLayout === 'portrait');
  useRootClass('vrl-force-touch-layout-landscape', touchLayout === 'landscape');

  const { liveMessageDisplayTimeMs, liveMessageFadeOutTimeMs } = options;
  useEffect(() => {
    gameUiStore.getState().setFloatingMessageTiming(liveMessageDisplayTimeMs, liveMessageFadeOutTimeMs);
  }, [liveMessageDisplayTimeMs, liveMessageFadeOutTimeMs]);
}

function toPixels(length: number): string {
  return `${Math.round(length)}px`;
}

function useCoarsePointer(): void {
  useLayoutEffect(
    () =>
      watchMediaQueries([COARSE_POINTER_QUERY], (isCoarsePointer) => appStore.setState({ isCoarsePointer })),
    [],
  );
}

function usePageMeasures(): void {
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  useLayoutEffect(() => (isCoarsePointer ? trackVisiblePage() : undefined), [isCoarsePointer]);
  const { logoVisible } = useScreenFlags();
  useLayoutEffect(() => (logoVisible ? trackLogoEdge() : undefined), [logoVisible]);
}

/** On a phone the browser's own bars take room that an installed app has. */
function useBrowserMode(): void {
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  useEffect(() => {
    if (!isCoarsePointer) return;
    const isIosApp = (navigator as { standalone?: boolean }).standalone === true;
    const { classList } = document.documentElement;
    const unwatch = watchMediaQueries(INSTALLED_APP_QUERIES, (isInstalledApp) => {
      classList.toggle('vrl-mobile-browser-mode', !isIosApp && !isInstalledApp);
    });
    return () => {
      unwatch();
      classList.remove('vrl-mobile-browser-mode');
    };
  }, [isCoarsePointer]);
}

/** Makes everything that the overlay covers unreachable, for keys too. */
function useBlockingOverlay(): void {
  const { blockingOverlayVisible } = useScreenFlags();
  useLayoutEffect(() => {
    if (!blockingOverlayVisible) return;
    const root = document.getElementById('root');
    const { setUiBlockingVisible } = gameUiStore.getState();
    root?.setAttribute('inert', '');
    root?.setAttribute('aria-hidden', 'true');
    setUiBlockingVisible(true);
    return () => {
      root?.removeAttribute('inert');
      root?.removeAttribute('aria-hidden');
      setUiBlockingVisible(false);
    };
  }, [blockingOverlayVisible]);
}

function useTerminalGutter(): void {
  const { terminalDesktopGutterActive } = useScreenFlags();
  useRootClass('vrl-terminal-desktop-gutter', terminalDesktopGutterActive);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the view then measures its canvas again
  useLayoutEffect(() => {
    window.dispatchEvent(new Event('resize'));
  }, [terminalDesktopGutterActive]);
}

function useFirstReadiness(): void {
  const { startScreensReady } = useScreenFlags();
  const hasBeenReady = useRef(false);
  useEffect(() => {
    if (!startScreensReady || hasBeenReady.current) return;
    hasBeenReady.current = true;
    signalAppRendered();
  }, [startScreensReady]);
}
