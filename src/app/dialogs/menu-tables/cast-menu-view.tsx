/*
 * Shows the parsed menu of spells as a row of summary chips above a scrolling table. CastMenu
 * takes its figures ready-made from the menu data and gives each entry to CastRowCells, which
 * fills one table row. One flag, hasRetentionData, governs the retention column in head and rows
 * alike, so that the two keep the same number of columns. A line for sorting follows the spells if
 * the menu has one that can be selected.
 */
import { getLocaleStrings } from '../../../i18n/locale';
import { MenuLineButton } from '../question/menu-line-button';
import { ScrollFrame } from '../scroll-frame';
import type { CastMenuData, CastMenuEntry } from './cast-menu';
import { MenuRowName, MenuTableRow, SummaryChips } from './menu-table-parts';
import './menu-tables.css';

const { headings, summary, schoolLabel } = getLocaleStrings().castMenu;

interface CastMenuProps {
  menuData: CastMenuData;
  /**
   * The line whose input equals this is drawn as active; null marks none.
   */
  activeSelectionInput: string | null;
}

/** The hero's spells: how likely each is to work, and how well it is remembered. */
export function CastMenu({ menuData, activeSelectionInput }: CastMenuProps) {
  // The sort line is not among the entries, so it doesn't count as a known spell. With three
  // choosable spells that fail at 0%, 35% and 100%, the chips get 3 known, 2 castable, a best
  // success of 100 and an average failure of 18, as the last spell is left out of both.
  const { entries, hasRetentionData, isForCasting, sortItem } = menuData;
  return (
    <>
      <SummaryChips
        className="vrl-cast-summary"
        chips={{
          'is-count': summary.known(entries.length),
          ...(isForCasting && {
            'is-ready': summary.castable(menuData.availableCount),
            'is-success': summary.bestSuccess(menuData.bestSuccessPercent),
            'is-fail': summary.averageFail(menuData.averageFailPercent),
          }),
          'is-school': summary.schoolCount(menuData.categoryCount),
        }}
      />
      <ScrollFrame className={`vrl-cast-table ${hasRetentionData ? '' : 'is-no-retention'}`}>
        <div className="vrl-cast-table-head" aria-hidden>
          <span>{headings.name}</span>
          <span>{headings.level}</span>
          <span>{headings.category}</span>
          <span>{headings.fail}</span>
          {hasRetentionData && <span>{headings.retention}</span>}
        </div>
        {entries.map((entry) => (
          <MenuTableRow
            key={entry.menuItem.menuIndex}
            className="vrl-cast-row"
            menuItem={entry.menuItem}
            activeSelectionInput={activeSelectionInput}
          >
            <CastRowCells entry={entry} showsRetention={hasRetentionData} />
          </MenuTableRow>
        ))}
        {sortItem?.selectionInput !== undefined && (
          <MenuLineButton
            className="vrl-menu-button"
            selectionInput={sortItem.selectionInput}
            isActive={sortItem.selectionInput === activeSelectionInput}
          >
            <MenuRowName menuItem={sortItem} name={sortItem.text} />
          </MenuLineButton>
        )}
      </ScrollFrame>
    </>
  );
}

function CastRowCells({ entry, showsRetention }: { entry: CastMenuEntry; showsRetention: boolean }) {
  // The bands become class names: a failure of 35% gives "is-medium", and a retention of
  // "76%-100%" gives "is-stable" with the label "76% - 100%". A spell without retention data still
  // has a label and the band "unknown", so its chip can be drawn when other spells have data.
  const { menuItem, name, level, category, failPercent, failBand, retention } = entry;
  return (
    <>
      <span className="vrl-cast-row-name">
        <MenuRowName menuItem={menuItem} name={name} />
      </span>
      <span className="vrl-cast-row-level">
        <span className="vrl-cast-label">{headings.level} </span>
        {level}
      </span>
      <span className="vrl-cast-row-category">
        <span className="vrl-cast-row-category-label">{schoolLabel}</span>{' '}
        <span className="vrl-cast-row-category-value">{category}</span>
      </span>
      <span className="vrl-cast-chip-stack">
        <span className={`vrl-menu-chip vrl-cast-chip vrl-cast-chip-fail is-${failBand}`}>
          <span className="vrl-cast-label">{headings.fail} </span>
          {failPercent}%
        </span>
        {showsRetention && (
          <span className={`vrl-menu-chip vrl-cast-chip vrl-cast-chip-retention is-${retention.band}`}>
            <span className="vrl-cast-label">{headings.retention} </span>
            {retention.label}
          </span>
        )}
      </span>
    </>
  );
}
