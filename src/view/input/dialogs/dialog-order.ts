import { createStore } from 'zustand/vanilla';

// What lies over the game and the start screens. The order in the page says what lies over what: the topmost has the
// focus, the keys and the pads, and what lies under it is inert.

export interface OpenDialog {
  element: HTMLElement;
  /** It covers the dialogs that stand before it. Menus leave them usable. */
  coversDialogs: boolean;
  /** It covers the map and everything else that stands before it, too. */
  isModal: boolean;
  /** It belongs to the game, which then gets the keys. Behind all others the game waits. */
  isOfGame: boolean;
  /** Absent where the game closes it, or the player has to decide. */
  onEscape?: () => void;
}

/** The topmost comes last. */
export const openDialogs = createStore<readonly OpenDialog[]>()(() => []);

/** Every element that was ever a dialog. One that has closed is inert while it fades out. */
const dialogElements = new WeakSet<Element>();
/** What is no dialog and is inert now. */
let coveredSurroundings: HTMLElement[] = [];

export function getTopmostDialog(): OpenDialog | undefined {
  return openDialogs.getState().at(-1);
}

/** To be called before the browser draws the dialog. Returns what closes it again. */
export function openInDialogOrder(dialog: OpenDialog): () => void {
  const { element } = dialog;
  dialogElements.add(element);
  const change = (dialogs: readonly OpenDialog[]) => {
    updateInertness(dialogs);
    openDialogs.setState(dialogs, true);
  };
  const dialogs = [...openDialogs.getState(), dialog];
  change(dialogs.sort((a, b) => (standsBefore(a.element, b.element) ? -1 : 1)));
  return () => {
    // Otherwise the focus stays on the button just pressed, and Enter would press it again.
    element.inert = true;
    change(openDialogs.getState().filter((each) => each !== dialog));
  };
}

function updateInertness(dialogs: readonly OpenDialog[]): void {
  const lastCover = dialogs.findLastIndex((dialog) => dialog.coversDialogs);
  for (const [index, { element }] of dialogs.entries()) element.inert = index < lastCover;
  for (const element of coveredSurroundings) element.inert = false;
  coveredSurroundings = dialogs.filter((dialog) => dialog.isModal).flatMap(listSurroundingsBefore);
  for (const element of coveredSurroundings) element.inert = true;
}

function listSurroundingsBefore({ element: dialog }: OpenDialog): HTMLElement[] {
  const siblings = [...(dialog.parentElement?.children ?? [])] as HTMLElement[];
  return siblings.filter((sibling) => !dialogElements.has(sibling) && standsBefore(sibling, dialog));
}

function standsBefore(element: Element, other: Element): boolean {
  return (element.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING) !== 0;
}
