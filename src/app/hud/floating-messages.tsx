import type { CSSProperties } from 'react';
import { useStore } from 'zustand';
import { gameUiStore } from '../../view/interface/game-ui-store';
import { appStore } from '../app-state';
import { useScreenFlags } from '../screen-flags';
import { useHasGameLog } from './game-log';
import './floating-messages.css';

/** Pixels between two messages at the log's plain font size. */
const LINE_HEIGHT = 30;

/** What the game just said, rising from the map. The newest stands lowest. */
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
      className={`${tilesetMode === 'terminal' ? 'vrl-floating-log-terminal' : ''} ${desktopHudActive && hasGameLog ? 'is-beside-log' : ''}`}
    >
      {messages.map(({ id, text }, index) => (
        <div
          key={id}
          className="floating-message-container"
          style={{ top: -LINE_HEIGHT * index * liveMessageLogFontScale }}
        >
          <div className="floating-message-text" style={fading}>
            {text}
          </div>
        </div>
      ))}
    </div>
  );
}
