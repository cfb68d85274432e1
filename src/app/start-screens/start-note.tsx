import type { LucideIcon } from 'lucide-react';
import { DecorativeIcon } from '../dialogs/decorative-icon';

/** What the player should know before he chooses. */
export function StartNote({ icon, text }: { icon: LucideIcon; text: string }) {
  return (
    <p className="vrl-startup-note" role="status">
      <DecorativeIcon icon={icon} size={20} strokeWidth={1.75} />
      {text}
    </p>
  );
}
