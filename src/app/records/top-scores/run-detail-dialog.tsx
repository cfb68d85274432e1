/*
 * Shows the page of a single run in a modal dialog, driven by the `openEntry` of the app store.
 * Setting that entry opens the dialog, and the close button, the action at the bottom and Escape
 * all go through `closeRunDetail`. The content is put together from the builders of the breakdown
 * and description modules, so hardly any wording or arithmetic is done here. A run without an
 * archived snapshot still gets a page, since the builders fall back to the score line or to notes
 * that nothing was recorded.
 */
import { useStore } from 'zustand';
import { appStore } from '../../app-state';
import { ActionButton } from '../../dialogs/action-button';
import { AnimatedDialog } from '../../dialogs/animated-dialog';
import { MobileDialogCloseButton } from '../../dialogs/mobile-dialog-close-button';
import { ScrollFrame } from '../../dialogs/scroll-frame';
import {
  buildKillBreakdownSections,
  buildPostmortemReportBlocks,
  buildRunFlagSections,
  buildRunSummaryRows,
  buildRunVitalCards,
  buildTopScoreAttributeRows,
} from './run-breakdown';
import { describeTopScoreEnding, formatTopScoreArchetype, getTopScoreHeroName } from './run-description';
import { LabelSection, LootTrail, PackAtTheEnd, RunSection, TopScoreReportBlock } from './run-sections';
import { RunTimelinePanel } from './run-timeline-panel';
import { formatCount } from './score-texts';
import { StatCards } from './stat-cards';
import type { TopScoreEntry } from './top-score-entry';
import { buildTopScoreCardStats, formatTopScoreRank } from './top-score-list';
import { closeRunDetail } from './top-scores-flow';
import './run-detail-dialog.css';

/** The story of one run. */
export function RunDetailDialog() {
  // Null means that no run is open. The dialog element itself is rendered either way, and only its
  // content depends on the entry. The key gives each run a fresh `RunDetail`, so the filters and
  // the selection in the timeline panel are not carried over from the run shown before.
  const entry = useStore(appStore, (state) => state.topScores.openEntry);
  return (
    <AnimatedDialog
      id="vrl-run-detail-dialog"
      className="vrl-dialog vrl-dialog-fixed-actions"
      aria-labelledby="vrl-run-detail-title"
      aria-modal
      open={entry !== null}
      onEscape={closeRunDetail}
    >
      {entry && <RunDetail key={entry.id} entry={entry} />}
    </AnimatedDialog>
  );
}

/**
 * The heading shows a rank only when it is above 0. The pack is left out altogether without a
 * snapshot, because an empty list there would read "The pack was empty.", which nobody knows for
 * such a run. The loot, kill and report sections stay in that case, as their empty texts speak of
 * what was tracked or archived.
 */
function RunDetail({ entry }: { entry: TopScoreEntry }) {
  // Taken apart by position: the first block, the final attributes, stands beside the tombstone,
  // and the others share the row below. Reordering the blocks in the builder would change which
  // one ends up there.
  const [attributesReport, ...otherReports] = buildPostmortemReportBlocks(entry);
  // Empty when the snapshot names none of the six, as for a run without one; the vital cards above
  // this row have fallbacks of their own.
  const attributes = buildTopScoreAttributeRows(entry);
  // The empty array stands for a run without a snapshot, and the tombstone is then not drawn at
  // all, leaving the attributes report alone in its row.
  const tombstoneLines = entry.detail?.tombstoneLines ?? [];
  return (
    <>
      <MobileDialogCloseButton onClose={closeRunDetail} />
      <header className="vrl-run-heading">
        <h2 id="vrl-run-detail-title">
          {entry.rank > 0 && <span className="vrl-run-heading-rank">{formatTopScoreRank(entry)} </span>}
          {getTopScoreHeroName(entry)}
        </h2>
        <div className="vrl-run-heading-points">
          {formatCount(entry.points)}
          <small> points</small>
        </div>
      </header>
      <ScrollFrame className="vrl-run-detail">
        <div className="vrl-run-epitaph">
          <p>{formatTopScoreArchetype(entry)}</p>
          <p className="vrl-run-ending">{describeTopScoreEnding(entry)}</p>
          <StatCards kind="row" cards={buildTopScoreCardStats(entry)} />
        </div>
        <RunTimelinePanel entry={entry} />

        <div className="vrl-run-columns">
          <RunSection title="The run in short">
            <dl className="vrl-run-summary">
              {buildRunSummaryRows(entry).map(([label, value]) => (
                <div key={label}>
                  <dt>{label}</dt>
                  <dd>{value}</dd>
                </div>
              ))}
            </dl>
          </RunSection>
          <RunSection title="The hero at the end">
            <StatCards cards={buildRunVitalCards(entry)} />
            <StatCards kind="row" cards={attributes} />
          </RunSection>
        </div>

        <RunSection title="Challenges">
          <div className="vrl-run-columns is-three">
            {buildRunFlagSections(entry).map((section) => (
              <LabelSection key={section.label} section={section} />
            ))}
          </div>
        </RunSection>
        <RunSection title="Kills">
          <div className="vrl-run-columns is-three">
            {buildKillBreakdownSections(entry).map((section) => (
              <LabelSection key={section.label} section={section} />
            ))}
          </div>
        </RunSection>
        <LootTrail entry={entry} />
        {entry.detail && <PackAtTheEnd run={entry.detail} />}

        <RunSection title="Last words">
          <div className="vrl-run-columns">
            {tombstoneLines.length > 0 && (
              <pre className="vrl-run-tombstone" data-vrl-overflow-glow="">
                {tombstoneLines.join('\n')}
              </pre>
            )}
            <TopScoreReportBlock report={attributesReport} />
          </div>
          <div className="vrl-run-columns">
            {otherReports.map((report) => (
              <TopScoreReportBlock key={report.id} report={report} />
            ))}
          </div>
        </RunSection>
      </ScrollFrame>
      <div className="vrl-menu-actions">
        <ActionButton data-vrl-first-focus="" onClick={closeRunDetail}>
          Back to the list
        </ActionButton>
      </div>
    </>
  );
}
