import { getLocaleStrings } from '../i18n/locale';
import { waitForEndingWorkers } from '../view/connection/runtime-worker-bridge';

/** All that is left when the interface can't be drawn. It looks like a dialog, but uses none of their code. */
export function BrokenPage({ reason }: { reason: string }) {
  const { failures, pageBroken, reason: tellReason, reloadPage } = getLocaleStrings().app.dialogs.gameFailure;
  const reload = async () => {
    // The game that was played still stores its last files.
    await waitForEndingWorkers();
    location.reload();
  };
  return (
    <div className="vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions" role="alertdialog">
      <div className="vrl-options-title">{pageBroken}</div>
      <p className="vrl-runtime-start-error-copy">{failures.left_unwritten.explanation}</p>
      <p className="vrl-runtime-start-error-copy">{tellReason(reason)}</p>
      <div className="vrl-menu-actions">
        <button type="button" className="vrl-menu-action-button vrl-menu-action-confirm" onClick={reload}>
          {reloadPage}
        </button>
      </div>
    </div>
  );
}
