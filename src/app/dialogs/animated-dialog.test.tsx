// @vitest-environment happy-dom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AnimatedDialog, type AnimatedDialogProps } from './animated-dialog';

// A list that isn't empty makes a closing dialog wait for an animation event. With an empty one it
// would leave the page as soon as it starts to close.
beforeEach(() => {
  // The test page animates nothing by itself.
  vi.spyOn(Element.prototype, 'getAnimations').mockReturnValue([{} as Animation]);
});
// One case below puts a class on the root element that switches animations off, so it has to be
// removed for the tests that follow.
afterEach(() => {
  cleanup();
  document.documentElement.className = '';
  vi.restoreAllMocks();
});

/**
 * Rendering into the same container again updates the dialog that is there instead of adding a
 * second one. The given props come last and so override the defaults.
 */
const show = (props: Partial<AnimatedDialogProps>) =>
  render(<AnimatedDialog open className="panel" {...props} />, { container: document.body });
const dialog = () => screen.queryByRole('dialog');
/**
 * The default target is looked up at each call. Events bubble as in a browser, so one sent to a
 * child reaches the dialog's handler too.
 */
const send = (type: string, target = dialog() as Element) =>
  fireEvent(target, new AnimationEvent(type, { bubbles: true }));

test('a closed dialog keeps its last content until its own fade has ended, and takes no more keys', () => {
  show({ children: <button type="button">old</button> });
  show({ children: <button type="button">last</button> });
  expect(dialog()?.className).toBe('panel is-visible');

  const onAnimationEnd = vi.fn();
  // The new class and the missing children must not show: a closing dialog draws what it had when
  // it was last open.
  show({ open: false, children: null, className: 'other', onAnimationEnd });
  expect(dialog()?.className).toBe('panel is-exiting');
  expect(dialog()?.textContent).toBe('last');
  expect(dialog()?.hasAttribute('inert')).toBe(true);
  // The end of a child's animation bubbles up to the dialog but has another target, so it must not
  // remove it.
  send('animationend', screen.getByText('last'));
  expect(dialog()).not.toBeNull();
  send('animationend');
  expect(dialog()).toBeNull();
  // The caller's handler hears both events, the child's and the dialog's own, though only the
  // second one closes.
  expect(onAnimationEnd).toHaveBeenCalledTimes(2);
});

test('a dialog that opens again during its fade stays', () => {
  show({});
  show({ open: false });
  show({});
  // The end of an animation removes a dialog only while it is closing, and this one is open again.
  send('animationend');
  expect(dialog()?.className).toBe('panel is-visible');
  expect(dialog()?.hasAttribute('inert')).toBe(false);
});

test('a fade that cannot end does not keep the dialog', () => {
  show({});
  show({ open: false });
  // The entrance is cut off by the fade, which runs on.
  send('animationcancel');
  expect(dialog()).not.toBeNull();
  // Now nothing is running any more, so the same event means that no end will follow, and the
  // dialog goes.
  vi.mocked(Element.prototype.getAnimations).mockReturnValue([]);
  send('animationcancel');
  expect(dialog()).toBeNull();

  // With no animation from the start, closing needs no event at all.
  show({});
  show({ open: false });
  expect(dialog()).toBeNull();
});

test.each([
  ['the dialog', () => {}, { disableAnimations: true }],
  ['an option', () => document.documentElement.classList.add('vrl-disable-animated-transitions'), {}],
  [
    'the device',
    () =>
      vi
        .spyOn(window, 'matchMedia')
        .mockReturnValue({ matches: true, addEventListener() {}, removeEventListener() {} } as never),
    {},
  ],
])('without animations a dialog closes at once: %s', (_who, switchOff, props) => {
  // Has to come before the first render, because the dialog reads these settings while it renders.
  // One animation is still reported here, so the dialog can only vanish because of the setting.
  switchOff();
  show(props);
  expect(dialog()).not.toBeNull();
  show({ ...props, open: false });
  expect(dialog()).toBeNull();
});

test('the focus goes back to the place in the dialog beneath from which the player came', () => {
  const showBoth = (isUpperOpen: boolean) =>
    render(
      <>
        <AnimatedDialog open className="vrl-dialog">
          <button type="button">first</button>
          <button type="button">more</button>
        </AnimatedDialog>
        <AnimatedDialog open={isUpperOpen} className="vrl-dialog">
          <button type="button">done</button>
        </AnimatedDialog>
      </>,
      { container: document.body },
    );
  showBoth(false);
  // The second button is focused and not the first, so that a dialog which merely focused its
  // first button would fail.
  screen.getByText('more').focus();
  // The upper dialog remembers the focused element as it opens, before the focus moves into it.
  showBoth(true);
  screen.getByText('done').focus();
  showBoth(false);
  expect(document.activeElement?.textContent).toBe('more');
});

interface Open {
  list?: boolean;
  menu?: boolean;
  note?: boolean;
  question?: boolean;
}

/**
 * The dialogs stand between two plain elements, which shows what becomes of the page outside of
 * them.
 */
const Page = ({ list = false, menu = false, note = false, question = false }: Open) => (
  <>
    <div id="map" />
    <AnimatedDialog id="list" open={list} />
    <AnimatedDialog id="menu" role="menu" leavesOthersUsable open={menu} />
    <AnimatedDialog id="note" open={note} />
    <AnimatedDialog id="question" aria-modal open={question} />
    <div id="after" />
  </>
);

test('what lies under an open dialog is inert, and only as long as that', () => {
  // Without running animations a closed dialog leaves the page at once and can't appear among the
  // results.
  vi.mocked(Element.prototype.getAnimations).mockReturnValue([]);
  const { rerender, container } = render(<Page list />);
  // Gives the ids of the inert elements in page order, looking only at direct children of the
  // container.
  const show = (open: Open) => {
    rerender(<Page {...open} />);
    return [...container.children].filter((element) => (element as HTMLElement).inert).map(({ id }) => id);
  };
  expect(show({ list: true })).toEqual([]);
  expect(show({ list: true, menu: true })).toEqual([]);
  // The menu left the list usable, but the note covers both.
  expect(show({ list: true, menu: true, note: true })).toEqual(['list', 'menu']);
  // A modal dialog also makes the map inert, which the others leave alone. The element after it
  // stays usable.
  expect(show({ list: true, menu: true, note: true, question: true })).toEqual([
    'map',
    'list',
    'menu',
    'note',
  ]);
  // The question stays while the two between are closed, so what it covers has to be worked out
  // again.
  expect(show({ list: true, question: true })).toEqual(['map', 'list']);
  expect(show({ list: true })).toEqual([]);
});
