import type { CSSProperties } from 'react';
import { useStore } from 'zustand';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import { useScreenFlags } from '../screen-flags';
import { useHasGameLog } from './game-log';
import './floating-messages.css';

/** Pixels between two messages at the log's plain font size. */
const LINE_HEIGHT = 30;

/**
 * What the game just said, rising from the map. The newest stands lowest, and last in the page: screen readers
 * read out what is added here.
 */
export function FloatingMessages() {
  const messages = useStore(gameUiStore, (state) => state.floatingMessages);
  const { tilesetMode, liveMessageLogFontScale, liveMessageDisplayTimeMs, liveMessageFadeOutTimeMs } =
    useStore(appStore, (state) => state.appliedClientOptions);
  const { desktopHudActive } = useScreenFlags();
  const hasGameLog = useHasGameLog();
  const fading = {
    '--floating-message-fade-delay-ms': `${liveMessageDisplayTimeMs}ms`,
    '--floating-message-fade-duration-ms': `${liveMessageFadeOutTimeMs}ms`,
  } as CSSProperties;
  return (
    <div
      id="floating-log-message-layer"
      role="log"
      className={`${tilesetMode === 'terminal' ? 'vrl-floating-log-terminal' : ''} ${desktopHudActive && hasGameLog ? 'is-beside-log' : ''}`}
    >
      {messages.toReversed().map(({ id, text }, index) => (
        <div
          key={id}
          className="floating-message-container"
          style={{ top: -LINE_HEIGHT * (messages.length - 1 - index) * liveMessageLogFontScale }}
        >
          <div className="floating-message-text" style={fading}>
            {text}
          </div>
        </div>
      ))}
    </div>
  );
}
