/*
 * Draws the parsed techniques: chips with the counts, then a scrolling list under a row of
 * headings. Each entry becomes a MenuTableRow, which makes it a button if the game lets it be
 * chosen. The status is shown in the game's own words, while statusBand serves just for the class
 * of its chip.
 */
import { getLocaleStrings } from '../../../i18n/locale';
import { ScrollFrame } from '../scroll-frame';
import { MenuRowName, MenuTableRow, SummaryChips } from './menu-table-parts';
import type { TechniqueMenuData } from './technique-menu';
import './menu-tables.css';

/**
 * The headings for name and level come from the texts of the spell menu, so a change there shows
 * here too.
 */
const { castMenu, techniqueMenu: texts } = getLocaleStrings();

interface TechniqueMenuProps {
  menuData: TechniqueMenuData;
  /**
   * Null marks no row as active.
   */
  activeSelectionInput: string | null;
}

/** Which technique to use, and whether the hero has rested enough for it. */
export function TechniqueMenu({ menuData, activeSelectionInput }: TechniqueMenuProps) {
  // The first chip counts all entries, including those that can't be used now. The ready chip is
  // there even at 0, but the active one is left out then.
  const { entries, readyCount, activeCount } = menuData;
  return (
    <>
      <SummaryChips
        className="vrl-technique-summary"
        chips={{
          'is-count': texts.summary.known(entries.length),
          'is-ready': texts.summary.ready(readyCount),
          ...(activeCount > 0 && { 'is-active': texts.summary.active(activeCount) }),
        }}
      />
      <ScrollFrame className="vrl-technique-list">
        <div className="vrl-technique-list-head" aria-hidden>
          <span>{castMenu.headings.name}</span>
          <span>{castMenu.headings.level}</span>
          <span>{texts.status}</span>
        </div>
        {entries.map(({ menuItem, name, level, status, statusBand }) => (
          <MenuTableRow
            key={menuItem.menuIndex}
            className="vrl-technique-row"
            menuItem={menuItem}
            activeSelectionInput={activeSelectionInput}
          >
            <span className="vrl-technique-row-name">
              <MenuRowName menuItem={menuItem} name={name} />
            </span>
            <span className="vrl-technique-row-level">{texts.level(level)}</span>
            <span className="vrl-technique-chip-stack">
              <span className={`vrl-menu-chip vrl-technique-chip vrl-technique-chip-status is-${statusBand}`}>
                {status}
              </span>
            </span>
          </MenuTableRow>
        ))}
      </ScrollFrame>
    </>
  );
}
