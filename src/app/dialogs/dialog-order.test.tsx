// @vitest-environment happy-dom
import { cleanup, render } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { AnimatedDialog } from './animated-dialog';

afterEach(cleanup);

interface Open {
  list?: boolean;
  menu?: boolean;
  note?: boolean;
  question?: boolean;
}

/**
 * The order of the elements matters here, as a dialog covers only what stands before it.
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
  const { rerender, container } = render(<Page list />);
  // Rerendering keeps the elements, so each step starts from the inertness that the step before
  // left behind.
  const show = (open: Open) => {
    rerender(<Page {...open} />);
    return [...container.children].filter((element) => (element as HTMLElement).inert).map(({ id }) => id);
  };
  expect(show({ list: true })).toEqual([]);
  expect(show({ list: true, menu: true })).toEqual([]);
  // The note covers both dialogs before it, but it isn't modal, so the map stays usable.
  expect(show({ list: true, menu: true, note: true })).toEqual(['list', 'menu']);
  // The modal question takes in the map as well. What stands after it is never covered.
  expect(show({ list: true, menu: true, note: true, question: true })).toEqual([
    'map',
    'list',
    'menu',
    'note',
  ]);
  expect(show({ list: true, question: true })).toEqual(['map', 'list']);
  // With the question gone, the map and the list have to be released again.
  expect(show({ list: true })).toEqual([]);
});
