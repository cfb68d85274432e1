import { useStore } from 'zustand';
import type { ControllerActionId } from '../../config/controller-actions';
import { type ControllerBindings, defaultControllerBindings } from '../../config/controller-bindings';
import { getControllerBindingLabel } from '../../config/controller-labels';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import './controller-hints.css';

/** What some of a pad's inputs do now. */
export type ControllerHint = readonly [actions: readonly ControllerActionId[], effect: string];

/**
 * Names each input as the player has bound it. One without an input is left out, and players without a pad see nothing.
 */
export function ControllerHints({ hints }: { hints: readonly ControllerHint[] }) {
  const { controllerEnabled, controllerBindings } = useStore(appStore, (state) => state.appliedClientOptions);
  if (!controllerEnabled) return null;
  const findInputs = (actions: readonly ControllerActionId[]) =>
    actions.flatMap((action) => controllerBindings[action].find((binding) => binding !== null) ?? []);
  return (
    <div className="vrl-controller-hints">
      {hints.map(([actions, effect]) => {
        const inputs = findInputs(actions);
        return (
          inputs.length > 0 && (
            <span key={effect} className="vrl-controller-hint">
              {inputs.map((input) => (
                <kbd key={input}>{getControllerBindingLabel(input)}</kbd>
              ))}{' '}
              {effect}
            </span>
          )
        );
      })}
    </div>
  );
}

const STICK = ['left_stick_up', 'left_stick_down', 'left_stick_left', 'left_stick_right'] as const;
const DPAD = ['dpad_up', 'dpad_down', 'dpad_left', 'dpad_right'] as const;

/** In place of a text that names the left stick and the d-pad, when the player has bound others. */
export function listReboundAimHints(bindings: ControllerBindings): ControllerHint[] {
  const isRebound = [...STICK, ...DPAD].some(
    (action) => bindings[action].join() !== defaultControllerBindings[action].join(),
  );
  return isRebound ? [[STICK, getLocaleStrings().controller.hints.choose]] : [];
}

interface DialogHintProps {
  className: string;
  /** For players with a keyboard. */
  keys: string;
  controller: readonly ControllerHint[];
}

/** The line under a dialog that says how to work it. It explains keys, which touch players don't have. */
export function DialogHint({ className, keys, controller }: DialogHintProps) {
  const isCoarsePointer = useStore(appStore, (state) => state.isCoarsePointer);
  const controllerEnabled = useStore(appStore, (state) => state.appliedClientOptions.controllerEnabled);
  if (isCoarsePointer) return null;
  return <div className={className}>{controllerEnabled ? <ControllerHints hints={controller} /> : keys}</div>;
}

/** For windows that the player only reads. */
export function listWindowHints(): ControllerHint[] {
  return [[['cancel_or_context'], getLocaleStrings().common.close]];
}
