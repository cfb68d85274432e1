/*
 * Mounts the sound pack panel without the rest of the app, with the confirmation dialog as its
 * sibling, and does nothing when the page has no root element.
 */
import './at-site-root';
import { createRoot } from 'react-dom/client';
import { GlobalConfirmationDialog } from '../../src/app/dialogs/confirmation-dialog';
import { SoundPackManagerPanel } from '../../src/app/settings/sound-packs/sound-pack-panel';

const root = document.getElementById('root');
if (root) {
  root.style.cssText = 'height: 100%; overflow: auto; padding: 16px; max-width: 860px; margin: 0 auto;';
  createRoot(root).render(
    <>
      <SoundPackManagerPanel />
      <GlobalConfirmationDialog />
    </>,
  );
}
