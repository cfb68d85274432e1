/*
 * Renders a parsed character sheet: an experience bar on top, then one of two grids chosen by the
 * sheet's `variant`. The sheet comes in as a prop with the texts of the game's page, while
 * experience, armor, the runtime version and the reported commands are read from `gameUiStore` and
 * `appStore`, so those parts follow the running game. The two grids share the stat grid, the
 * status panel and the actions panel, and each feeds them from whichever source has the data.
 * Buttons lead back to the game through `runUiExtendedCommand`, or through the engine controller
 * for the inventory.
 */
import type { ReactNode } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../../i18n/locale';
import { gameUiStore } from '../../../view/interface/game-ui-store';
import { appStore, getActiveRuntimeVersion } from '../../app-state';
import { listExtendedCommands } from '../../extended-commands';
import { computeExperienceProgress, formatExperienceNumber } from '../../hud/experience-progress';
import { buildStatusBadges, getStatusLineSeverity } from '../../hud/status-badges';
import { DialogHint, listWindowHints } from '../controller-hints';
import { ScrollFrame } from '../scroll-frame';
import { Chips, Fields, Lines, Panel } from './character-panels';
import { CHARACTER_STAT_IDS, type CharacterSheet, type CharacterStatEntry } from './character-sheet';
import { selectCharacterSheetCommands } from './character-sheet-commands';
import { runUiExtendedCommand } from './character-sheet-request';
import './character-sheet.css';

/**
 * Taken once when the module loads, not on each render; the components below share them.
 */
const { characterSheet: sheetTexts, app: appTexts } = getLocaleStrings();
const texts = appTexts.dialogs.info;

/** Who the hero is, how he fares, and what he can do about himself. */
export function CharacterSheetView({ sheet }: { sheet: CharacterSheet }) {
  // The check of `variant` also narrows the type: only a `default` sheet has vitals, parsed stats
  // and extra sections. Title and hint stand outside the scroll frame, so they stay in place while
  // the grid scrolls.
  return (
    <>
      <div id="info-title" className="vrl-info-title">
        {texts.characterTitle}
      </div>
      <ScrollFrame className="vrl-character-sheet-scroll">
        <ExperienceBlock />
        <div className="vrl-character-grid">
          {sheet.variant === 'default' ? <CharacterPage sheet={sheet} /> : <BaseAttributes sheet={sheet} />}
        </div>
      </ScrollFrame>
      <DialogHint className="vrl-info-hint" keys={texts.closeForGoodHint} controller={listWindowHints()} />
    </>
  );
}

/**
 * Uses the stats in the store and not the sheet, because a SLASH'EM sheet has no field for
 * experience. That way one block serves both variants.
 */
function ExperienceBlock() {
  const progress = computeExperienceProgress(useStore(gameUiStore, (state) => state.playerStats));
  const points = formatExperienceNumber(progress.experiencePoints);
  const threshold = formatExperienceNumber(progress.nextLevelThreshold);
  // At the highest level there is no next threshold to name, so only the points are shown.
  return (
    <div className="vrl-character-xp-block">
      <div className="vrl-character-xp-header">
        <span>{texts.experienceProgress}</span>
        <span>{texts.levelLabel(progress.level)}</span>
      </div>
      <div className="vrl-character-xp-track">
        <div className="vrl-character-xp-fill" style={{ width: `${progress.progressPercent}%` }} />
      </div>
      <div className="vrl-character-xp-meta">
        {progress.isMaxLevel
          ? texts.xpAtMaxLevel(points)
          : texts.xpToNextLevel(points, threshold, formatExperienceNumber(progress.toNextLevel))}
      </div>
    </div>
  );
}

function CharacterPage({ sheet }: { sheet: Extract<CharacterSheet, { variant: 'default' }> }) {
  // A stat's value is null when the page has no sentence for it. One value is enough for the grid:
  // a page that tells only a strength of 18/50 shows that and `--` for the others. With no value
  // at all, the section's own lines are shown instead.
  const hasStats = sheet.stats.some(({ value }) => value !== null);
  // Panels without lines aren't dropped here: the attributes then show a fallback text, and the
  // status panel finds its own substitute. Sections that the parser has no place for come last, in
  // the order of the page.
  return (
    <>
      <Panel title={sheetTexts.sectionTitles.background}>
        <Lines lines={sheet.background} />
      </Panel>
      <Panel title={texts.vitals}>
        <Lines lines={sheet.vitals} />
      </Panel>
      <Panel title={texts.characteristics} className="vrl-character-panel-characteristics">
        {hasStats ? <StatGrid stats={sheet.stats} /> : <Lines lines={sheet.characteristics} />}
      </Panel>
      <StatusPanel lines={sheet.status} />
      <Panel title={texts.currentAttributes}>
        <Chips chips={sheet.attributes.map((label) => ({ label }))} fallback={texts.noTemporaryAttributes} />
      </Panel>
      <ActionsPanel />
      {sheet.extraSections.map(({ title, lines }) => (
        <Panel key={title} title={title}>
          <Lines lines={lines} />
        </Panel>
      ))}
    </>
  );
}

/**
 * The SLASH'EM page has blocks of "label : value" lines in place of sentences, so `Fields` shows
 * them and not `Lines`.
 */
function BaseAttributes({
  sheet,
}: {
  sheet: Extract<CharacterSheet, { variant: 'slashem_base_attributes' }>;
}) {
  const heroStats = useStore(gameUiStore, (state) => state.playerStats);
  // This variant of the sheet carries no stats, so they are taken from the store and shaped like
  // parsed entries for `StatGrid`. An entry holds text, hence `String`; with a null limit, a
  // strength of 16 shows as plain "16".
  const stats = CHARACTER_STAT_IDS.map((id) => ({ id, value: String(heroStats[id]), limit: null }));
  // Deities and attributes lose their whole panel when they are empty, unlike in the other grid.
  // The status panel gets no lines on purpose, which makes it fall back to the badges.
  return (
    <>
      <div className="vrl-character-legacy-summary-row">
        <Panel title={sheetTexts.sectionTitles.starting}>
          <Fields lines={sheet.starting} />
        </Panel>
        <Panel title={sheetTexts.sectionTitles.current}>
          <Fields lines={sheet.current} />
        </Panel>
        {sheet.deities.length > 0 && (
          <Panel title={sheetTexts.sectionTitles.deities}>
            <Fields lines={sheet.deities} highlightsCurrent />
          </Panel>
        )}
      </div>
      <Panel title={texts.characteristics} className="vrl-character-panel-characteristics">
        <StatGrid stats={stats} />
      </Panel>
      <StatusPanel lines={[]} />
      {sheet.attributes.length > 0 && (
        <Panel title={texts.currentAttributes}>
          <Chips chips={sheet.attributes.map((label) => ({ label }))} fallback="" />
        </Panel>
      )}
      <ActionsPanel />
    </>
  );
}

/**
 * Armor class is not among the characteristics that the sheet parses, so it is read from the store
 * and added as the last cell for both variants.
 */
function StatGrid({ stats }: { stats: readonly CharacterStatEntry[] }) {
  const armor = useStore(gameUiStore, (state) => state.playerStats.armor);
  const { descriptions, armorClassDescription } = appTexts.characterStats;
  // One entry with a limit is enough to bring up the hint. "9 (limit:18)" was parsed to the value
  // "9" and the limit "18" and shows as "9 / 18".
  return (
    <div className="vrl-character-stat-grid">
      {stats.some(({ limit }) => limit !== null) && (
        <div className="vrl-character-stat-grid-hint">{texts.currentLimit}</div>
      )}
      {stats.map(({ id, value, limit }) => (
        <Stat key={id} label={sheetTexts.statLabels[id]} description={descriptions[id]}>
          <span className="vrl-character-stat-current">{value ?? '--'}</span>
          {limit !== null && <span className="vrl-character-stat-limit">{` / ${limit}`}</span>}
        </Stat>
      ))}
      <Stat label={texts.armorClass} description={armorClassDescription}>
        <span className="vrl-character-stat-current">{armor}</span>
      </Stat>
    </div>
  );
}

function Stat({ label, description, children }: { label: string; description: string; children: ReactNode }) {
  return (
    <div className="vrl-character-stat">
      <div className="vrl-character-stat-label">{label}</div>
      <div className="vrl-character-stat-value">{children}</div>
      <div className="vrl-character-stat-description">{description}</div>
    </div>
  );
}

/** The game's own words, else what the status line says. */
function StatusPanel({ lines }: { lines: readonly string[] }) {
  const heroStats = useStore(gameUiStore, (state) => state.playerStats);
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  // The two sources are never mixed: a single line from the page is enough to leave the badges
  // out. Lines are bare text and get their severity here, while the badges are passed on as they
  // come.
  const chips =
    lines.length > 0
      ? lines.map((label) => ({ label, severity: getStatusLineSeverity(label, heroStats, runtimeVersion) }))
      : buildStatusBadges(heroStats, runtimeVersion);
  return (
    <Panel title={texts.currentStatus}>
      <Chips chips={chips} fallback={texts.noActiveStatus} />
    </Panel>
  );
}

function ActionsPanel() {
  const runtimeVersion = useStore(appStore, getActiveRuntimeVersion);
  const reportedCommands = useStore(gameUiStore, (state) => state.extendedCommands);
  // Two steps narrow the list: first what this runtime version has, given the names that the game
  // reported, then what the sheet has texts for. From "pray", "seespells", "conduct" and "kick",
  // version 5.0 keeps the first three, in the order of the locale's texts.
  const { available } = listExtendedCommands(runtimeVersion, reportedCommands);
  const commands = selectCharacterSheetCommands(available, runtimeVersion);
  // The inventory is a dialog of the interface and not an extended command, so it has a button of
  // its own. The controller is looked up at the click, and without one the click does nothing. The
  // other buttons also end the request for the sheet, as none of them runs `attributes`.
  return (
    <Panel title={texts.characterActions} className="vrl-character-panel-actions">
      <div className="vrl-character-actions-grid">
        <CommandButton
          label={texts.inventory}
          detail={texts.inventoryDetail}
          onClick={() => gameUiStore.getState().engineController?.toggleInventoryDialog()}
        />
        {commands.map(({ id, label, detail }) => (
          <CommandButton key={id} label={label} detail={detail} onClick={() => runUiExtendedCommand(id)} />
        ))}
      </div>
    </Panel>
  );
}

function CommandButton({ label, detail, onClick }: { label: string; detail: string; onClick: () => void }) {
  return (
    <button type="button" className="vrl-choice-button vrl-character-action-button" onClick={onClick}>
      <span className="vrl-character-action-label">{label}</span>
      <span className="vrl-character-action-detail">{detail}</span>
    </button>
  );
}
