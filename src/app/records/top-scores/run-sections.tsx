/*
 * Renders the building blocks of a run's page: titled sections, tags and counted bars, the loot
 * trail, the final pack and the foldable reports. The data comes grouped and sorted from the
 * breakdown module, and these components add layout, notes for empty lists and the choice of what
 * starts open. Only the inventory icon reads the app store, since it depends on the tileset in use
 * at the moment.
 */
import { type CSSProperties, type ReactNode, useMemo } from 'react';
import { useStore } from 'zustand';
import type { RuntimeVersion } from '../../../config/runtime-version';
import { appStore } from '../../app-state';
import { renderAtlasTileDataUrl } from '../../tiles/atlas-tile-images';
import { remapTileIndexForRuntime } from '../../tiles/tile-characters';
import type { RunSnapshotRecord, StoredInventoryEntry } from '../run-snapshot';
import {
  groupInventoryEntriesByCategory,
  groupLootEventsByCategory,
  type TopScoreLabelSection,
  type TopScoreReportBlockData,
} from './run-breakdown';
import { formatCount } from './score-texts';
import { RunTags } from './top-score-card';
import type { TopScoreEntry } from './top-score-entry';

export function RunSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className="vrl-run-section">
      <h3>{title}</h3>
      {children}
    </section>
  );
}

export function LabelSection({ section: { label, values, emptyLabel } }: { section: TopScoreLabelSection }) {
  // The mixed values are split by type, which keeps the order within each kind but shows all tags
  // before the counts.
  const tags = values.filter((value) => typeof value === 'string');
  const counts = values.filter((value) => typeof value !== 'string');
  // The longest bar is the measure for the others: counts of 8 and 2 get shares of 1 and 0.25.
  // With no counts this is minus infinity, which does no harm because the list that divides by it
  // is then not rendered.
  const highest = Math.max(...counts.map(({ count }) => count));
  return (
    <div>
      <h4>{label}</h4>
      {values.length === 0 && <p className="vrl-run-note">{emptyLabel}</p>}
      <RunTags tags={tags} />
      {counts.length > 0 && (
        <ul className="vrl-run-counts">
          {counts.map(({ label: name, count, detail }) => (
            <li key={`${name} ${detail}`} style={{ '--vrl-share': count / highest } as CSSProperties}>
              <span>
                {name}
                {detail && <small>{` ${detail}`}</small>}
              </span>
              <b>{formatCount(count)}</b>
            </li>
          ))}
        </ul>
      )}
    </div>
  );
}

/** More than these of one kind are folded away. */
const MAX_OPEN_LOOT = 12;

/**
 * A group of 12 events starts open and one of 13 starts folded. The quantity is written out only
 * when it isn't 1, as in "3 x dart", and an event without a location shows its detail or, failing
 * that, a general note.
 */
export function LootTrail({ entry }: { entry: TopScoreEntry }) {
  const groups = groupLootEventsByCategory(entry);
  return (
    <RunSection title="Loot trail">
      {groups.length === 0 && <p className="vrl-run-note">No loot was tracked for this run.</p>}
      <div className="vrl-run-columns is-three">
        {groups.map(({ title, events }) => (
          <details key={title} className="vrl-run-fold" open={events.length <= MAX_OPEN_LOOT}>
            <summary>
              {title}
              <small>{formatCount(events.length)}</small>
            </summary>
            <ol className="vrl-run-loot">
              {events.map(({ id, turn, label, quantity, location, detail }) => (
                <li key={id}>
                  <small>{`Turn ${formatCount(turn)}`}</small>
                  <span>{quantity === 1 ? label : `${formatCount(quantity)} x ${label}`}</span>
                  <small>{location || detail || 'Pack update'}</small>
                </li>
              ))}
            </ol>
          </details>
        ))}
      </div>
    </RunSection>
  );
}

export function PackAtTheEnd({ run }: { run: RunSnapshotRecord }) {
  // A title can occur twice in the pack, so the key below adds the text of the first item. That is
  // possible because the grouping returns no empty groups.
  const groups = groupInventoryEntriesByCategory(run.inventory);
  return (
    <RunSection title="The pack at the end">
      {groups.length === 0 && <p className="vrl-run-note">The pack was empty.</p>}
      <div className="vrl-run-columns is-three">
        {groups.map(({ title, items }) => (
          <div key={`${title} ${items[0].text}`}>
            <h4>{title}</h4>
            <ul className="vrl-run-pack">
              {items.map((item) => (
                <li key={`${item.accelerator} ${item.text}`}>
                  <TopScoreInventoryIcon item={item} runtimeVersion={run.runtimeVersion} />
                  <span className="vrl-run-pack-letter">{item.accelerator || '-'}</span>
                  <span>{item.text}</span>
                </li>
              ))}
            </ul>
          </div>
        ))}
      </div>
    </RunSection>
  );
}

interface TopScoreInventoryIconProps {
  item: StoredInventoryEntry;
  runtimeVersion: RuntimeVersion;
}

/** The item's tile while a tileset is loaded, else its character on the map. */
function TopScoreInventoryIcon({ item, runtimeVersion }: TopScoreInventoryIconProps) {
  // Subscribing here redraws the icon when a tileset is loaded or changed while the page is open.
  const atlas = useStore(appStore, (state) => state.activeTilesetAtlas);
  // Kept between renders, so the tile is drawn again only when the item, the runtime version or
  // the atlas changes.
  const image = useMemo(() => {
    // Compared with undefined and not tested for truth, because 0 is an index too.
    if (item.tileIndex === undefined || !atlas.image) return null;
    const { tileCount } = atlas.state;
    // The stored index belongs to the runtime that the run was played on, so that version is
    // handed over and not the one in use now.
    const index = remapTileIndexForRuntime(runtimeVersion, item.tileIndex, tileCount);
    // Keeps the index inside the atlas: with 100 tiles, 120 becomes 99 and -1 becomes 0.
    return renderAtlasTileDataUrl(atlas, Math.min(Math.max(0, index), tileCount - 1));
  }, [item, runtimeVersion, atlas]);
  return (
    <span className="vrl-run-pack-icon" aria-hidden>
      {image ? <img src={image} alt="" /> : getInventoryEntryIconChar(item)}
    </span>
  );
}

function getInventoryEntryIconChar({ glyphChar = '', accelerator = '' }: StoredInventoryEntry): string {
  // Destructuring takes a whole code point, where `charAt` could cut a character outside the basic
  // plane in half. An empty glyph gives an empty string.
  const [character = ''] = glyphChar.trim();
  // An empty string sorts before a space, so this rejects it together with the control characters.
  // Delete sorts after the space and needs a test of its own.
  const isPrintable = character >= ' ' && character !== '\x7f';
  // A glyph of ")" is shown as it is, a missing one gives way to the item's letter, and with
  // neither the icon is a question mark.
  return (isPrintable && character) || accelerator.trim().charAt(0) || '?';
}

/** What the game listed after the end, such as the creatures slain. */
export function TopScoreReportBlock({ report }: { report: TopScoreReportBlockData }) {
  // An empty array is truthy, so a captured report without lines opens with its count, while null
  // stays folded, says "Not captured" and holds the empty label.
  const { title, lines, emptyLabel } = report;
  return (
    <details className="vrl-run-fold" open={lines !== null}>
      <summary>
        {title}
        <small>{lines ? `${formatCount(lines.length)} lines` : 'Not captured'}</small>
      </summary>
      {lines ? <pre>{lines.join('\n')}</pre> : <p className="vrl-run-note">{emptyLabel}</p>}
    </details>
  );
}
