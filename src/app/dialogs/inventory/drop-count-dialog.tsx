/*
 * Asks for a number from 1 to the size of a stack and hands it to confirmDropCount. The question
 * is open while the app store holds a dropCountDialog; opening and closing it means setting or
 * clearing that entry. The number itself lives in the form's own state, where the slider, the step
 * buttons and typed digits all change it. Nothing reaches the game until Enter or the confirming
 * button is pressed.
 */
import { type KeyboardEvent, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import { ActionButton } from '../action-button';
import { AnimatedDialog } from '../animated-dialog';
import { ControllerHints } from '../controller-hints';
import { closeDropCountDialog, confirmDropCount, type DropCountDialogState } from './inventory-menus';
import '../game-dialog-placement.css';
import './drop-count-dialog.css';

/** Asks how many of a stack to drop. */
export function DropCountDialog() {
  // Null means closed. The form is rendered only while there is a stack, so a newly mounted form
  // starts again at 1.
  const stack = useStore(appStore, (state) => state.dropCountDialog);
  return (
    <AnimatedDialog
      id="vrl-inventory-drop-count-dialog"
      className="vrl-dialog vrl-dialog-question vrl-dialog-beside-hero vrl-dialog-fixed-actions"
      aria-labelledby="vrl-inventory-drop-count-title"
      open={stack !== null}
      onEscape={closeDropCountDialog}
      onContextMenu={(event) => event.preventDefault()}
    >
      {stack && <DropCountForm stack={stack} />}
    </AnimatedDialog>
  );
}

function DropCountForm({ stack: { itemText, maxCount } }: { stack: DropCountDialogState }) {
  const { app, common, controller } = getLocaleStrings();
  const texts = app.dialogs.inventoryDropCount;
  const dropText = app.dialogs.inventoryDropMenu.title;
  // A typed number goes on with the next digit.
  const [{ count, isTyped }, setChoice] = useState({ count: 1, isTyped: false });
  // Needed both to tell whether a key was pressed on the slider and to give it the focus when a
  // step button becomes disabled.
  const slider = useRef<HTMLInputElement>(null);

  // Keeps the number within 1 and maxCount. With a stack of 30, typing 4 gives 4, and 5 then makes
  // 45, which is cut to 30. A value of 0 shows 1 but ends the typing, so the next digit starts a
  // new number instead of being added to that 1.
  const typeCount = (value: number) =>
    setChoice({ count: Math.min(Math.max(1, value), maxCount), isTyped: value > 0 });
  // For the slider and the buttons: the next digit then replaces the number instead of extending
  // it.
  const setCount = (value: number) => setChoice({ count: value, isTyped: false });
  const handleKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    const { key, target } = event;
    if (/^\d$/.test(key)) {
      // Digits are joined as text: a typed 1 followed by 2 is "12". An untyped 12 followed by 3
      // becomes 3.
      typeCount(Number(isTyped ? `${count}${key}` : key));
      // Digits of the number pad would also move the slider.
      event.preventDefault();
      event.stopPropagation();
    } else if (key === 'Backspace' && isTyped) {
      // Takes off the last digit: 12 becomes 1, and then 0, which typeCount turns into an untyped
      // 1.
      typeCount(Math.trunc(count / 10));
    } else if (target === slider.current && (key === 'Home' || key === 'End')) {
      // On the slider these keys jump to its ends.
      event.stopPropagation();
    } else if ((key === 'Enter' || key === 'NumpadEnter') && !(target instanceof HTMLButtonElement)) {
      // Enter on a button is left out above, so that it presses that button; on "Cancel" it must
      // not drop anything.
      event.preventDefault();
      confirmDropCount(count);
    }
  };
  const stepTo = (value: number) => {
    setCount(value);
    // At an end the pressed button is disabled, and the focus would be lost with it.
    if (value <= 1 || value >= maxCount) slider.current?.focus();
  };
  // The order matters: the first two buttons are disabled at 1, the last two at maxCount. That is
  // what keeps count - 1 and count + 1 in range, since stepTo doesn't limit its value.
  const steps = [
    { sign: '<<', label: texts.setMinimum, value: 1 },
    { sign: '<', label: texts.decrease, value: count - 1 },
    { sign: '>', label: texts.increase, value: count + 1 },
    { sign: '>>', label: texts.setMaximum, value: maxCount },
  ];
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: hears the keys of the controls in it
    <div className="vrl-inventory-drop-count-form" onKeyDown={handleKeyDown}>
      <div id="vrl-inventory-drop-count-title" className="vrl-question-text">
        {texts.title}
      </div>
      <div className="vrl-inventory-drop-count-description">{itemText}</div>
      <div className="vrl-inventory-drop-count-hint">{texts.chooseAmount(maxCount)}</div>
      <div className="vrl-inventory-drop-count-controls">
        <div className="vrl-option-slider-control vrl-inventory-drop-count-slider-control">
          <input
            ref={slider}
            type="range"
            className="vrl-option-slider"
            aria-label={texts.ariaLabel}
            min={1}
            max={maxCount}
            value={count}
            onChange={({ target }) => setCount(target.valueAsNumber)}
          />
          <span className="vrl-option-slider-value">{`${count} / ${maxCount}`}</span>
        </div>
        <div className="vrl-inventory-drop-count-step-actions">
          {steps.map(({ sign, label, value }, index) => (
            <ActionButton
              key={sign}
              className="vrl-inventory-drop-count-step-button"
              aria-label={label}
              disabled={index < 2 ? count <= 1 : count >= maxCount}
              onClick={() => stepTo(value)}
            >
              {sign}
            </ActionButton>
          ))}
        </div>
      </div>
      <div className="vrl-menu-actions">
        <ActionButton kind="confirm" onClick={() => confirmDropCount(count)}>
          {dropText}
        </ActionButton>
        <ActionButton kind="cancel" onClick={closeDropCountDialog}>
          {common.cancel}
        </ActionButton>
      </div>
      <ControllerHints
        hints={[
          [['dpad_left', 'dpad_right'], controller.hints.amount],
          [['search'], controller.hints.goTo(dropText)],
          [['cancel_or_context'], common.cancel],
        ]}
      />
    </div>
  );
}
