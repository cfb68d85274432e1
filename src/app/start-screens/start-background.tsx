import { BUILD_LABEL } from '../app-constants';
import { useScreenFlags } from '../screen-flags';
import './start-background.css';

/** What lies behind the start screens. */
export function StartBackground() {
  const { startScreensVisible } = useScreenFlags();
  if (!startScreensVisible) return null;
  return (
    <div className="vrl-startup-background">
      <div className="vrl-startup-build-label">{BUILD_LABEL}</div>
    </div>
  );
}
