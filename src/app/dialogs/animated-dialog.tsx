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
import { openDialogs, openInDialogOrder } from '../../view/input/dialogs/dialog-order';
import { usePrefersReducedMotion } from '../media-queries';
import { useDialogKeyboard } from './dialog-keyboard';

export interface AnimatedDialogProps extends ComponentProps<'div'> {
  open: boolean;
  disableAnimations?: boolean;
  /** The dialogs under it stay usable. */
  leavesOthersUsable?: boolean;
  /** It only tells something: it covers nothing and gets no keys. */
  isBanner?: boolean;
  /** It shows or asks something of the game, which gets the keys. Behind other dialogs the game waits. */
  isOfGame?: boolean;
  /** What Escape and a pad's button to go back do. The game closes its own dialogs by itself. */
  onEscape?: () => void;
}

/**
 * The container of every dialog. While it is open and lies on top, it has the focus and the keys. After `open` turns
 * false it stays in the page, with what it showed last, until it has faded out.
 */
export function AnimatedDialog({
  open,
  className = '',
  children,
  disableAnimations = false,
  leavesOthersUsable = false,
  isBanner = false,
  isOfGame = false,
  onEscape,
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

  const latestOnEscape = useRef(onEscape);
  useLayoutEffect(() => {
    latestOnEscape.current = onEscape;
  }, [onEscape]);
  const takesEscape = onEscape !== undefined;
  useLayoutEffect(() => {
    if (!open || isBanner || !element.current) return;
    return openInDialogOrder({
      element: element.current,
      coversDialogs: !leavesOthersUsable,
      isModal: Boolean(isModal),
      isOfGame,
      onEscape: takesEscape ? () => latestOnEscape.current?.() : undefined,
    });
  }, [open, leavesOthersUsable, isModal, isBanner, isOfGame, takesEscape]);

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

  const keyboard = useDialogKeyboard(open);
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
      {...(!isOfGame && keyboard)}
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
  const isInDialog = openDialogs.getState().some((dialog) => dialog.element.contains(element));
  if (isInDialog) (element as HTMLElement).focus({ preventScroll: true });
}
