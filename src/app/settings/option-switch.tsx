/*
 * Draws a button with the role of a switch; it holds no state, so the caller's onClick has to
 * change isOn.
 */
import type { ComponentProps } from 'react';
import './option-switch.css';

interface OptionSwitchProps extends ComponentProps<'button'> {
  isOn: boolean;
}

export function OptionSwitch({ isOn, ...attributes }: OptionSwitchProps) {
  return (
    <button
      {...attributes}
      type="button"
      role="switch"
      className={`vrl-option-switch ${isOn ? 'is-on' : ''}`}
      aria-checked={isOn}
    >
      <span className="vrl-option-switch-thumb" />
    </button>
  );
}
