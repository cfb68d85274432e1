// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AnimatedDialog, type AnimatedDialogProps } from './animated-dialog';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
let root: Root;

beforeEach(() => {
  root = createRoot(document.body.appendChild(document.createElement('div')));
  // The test page animates nothing by itself.
  vi.spyOn(Element.prototype, 'getAnimations').mockReturnValue([{} as Animation]);
});
afterEach(async () => {
  await act(async () => root.unmount());
  document.documentElement.className = '';
  document.body.replaceChildren();
  vi.restoreAllMocks();
});

const show = (props: Partial<AnimatedDialogProps>) =>
  act(async () => root.render(<AnimatedDialog id="dialog" open className="panel" {...props} />));
const dialog = () => document.getElementById('dialog');
const send = (type: string, target: Element | null | undefined) =>
  act(async () => void target?.dispatchEvent(new AnimationEvent(type, { bubbles: true })));

test('a closed dialog keeps its last content until its own fade has ended, and takes no more keys', async () => {
  await show({ children: <button type="button">old</button> });
  await show({ children: <button type="button">last</button> });
  expect(dialog()?.className).toBe('panel is-visible');

  const onAnimationEnd = vi.fn();
  await show({ open: false, children: null, className: 'other', onAnimationEnd });
  expect(dialog()?.className).toBe('panel is-exiting');
  expect(dialog()?.textContent).toBe('last');
  expect(dialog()?.hasAttribute('inert')).toBe(true);
  await send('animationend', dialog()?.firstElementChild);
  expect(dialog()).not.toBeNull();
  await send('animationend', dialog());
  expect(dialog()).toBeNull();
  expect(onAnimationEnd).toHaveBeenCalledTimes(2);
});

test('a dialog that opens again during its fade stays', async () => {
  await show({});
  await show({ open: false });
  await show({});
  await send('animationend', dialog());
  expect(dialog()?.className).toBe('panel is-visible');
  expect(dialog()?.hasAttribute('inert')).toBe(false);
});

test('a fade that cannot end does not keep the dialog', async () => {
  await show({});
  await show({ open: false });
  // The entrance is cut off by the fade, which runs on.
  await send('animationcancel', dialog());
  expect(dialog()).not.toBeNull();
  vi.mocked(Element.prototype.getAnimations).mockReturnValue([]);
  await send('animationcancel', dialog());
  expect(dialog()).toBeNull();

  await show({});
  await show({ open: false });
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
])('without animations a dialog closes at once: %s', async (_who, switchOff, props) => {
  switchOff();
  await show(props);
  expect(dialog()).not.toBeNull();
  await show({ ...props, open: false });
  expect(dialog()).toBeNull();
});
