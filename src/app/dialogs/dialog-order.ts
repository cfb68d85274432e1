// What lies under an open dialog is inert: neither pointer nor keys reach it. The order in the page says what lies
// under what.

interface OpenDialog {
  element: HTMLElement;
  /** It covers the dialogs that stand before it. Menus and banners leave them usable. */
  coversDialogs: boolean;
  /** It covers the map and everything else that stands before it, too. */
  isModal: boolean;
}

const openDialogs = new Set<OpenDialog>();
/** Every element that was ever a dialog. One that has closed is inert while it fades out. */
const dialogElements = new WeakSet<Element>();
/** What is no dialog and is inert now. */
let coveredSurroundings: HTMLElement[] = [];

/** To be called before the browser draws the dialog. Returns what closes it again. */
export function openInDialogOrder(dialog: OpenDialog): () => void {
  const { element } = dialog;
  openDialogs.add(dialog);
  dialogElements.add(element);
  updateInertness();
  return () => {
    openDialogs.delete(dialog);
    // Otherwise the focus stays on the button just pressed, and Enter would press it again.
    element.inert = true;
    updateInertness();
  };
}

function updateInertness(): void {
  const dialogs = [...openDialogs];
  const covers = dialogs.filter((dialog) => dialog.coversDialogs);
  for (const { element } of dialogs) {
    element.inert = covers.some((cover) => standsBefore(element, cover.element));
  }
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
