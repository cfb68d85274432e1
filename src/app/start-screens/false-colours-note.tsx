import { Image } from 'lucide-react';
import { useState } from 'react';
import { getLocaleStrings } from '../../i18n/locale';
import { readsTruePixels } from '../../tilesets/drawing-context';
import { StartNote } from './start-note';

/** Only the player can change it, and only a new page sees the true colours. */
export function FalseColoursNote() {
  const [isNeeded] = useState(() => !readsTruePixels());
  if (!isNeeded) return null;
  return <StartNote icon={Image} text={getLocaleStrings().app.dialogs.startup.falseColours} />;
}
