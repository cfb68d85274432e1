/*
 * Shows the build label as a button and counts the presses on it. The press that reaches the limit
 * resets the count, switches logging on, starts a log session and reveals the link that opens the
 * log dialog. The count and the toast belong to this component, while the link's visibility lies
 * in the app store and so outlasts it.
 */
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { setAppLoggingEnabled } from '../../view/app-logging';
import { logDebugSessionEvent, startDebugSessionLog } from '../../view/debug-log/debug-session-log';
import { BUILD_LABEL } from '../app-constants';
import { appStore } from '../app-state';
import { showDebugLogs } from './debug-logs-dialog';
import './build-label.css';

const DEBUG_LOG_UNLOCK_TAPS = 10;
const TOAST_TIME_MS = 2200;

/** The version of the client. Who presses it often enough gets a log to look into. */
export function BuildLabel() {
  const texts = getLocaleStrings().app.debugLogs;
  const isLinkVisible = useStore(appStore, (state) => state.debugLogsLinkVisible);
  const [tapCount, setTapCount] = useState(0);
  /** How often the log was switched on; the toast of the last time is still to be seen. */
  const [toast, setToast] = useState(0);

  // A further unlock raises the number, so the cleanup drops the old timer and the toast gets its
  // full time again.
  useEffect(() => {
    if (toast === 0) return;
    const timer = setTimeout(() => setToast(0), TOAST_TIME_MS);
    return () => clearTimeout(timer);
  }, [toast]);

  const registerBuildLabelTap = () => {
    // With 8 earlier presses, 9 < 10 only counts on; with 9, 10 < 10 fails and the log is switched
    // on.
    if (tapCount + 1 < DEBUG_LOG_UNLOCK_TAPS) {
      setTapCount(tapCount + 1);
      return;
    }
    setTapCount(0);
    setToast(toast + 1);
    setAppLoggingEnabled(true);
    // The session is started first, so that the event after it is written into the new one.
    startDebugSessionLog({ buildLabel: BUILD_LABEL });
    logDebugSessionEvent('debug-log-toggle', texts.enabledLogEntry);
    appStore.setState({ debugLogsLinkVisible: true });
  };

  // The toast's container stays in the page even while empty, because screen readers announce
  // changes inside a live region that is already there.
  return (
    <div className="vrl-startup-build">
      {isLinkVisible && (
        <button type="button" className="vrl-startup-build-label-link" onClick={() => showDebugLogs(true)}>
          {texts.openLink}
        </button>
      )}
      <div className="vrl-startup-build-label-toast" aria-live="polite">
        {toast > 0 && texts.enabledToast}
      </div>
      <button
        type="button"
        className="vrl-startup-build-label"
        aria-label={texts.buildLabelAria(BUILD_LABEL, tapCount, DEBUG_LOG_UNLOCK_TAPS)}
        onClick={registerBuildLabelTap}
      >
        {BUILD_LABEL}
      </button>
    </div>
  );
}
