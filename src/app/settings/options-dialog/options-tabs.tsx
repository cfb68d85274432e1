/*
 * Shows the tabs of the options dialog and lets the mouse or the keyboard choose one. The
 * selection lives in the app store as an id, which a hook turns back into the tab's entry in the
 * schema list. Keyboard choices are carried out as a click on the next button, so both ways share
 * the same selection and focus steps.
 */
import {
  Gamepad2,
  type LucideIcon,
  Monitor,
  RefreshCw,
  Smartphone,
  Swords,
  Volume2,
  Wrench,
} from 'lucide-react';
import type { KeyboardEvent } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { focusControllerDialogElement } from '../../../view/input/dialogs/dialog-focus';
import { mapKeyToNavigationDirection } from '../../../view/input/dialogs/navigation-keys';
import { appStore } from '../../app-state';
import { DecorativeIcon } from '../../dialogs/decorative-icon';
import { CLIENT_OPTION_TABS, type ClientOptionsTab, type ClientOptionsTabId } from '../client-option-schema';
import { selectOptionsTab } from './options-dialog-flow';

/**
 * The Record type demands an icon for each tab id, so a new tab without one fails to compile.
 */
const TAB_ICONS: Readonly<Record<ClientOptionsTabId, LucideIcon>> = {
  display: Monitor,
  controls: Gamepad2,
  mobile: Smartphone,
  sound: Volume2,
  combat: Swords,
  compatibility: Wrench,
  updates: RefreshCw,
};

export function useSelectedTab(): ClientOptionsTab {
  const selectedId = useStore(appStore, (state) => state.optionsDialogTab);
  // An id that is not in the list falls back to the first tab, so callers always get an entry.
  return CLIENT_OPTION_TABS.find(({ id }) => id === selectedId) ?? CLIENT_OPTION_TABS[0];
}

export function getTabElementId(id: ClientOptionsTabId): string {
  return `vrl-client-options-tab-${id}`;
}

export function OptionsTabList({ selectedTab }: { selectedTab: ClientOptionsTab }) {
  return (
    <div
      className="vrl-options-nav"
      role="tablist"
      aria-label={getLocaleStrings().app.dialogs.clientOptions.categoriesLabel}
      data-vrl-overflow-glow=""
      onKeyDown={handleTabKeyDown}
    >
      {CLIENT_OPTION_TABS.map((tab) => {
        // Comparing by identity works because the selected tab is taken from this same list; a
        // copy would leave no tab selected.
        const isSelected = tab === selectedTab;
        return (
          <button
            key={tab.id}
            id={getTabElementId(tab.id)}
            type="button"
            role="tab"
            className={`vrl-options-tab ${isSelected ? 'is-selected' : ''}`}
            aria-selected={isSelected}
            aria-controls="vrl-client-options-panel"
            tabIndex={isSelected ? 0 : -1}
            onClick={(event) => {
              // A click made by script moves no focus, so the button is focused explicitly after
              // the selection.
              selectOptionsTab(tab.id);
              focusControllerDialogElement(event.currentTarget);
            }}
          >
            <DecorativeIcon
              icon={TAB_ICONS[tab.id]}
              className="vrl-options-tab-icon"
              size={18}
              strokeWidth={2}
            />
            {tab.label}
          </button>
        );
      })}
    </div>
  );
}

/** Keys along the tabs select the next one; across them they lead into the panel, as everywhere in a dialog. */
function handleTabKeyDown(event: KeyboardEvent<HTMLElement>): void {
  const tabs = [...event.currentTarget.querySelectorAll<HTMLElement>('.vrl-options-tab')];
  // This is -1 when the key came from something other than a tab, and such keys are ignored below.
  const index = tabs.indexOf(event.target as HTMLElement);
  // A negative index counts from the end, so going back from the first tab gives -1 and lands on
  // the last one. For a key that selects nothing, the current tab stands in and the handler
  // returns, leaving the event to the dialog.
  const next = tabs.at(findNextTab(event, index, tabs.length) ?? index);
  if (index < 0 || !next || next === tabs[index]) return;
  // The key is used up here; otherwise it could also scroll the list or be handled again further
  // up.
  event.preventDefault();
  event.stopPropagation();
  next.click();
}

function findNextTab(event: KeyboardEvent<HTMLElement>, index: number, count: number): number | null {
  if (event.key === 'Home') return 0;
  if (event.key === 'End') return count - 1;
  // On a narrow screen the tabs stand side by side.
  const isRow = getComputedStyle(event.currentTarget).flexDirection === 'row';
  const direction = mapKeyToNavigationDirection(event.nativeEvent);
  if (direction === (isRow ? 'left' : 'up')) return index - 1;
  // The remainder wraps forward: with seven tabs, index 6 leads to 7 % 7 = 0.
  if (direction === (isRow ? 'right' : 'down')) return (index + 1) % count;
  return null;
}
