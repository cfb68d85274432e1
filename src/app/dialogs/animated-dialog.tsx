import {
  type AnimationEvent,
  type ComponentProps,
  type CSSProperties,
  useImperativeHandle,
  useInsertionEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import './animated-dialog.css';
import { usePrefersReducedMotion } from '../media-queries';
import { openInDialogOrder } from './dialog-order';

export interface AnimatedDialogProps extends ComponentProps<'div'> {
  open: boolean;
  disableAnimations?: boolean;
  /** The dialogs under it stay usable. */
  leavesOthersUsable?: boolean;
}

/**
 * The container of every dialog. After `open` turns false it stays in the page, with what it showed last,
 * until it has faded out.
 */
export function AnimatedDialog({
  open,
  className = '',
  children,
  disableAnimations = false,
  leavesOthersUsable = false,
  'aria-modal': isModal = false,
  onAnimationEnd,
  style,
  ref,
  ...attributes
}: AnimatedDialogProps) {
  const prefersReducedMotion = usePrefersReducedMotion();
  const animationsOff =
    disableAnimations || document.documentElement.classList.contains('vrl-disable-animated-transitions');
  const closesAtOnce = animationsOff || prefersReducedMotion;

  const [wasInPage, setInPage] = useState(open);
  const isInPage = open || (wasInPage && !closesAtOnce);
  if (isInPage !== wasInPage) setInPage(isInPage);
  const isClosing = isInPage && !open;

  const element = useRef<HTMLDivElement>(null);
  const lastShown = useRef<Pick<AnimatedDialogProps, 'className' | 'style' | 'children'>>({});
  useImperativeHandle(ref, () => element.current as HTMLDivElement);

  useLayoutEffect(() => {
    if (open) lastShown.current = { className, style, children };
  }, [open, className, style, children]);

  // One that opens again while it fades out is inert still, and a field in it takes the focus before the effects below.
  useInsertionEffect(() => {
    if (open && element.current) element.current.inert = false;
  }, [open]);

  const focusedBefore = useRef<Element | null>(null);
  useLayoutEffect(() => {
    if (open) focusedBefore.current = document.activeElement;
    else returnFocusTo(focusedBefore.current);
  }, [open]);

  useLayoutEffect(() => {
    if (!open || !element.current) return;
    const coversDialogs = !leavesOthersUsable;
    return openInDialogOrder({ element: element.current, coversDialogs, isModal: Boolean(isModal) });
  }, [open, leavesOthersUsable, isModal]);

  useLayoutEffect(() => {
    const dialog = element.current;
    if (!isClosing || !dialog) return;
    // The browser takes the focus from it only with the next frame. A key that comes sooner would be lost.
    const focused = document.activeElement;
    if (focused instanceof HTMLElement && dialog.contains(focused)) focused.blur();
    // A hidden dialog doesn't fade, so no event would tell when to remove it.
    const removeUnlessFading = () => {
      if (dialog.getAnimations().length === 0) setInPage(false);
    };
    const handleCancel = (event: Event) => {
      if (event.target === dialog) removeUnlessFading();
    };
    removeUnlessFading();
    dialog.addEventListener('animationcancel', handleCancel);
    return () => dialog.removeEventListener('animationcancel', handleCancel);
  }, [isClosing]);

  if (!isInPage) return null;

  const handleAnimationEnd = (event: AnimationEvent<HTMLDivElement>) => {
    onAnimationEnd?.(event);
    if (isClosing && event.target === event.currentTarget) setInPage(false);
  };
  const shown = open ? { className, style, children } : lastShown.current;
  const stillStyle: CSSProperties = { ...shown.style, animation: 'none', opacity: open ? 1 : 0 };

  return (
    <div
      role="dialog"
      // Focusable, so that the keys still reach the dialog after a press beside its buttons.
      tabIndex={-1}
      {...attributes}
      ref={element}
      className={`${shown.className} ${open ? 'is-visible' : 'is-exiting'}`.trim()}
      style={animationsOff ? stillStyle : shown.style}
      aria-modal={isModal || undefined}
      onAnimationEnd={handleAnimationEnd}
    >
      {shown.children}
    </div>
  );
}

/** To the place in the dialog beneath from which the player came. */
function returnFocusTo(element: Element | null): void {
  if (element instanceof HTMLElement && element.closest('.vrl-dialog.is-visible')) {
    element.focus({ preventScroll: true });
  }
}
