import { createPortal } from 'react-dom';
import { getLocaleStrings } from '../../i18n/locale';
import { useScreenFlags } from '../screen-flags';
import './loading-overlay.css';

/** Covers everything while there is nothing to see yet. It stands outside the page's root, which is inert meanwhile. */
export function LoadingOverlay() {
  const { blockingOverlayVisible, startupDataLoading, tilesetLoading } = useScreenFlags();
  if (!blockingOverlayVisible) return null;

  const { loading } = getLocaleStrings().app.update;
  const text = startupDataLoading ? loading.startupData : tilesetLoading ? loading.tileset : loading.runtime;
  return createPortal(
    <div id="loading" className="loading" role="status" aria-live="polite" aria-atomic="true" tabIndex={-1}>
      <div>Vorlith</div>
      <div className="loading-subtitle">{text}</div>
    </div>,
    document.body,
  );
}
