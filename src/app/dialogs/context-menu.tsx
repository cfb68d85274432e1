/*
 * Holds the shared parts of small menus: a title that can scroll, a button, and a key handler that
 * moves the focus. The handler belongs on the element around the buttons, since it looks for them
 * inside `event.currentTarget`.
 */
import type { ComponentProps, KeyboardEvent } from 'react';
import { isPressKey } from '../../view/input/devices/key-names';
import { listFocusableElements } from '../../view/input/dialogs/dialog-elements';
import { findNextInLines, focusIfAny } from '../../view/input/dialogs/dialog-focus';
import { mapKeyToMenuDirection } from '../../view/input/dialogs/navigation-keys';
import { usePrefersReducedMotion } from '../media-queries';
import { useTitleMarquee } from './title-marquee';
import './context-menu.css';

// What the small menus have in common.

export function ContextMenuTitle({ text }: { text: string }) {
  const { containerRef, primaryTextRef, shouldScroll, style } = useTitleMarquee(
    text,
    !usePrefersReducedMotion(),
  );
  // The scrolling title holds its text twice; the second copy is hidden from screen readers, so
  // they don't read it twice.
  return (
    <div ref={containerRef} className="vrl-context-menu-title" style={style} title={text}>
      {shouldScroll ? (
        <div className="vrl-context-menu-title-scroll-track">
          <span ref={primaryTextRef}>{text}</span>
          <span aria-hidden>{text}</span>
        </div>
      ) : (
        <span ref={primaryTextRef} className="vrl-context-menu-title-text">
          {text}
        </span>
      )}
    </div>
  );
}

export function ContextMenuButton(attributes: ComponentProps<'button'>) {
  // The attributes come last, so a `className` passed in replaces the default one.
  return <button type="button" role="menuitem" className="vrl-context-menu-button" {...attributes} />;
}

/** Moves the focus through the menu's buttons. */
export function handleContextMenuKeyDown(event: KeyboardEvent<HTMLElement>): void {
  const direction = mapKeyToMenuDirection(event.nativeEvent);
  // The key that opened the menu may still be held down and repeat.
  const isHeldOver = event.repeat && isPressKey(event.key);
  // Any other key passes through untouched, also a fresh press that has no direction, so it can
  // still reach the focused button.
  if (!direction && !isHeldOver) return;
  event.preventDefault();
  event.stopPropagation();
  if (!direction) return;
  // Listed anew for each key, so buttons that came or went meanwhile are taken into account.
  const buttons = listFocusableElements(event.currentTarget);
  focusIfAny(findNextInLines(buttons, document.activeElement, direction));
}
