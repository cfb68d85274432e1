/*
 * Puts the rain and the build label behind the start screens. Once those are hidden it renders
 * nothing, which also ends the rain's timer.
 */
import { BuildLabel } from '../debug-logs/build-label';
import { useScreenFlags } from '../screen-flags';
import { GlyphRain } from './glyph-rain';
import './start-background.css';

/** What lies behind the start screens. */
export function StartBackground() {
  const { startScreensVisible } = useScreenFlags();
  if (!startScreensVisible) return null;
  return (
    <div className="vrl-startup-background">
      <GlyphRain />
      <BuildLabel />
    </div>
  );
}
