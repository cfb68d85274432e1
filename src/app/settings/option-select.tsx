/*
 * Draws a native select from a list of choices, with an arrow icon beside it; the other attributes
 * go to the select itself.
 */
import { ChevronDown } from 'lucide-react';
import type { ComponentProps } from 'react';
import { DecorativeIcon } from '../dialogs/decorative-icon';

interface OptionSelectProps extends ComponentProps<'select'> {
  /**
   * Values also serve as React keys, so they must differ within one list.
   */
  choices: readonly { readonly value: string; readonly label: string }[];
}

export function OptionSelect({ choices, ...attributes }: OptionSelectProps) {
  return (
    <span className="vrl-option-select-controls">
      <select {...attributes}>
        {choices.map(({ value, label }) => (
          <option key={value} value={value}>
            {label}
          </option>
        ))}
      </select>
      <DecorativeIcon icon={ChevronDown} className="vrl-option-select-arrow" />
    </span>
  );
}
