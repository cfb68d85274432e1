/*
 * Draws a parsed skills menu: chips with the four counts, then a scrolling area with the legend
 * lines and a section for each group. A skill's card is a MenuTableRow, so the menu item's
 * selectionInput decides whether it can be pressed, while the availability found by the parser
 * picks its class and the text of its chip. No state is held here. What a card leaves out, such as
 * its key or its cost, follows from empty or null values in the entry.
 */
import { getLocaleStrings } from '../../../i18n/locale';
import { ScrollFrame } from '../scroll-frame';
import type { EnhanceMenuData, EnhanceSkillEntry } from './enhance-menu';
import { MenuTableRow, SummaryChips } from './menu-table-parts';
import './menu-tables.css';

/**
 * Read once when the module loads, not on each render.
 */
const { availability: availabilityTexts, maxLabel, slotCount, summary } = getLocaleStrings().enhanceMenu;

interface EnhanceMenuProps {
  menuData: EnhanceMenuData;
  /**
   * Compared with the selectionInput of each row that has one, so null marks no row as active.
   */
  activeSelectionInput?: string | null;
}

/** The hero's skills: which can be advanced now, to what, and for how many slots. */
export function EnhanceMenu({ menuData, activeSelectionInput = null }: EnhanceMenuProps) {
  // showSlotCost holds for the whole menu. A card still leaves out its cost when its own
  // slotCostForNextRank is null.
  const { counts, groups, legendLines, showSlotCost } = menuData;
  return (
    <>
      <SummaryChips
        className="vrl-enhance-summary"
        chips={{
          'is-available': summary.available(counts.available_now),
          'is-gated': summary.gated(counts.needs_experience),
          'is-practice': summary.practice(counts.needs_practice),
          'is-maxed': summary.maxed(counts.maxed_out),
        }}
      />
      <ScrollFrame className="vrl-enhance-groups">
        {legendLines.length > 0 && (
          <div className="vrl-enhance-legend">
            {legendLines.map((line) => (
              <div key={line} className="vrl-enhance-legend-line">
                {line}
              </div>
            ))}
          </div>
        )}
        {groups.map(({ title, entries }) => (
          <section key={title} className="vrl-enhance-group">
            <div className="vrl-menu-category vrl-enhance-group-title">{title}</div>
            <div className="vrl-enhance-skill-grid">
              {entries.map((entry) => (
                <MenuTableRow
                  key={entry.menuItem.menuIndex}
                  className={`vrl-enhance-skill-card is-${entry.availability}`}
                  menuItem={entry.menuItem}
                  activeSelectionInput={activeSelectionInput}
                >
                  <SkillCardContent entry={entry} showSlotCost={showSlotCost} />
                </MenuTableRow>
              ))}
            </div>
          </section>
        ))}
      </ScrollFrame>
    </>
  );
}

/**
 * Built of spans alone, because MenuTableRow may put it inside a button, where HTML allows no
 * block elements such as div.
 */
function SkillCardContent({ entry, showSlotCost }: { entry: EnhanceSkillEntry; showSlotCost: boolean }) {
  // nextRank is null for a maxed-out skill and also when no rank is known to follow currentRank;
  // the max label then takes the place of the arrow. A pick-axe at Basic among the weapon skills
  // reads "Basic -> Skilled", with slotCount(2) beside it if costs are shown.
  const { menuItem, name, currentRank, nextRank, slotCostForNextRank, availability } = entry;
  return (
    <>
      <span className="vrl-enhance-skill-head">
        <span className="vrl-enhance-skill-name">{name}</span>
        <span className="vrl-enhance-skill-badges">
          {menuItem.accelerator !== '' && (
            <span className="vrl-menu-button-key vrl-enhance-key">{menuItem.accelerator})</span>
          )}
          <span className="vrl-menu-chip vrl-enhance-state-chip">{availabilityTexts[availability]}</span>
        </span>
      </span>
      <span className="vrl-enhance-rank-row">
        <span>
          {currentRank}{' '}
          {nextRank === null ? (
            <span className="vrl-enhance-rank-max">{maxLabel}</span>
          ) : (
            <>
              <span className="vrl-enhance-rank-arrow">{'->'}</span> {nextRank}
            </>
          )}
        </span>
        {showSlotCost && slotCostForNextRank !== null && (
          <span className="vrl-enhance-slot-cost">{slotCount(slotCostForNextRank)}</span>
        )}
      </span>
    </>
  );
}
