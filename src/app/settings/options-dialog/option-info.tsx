/*
 * Explains an option in a panel that its info button opens and closes. The store's explainedOption
 * names the one option being explained, so opening one closes another. The panel is rendered into
 * the document body, measured, and placed beside the button again on each resize or scroll. A
 * press elsewhere or focus moving to another element closes it.
 */
import { Info } from 'lucide-react';
import { type RefObject, useId, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { appStore } from '../../app-state';
import { DecorativeIcon } from '../../dialogs/decorative-icon';
import type { OptionRowKey } from '../client-option-schema';
import { explainOption } from './options-dialog-flow';

/**
 * Least distance from the edges of the room, in pixels.
 */
const MARGIN = 8;
/**
 * Distance between button and panel, in pixels.
 */
const GAP = 7;

interface OptionInfoPopoverProps {
  option: OptionRowKey;
  label: string;
  description: string;
}

/** The button beside an option's name, and the explanation that it opens. */
export function OptionInfoPopover({ option, label, description }: OptionInfoPopoverProps) {
  const isOpen = useStore(appStore, (state) => state.explainedOption === option);
  const button = useRef<HTMLButtonElement>(null);
  const panelId = useId();
  return (
    <>
      <button
        ref={button}
        type="button"
        className="vrl-option-info"
        aria-label={getLocaleStrings().app.dialogs.clientOptions.informationAbout(label)}
        aria-expanded={isOpen}
        aria-describedby={isOpen ? panelId : undefined}
        onClick={() => explainOption(isOpen ? null : option)}
        onBlur={({ relatedTarget }) => {
          // Without a relatedTarget the focus went to no other element of the page, as when the
          // window loses it, and the explanation stays.
          if (isOpen && relatedTarget) explainOption(null);
        }}
      >
        <DecorativeIcon icon={Info} size={18} strokeWidth={2.4} />
      </button>
      {isOpen && <Explanation id={panelId} button={button} text={description} />}
    </>
  );
}

interface ExplanationProps {
  id: string;
  button: RefObject<HTMLButtonElement | null>;
  text: string;
}

/** It stands outside the dialog, whose edges would cut it off. */
function Explanation({ id, button, text }: ExplanationProps) {
  const panel = useRef<HTMLDivElement>(null);

  // A layout effect runs before the browser paints, so the panel is not seen at an unplaced
  // position.
  useLayoutEffect(() => {
    const place = () => {
      if (!panel.current || !button.current) return;
      const { style, offsetWidth: width, offsetHeight: height } = panel.current;
      // The dialog's row of buttons, where there is one, marks the lower end of the room instead
      // of the window's edge.
      const actions = button.current.closest('.vrl-dialog')?.querySelector('.vrl-menu-actions');
      const { left, top } = placeExplanation(
        button.current.getBoundingClientRect(),
        { width, height },
        { width: window.innerWidth, height: actions?.getBoundingClientRect().top ?? window.innerHeight },
      );
      style.left = `${left}px`;
      style.top = `${top}px`;
    };
    // Closing on a press of the own button would let the click that follows find it closed and
    // open it again.
    const close = ({ target }: PointerEvent) => {
      // Its own button does that by itself.
      if (!button.current?.contains(target as Node)) explainOption(null);
    };
    place();
    const abortion = new AbortController();
    // Scroll events of inner elements do not bubble, so the window hears them only while
    // capturing. The signal removes all three listeners at once.
    const options = { capture: true, signal: abortion.signal };
    window.addEventListener('resize', place, options);
    window.addEventListener('scroll', place, options);
    window.addEventListener('pointerdown', close, options);
    return () => abortion.abort();
  }, [button]);

  return createPortal(
    <div ref={panel} id={id} role="tooltip" className="vrl-option-explanation">
      {text}
    </div>,
    document.body,
  );
}

type Size = Pick<DOMRect, 'width' | 'height'>;

/** Below the button, or above it where it would leave the room or cover the dialog's buttons. */
export function placeExplanation(
  button: Pick<DOMRect, 'left' | 'top' | 'bottom'>,
  panel: Size,
  room: Size,
): { left: number; top: number } {
  const below = button.bottom + GAP;
  // In a room 600 high, a button ending at 500 puts the panel at 507. A height of 80 ends at 587
  // and fits within 592; a height of 90 does not, so with the button's top at 480 it goes to 383.
  const fitsBelow = below + panel.height <= room.height - MARGIN;
  // The outer Math.max comes last, so a panel wider than the room keeps its left edge visible.
  return {
    left: Math.max(MARGIN, Math.min(room.width - panel.width - MARGIN, button.left - MARGIN)),
    top: fitsBelow ? below : Math.max(MARGIN, button.top - panel.height - GAP),
  };
}
