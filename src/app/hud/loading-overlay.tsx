import { createPortal } from 'react-dom';
import { getLocaleStrings } from '../../i18n/locale';
import { AnimatedDialog } from '../dialogs/animated-dialog';
import { useScreenFlags } from '../screen-flags';
import './loading-overlay.css';

/** Covers everything while there is nothing to see yet. It stands after the page's root, which is inert meanwhile. */
export function LoadingOverlay() {
  const { blockingOverlayVisible, startupDataLoading, tilesetLoading } = useScreenFlags();
  const { loading } = getLocaleStrings().app.update;
  const text = startupDataLoading ? loading.startupData : tilesetLoading ? loading.tileset : loading.runtime;
  return createPortal(
    <AnimatedDialog
      id="loading"
      className="loading"
      role="status"
      aria-live="polite"
      aria-atomic="true"
      aria-modal
      open={blockingOverlayVisible}
      disableAnimations
    >
      <div>Vorlith</div>
      <div className="loading-subtitle">{text}</div>
    </AnimatedDialog>,
    document.body,
  );
}
