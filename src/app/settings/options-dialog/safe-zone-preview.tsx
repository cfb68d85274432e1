/*
 * Shows a band at the screen edge for a moment while a safe zone is being set. Showing it writes
 * side and size to the app store and starts a timer; the component draws what the store holds
 * until the timer or a closing dialog clears it.
 */
import { type CSSProperties, useEffect } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import type { SliderOptionKey } from '../client-option-schema';
import './safe-zone-preview.css';

export interface SafeZonePreview {
  side: 'bottom' | 'right';
  sizePx: number;
}

const PREVIEW_TIME_MS = 1200;

/** At which edge of the screen each option keeps room free. */
export const SAFE_ZONE_SIDES: Partial<Record<SliderOptionKey, SafeZonePreview['side']>> = {
  manualMobileBottomSafeZoneVerticalPx: 'bottom',
  manualMobileBottomSafeZoneHorizontalPx: 'bottom',
  manualMobileRightSafeZoneHorizontalPx: 'right',
};

let hideTimer = 0;

export function showSafeZonePreview(side: SafeZonePreview['side'], size: number): void {
  // Rounds to whole pixels and keeps them within 0 to 100: 37.6 becomes 38, and 140 becomes 100.
  const sizePx = Math.min(100, Math.max(0, Math.round(size)));
  appStore.setState({ safeZonePreview: { side, sizePx } });
  // Each new value restarts the full time, so the band stays while a slider moves.
  clearTimeout(hideTimer);
  hideTimer = window.setTimeout(hideSafeZonePreview, PREVIEW_TIME_MS);
}

export function hideSafeZonePreview(): void {
  clearTimeout(hideTimer);
  appStore.setState({ safeZonePreview: null });
}

/** Shows at the edge of the screen how much of it stays free. */
export function SafeZonePreviewBand() {
  const preview = useStore(appStore, (state) => state.safeZonePreview);
  // On unmounting, this clears the timer and the stored preview.
  useEffect(() => hideSafeZonePreview, []);
  if (!preview) return null;
  const { side, sizePx } = preview;
  const { config } = getLocaleStrings().app.clientOptions;
  return (
    <div
      className={`vrl-mobile-safe-zone-preview is-${side}`}
      style={{ '--vrl-mobile-safe-zone-preview-size': `${sizePx}px` } as CSSProperties}
      aria-hidden
    >
      <span>
        {side === 'right'
          ? config.manualMobileRightSafeZonePreview
          : config.manualMobileBottomSafeZonePreview}
      </span>
    </div>
  );
}
