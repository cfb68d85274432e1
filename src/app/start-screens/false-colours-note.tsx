import { Image } from 'lucide-react';
import { useState } from 'react';
import { getLocaleStrings } from '../../i18n/locale';
import { readsTruePixels } from '../../tilesets/drawing-context';
import { DecorativeIcon } from '../dialogs/decorative-icon';

/** Only the player can change it, and only a new page sees the true colours. */
export function FalseColoursNote() {
  const [isNeeded] = useState(() => !readsTruePixels());
  if (!isNeeded) return null;
  return (
    <p className="vrl-startup-note" role="status">
      <DecorativeIcon icon={Image} size={20} strokeWidth={1.75} />
      {getLocaleStrings().app.dialogs.startup.falseColours}
    </p>
  );
}
