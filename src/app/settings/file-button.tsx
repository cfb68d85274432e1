import type { LucideIcon } from 'lucide-react';
import type { ComponentProps } from 'react';
import { DecorativeIcon } from '../dialogs/decorative-icon';
import './file-button.css';

interface FileButtonProps extends ComponentProps<'input'> {
  icon: LucideIcon;
  label: string;
  onChoose: (file: File) => void;
}

/** Lets the player choose a file of the device. */
export function FileButton({ icon, label, className = '', onChoose, ...attributes }: FileButtonProps) {
  return (
    <label className={`vrl-file-button ${className}`} aria-disabled={attributes.disabled}>
      <DecorativeIcon icon={icon} />
      {label}
      <input
        {...attributes}
        type="file"
        onChange={({ target }) => {
          const [file] = target.files ?? [];
          // Else the same file could not be chosen again.
          target.value = '';
          if (file) onChoose(file);
        }}
      />
    </label>
  );
}
