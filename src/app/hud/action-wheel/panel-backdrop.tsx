import { closeCommandPanels } from './command-panels';

/** Takes the press beside a panel, which closes it, so that it does nothing to what lies below. */
export function PanelBackdrop() {
  return (
    <button
      type="button"
      className="vrl-command-panel-backdrop"
      tabIndex={-1}
      aria-hidden
      onClick={closeCommandPanels}
    />
  );
}
