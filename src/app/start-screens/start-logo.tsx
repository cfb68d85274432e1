import { useScreenFlags } from '../screen-flags';
import { LOGO_ART } from './logo-art';
import './start-logo.css';

/** The same drawing twice: the upper one is where the light falls. */
export function StartLogo() {
  const { logoVisible } = useScreenFlags();
  if (!logoVisible) return null;
  return (
    <div id="logo-container" className="logo-container" role="img" aria-label="Vorlith">
      <pre className="nethack-ascii-logo">{LOGO_ART}</pre>
      <pre className="nethack-ascii-logo">{LOGO_ART}</pre>
    </div>
  );
}
