/*
 * Draws a row of controls for each sound and variation of the draft, and turns what the player
 * does there into edits. The rows hold no state: a handler builds a new draft with the functions
 * of the draft module, editPack puts it into the store, and the list is drawn again from there.
 * Playing is left to the preview that the parent passes in, which is told the draft and the entry
 * to play.
 */
import { Play, Plus, RotateCcw, Square, Trash2, Upload } from 'lucide-react';
import type { ClipboardEvent } from 'react';
import { getLocaleStrings } from '../../../i18n/locale';
import { collapseText, SOUND_EFFECT_DEFINITIONS, type SoundEffectKey } from '../../../sounds/sound-effects';
import { BASE_VARIATION_ID, pendingSoundFileKey } from '../../../sounds/sound-file-paths';
import { findPendingSoundFile } from '../../../sounds/sound-pack-archive';
import {
  listSoundSlotEntries,
  resolveBuiltinSoundPath,
  type SoundEntry,
  type SoundVariation,
} from '../../../sounds/sound-pack-records';
import { FileButton } from '../file-button';
import { OptionSwitch } from '../option-switch';
import { PackButton } from './pack-button';
import {
  addVariation,
  changeEntry,
  chooseFile,
  removeVariation,
  resetEntry,
  type SoundPackDraft,
} from './sound-pack-draft';
import { editPack, type SoundPackPanelState } from './sound-pack-flow';
import type { SoundPreview } from './sound-preview';

const AUDIO_FILES = '.wav,.ogg,.mp3,.m4a,.aac,.flac,.opus,audio/*';

interface SoundListProps {
  panel: SoundPackPanelState;
  /**
   * Given apart from the panel, whose own draft may be null; here there has to be one.
   */
  draft: SoundPackDraft;
  preview: SoundPreview;
}

/** All sounds of a pack with their variations. Of the default pack only switches and volumes can be changed. */
export function SoundList(props: SoundListProps) {
  const { panel, draft } = props;
  const texts = getLocaleStrings().app.soundPack;
  // The first entry has the plain label and later ones their place: Hit, Hit 2, Hit 3. When Hit 2
  // is removed, Hit 3 takes its label, while the id as key keeps the row with its entry.
  return (
    <div className="vrl-soundpack-list">
      {SOUND_EFFECT_DEFINITIONS.map(({ key, label }) => (
        <div key={key} className="vrl-soundpack-slot">
          {listSoundSlotEntries(draft.pack.sounds[key]).map((entry, index) => (
            <SoundRow
              {...props}
              key={entry.id}
              entry={entry}
              label={index === 0 ? label : `${label} ${index + 1}`}
            />
          ))}
          {!draft.pack.isDefault && (
            <PackButton
              icon={Plus}
              label={texts.addVariation.replace(/^\+\s*/, '')}
              look="is-addition"
              disabled={panel.isBusy}
              onClick={() => editPack(addVariation(draft, key))}
            />
          )}
        </div>
      ))}
    </div>
  );
}

interface SoundRowProps extends SoundListProps {
  entry: SoundVariation;
  label: string;
}

function SoundRow(props: SoundRowProps) {
  const { panel, draft, preview, entry, label } = props;
  const { isBusy } = panel;
  const texts = getLocaleStrings().app.soundPack;
  // The new draft is built from the one of this drawing and replaces the stored one whole. Fields
  // that change together therefore belong in one call; a second call from the same drawing would
  // undo the first.
  const change = (fields: Partial<SoundEntry>) => editPack(changeEntry(draft, entry, fields));
  const isPlaying = preview.playingKey === pendingSoundFileKey(entry.key, entry.id);
  // Volumes are kept from 0 to 1 and shown in percent: 0.5 becomes 50, and the slider's 20 goes
  // back as 0.2. Rounding hides binary fractions, as 0.29 * 100 is slightly less than 29.
  const percent = Math.round(entry.volume * 100);
  return (
    <div className={`vrl-soundpack-row ${entry.enabled ? '' : 'is-off'}`}>
      <OptionSwitch
        isOn={entry.enabled}
        aria-label={texts.enableSoundAria(label)}
        disabled={isBusy}
        onClick={() => change({ enabled: !entry.enabled })}
      />
      <span className="vrl-soundpack-label">{label}</span>
      <label className="vrl-soundpack-volume">
        <span>{texts.volume}</span>
        <input
          type="range"
          min={0}
          max={100}
          aria-label={texts.volumeAria(label)}
          disabled={isBusy}
          value={percent}
          onChange={(event) => change({ volume: Number(event.target.value) / 100 })}
        />
        <span className="vrl-soundpack-percent">{percent}%</span>
      </label>
      <PackButton
        icon={isPlaying ? Square : Play}
        label={isPlaying ? texts.playing : texts.play}
        look={isPlaying && 'is-playing'}
        disabled={isBusy}
        onClick={() => (isPlaying ? preview.stop() : void preview.play(draft, entry))}
      />
      {!draft.pack.isDefault && <SoundFileControls {...props} />}
      <AttributionField {...props} />
    </div>
  );
}

function SoundFileControls({ panel, draft, preview, entry }: SoundRowProps) {
  const texts = getLocaleStrings().app.soundPack;
  const { key, id } = entry;
  const { isBusy, packs } = panel;
  // Taken from the loaded packs, not from the draft. All variations of a sound share this one
  // entry to go back to; without a default pack it is undefined.
  const defaultEntry = packs.find(({ isDefault }) => isDefault)?.sounds[key];
  // Has three meanings: a Blob waits to be saved, null stands for a reset that waits to be saved,
  // and undefined means that the file is unchanged.
  const change = findPendingSoundFile(draft.changes, key, id);
  const remove = () => {
    // The row goes away with its variation, and its stop button with it, so a sound that is
    // playing is stopped first.
    if (preview.playingKey === pendingSoundFileKey(key, id)) preview.stop();
    editPack(removeVariation(draft, entry));
  };
  // Reset is offered while a file is pending or the entry has one of the player's. Resetting
  // leaves null and the source "builtin", which disables the button again. The base variation has
  // no remove button, so a sound keeps at least that entry.
  return (
    <div className="vrl-soundpack-file">
      <span className="vrl-soundpack-file-name" title={texts.soundFile}>
        {describeFile(entry, change, defaultEntry)}
      </span>
      <FileButton
        icon={Upload}
        label={texts.replace}
        className="vrl-soundpack-button"
        accept={AUDIO_FILES}
        disabled={isBusy}
        onChoose={(file) => editPack(chooseFile(draft, entry, file))}
      />
      <PackButton
        icon={RotateCcw}
        label={texts.reset}
        disabled={isBusy || !(change || entry.source === 'user')}
        onClick={() => editPack(resetEntry(draft, entry, defaultEntry))}
      />
      {id !== BASE_VARIATION_ID && (
        <PackButton icon={Trash2} label={texts.remove} disabled={isBusy} onClick={remove} />
      )}
    </div>
  );
}

/**
 * A pending change goes before what the entry says. With "bang.wav" chosen, its name and the
 * pending suffix are shown; after a reset, the default's name and the default suffix. A pending
 * Blob that is no File has no name, so the entry's is used.
 */
function describeFile(
  { key, fileName, source }: SoundVariation,
  change: Blob | null | undefined,
  defaultEntry: SoundEntry | undefined,
): string {
  const texts = getLocaleStrings().app.soundPack;
  if (change) return `${change instanceof File ? change.name : fileName}${texts.pendingSaveSuffix}`;
  if (change === null) return `${getDefaultFileName(key, defaultEntry)}${texts.defaultSuffix}`;
  return source === 'user' ? `${fileName}${texts.customSuffix}` : fileName || texts.noBundledSound;
}

function getDefaultFileName(key: SoundEffectKey, defaultEntry: SoundEntry | undefined): string {
  const { noBundledSound } = getLocaleStrings().app.soundPack;
  // An empty file name counts as missing here, which is why the operators are || and not ??.
  return defaultEntry?.fileName || resolveBuiltinSoundPath(key) || noBundledSound;
}

function AttributionField({ panel, draft, entry, label }: SoundRowProps) {
  const texts = getLocaleStrings().app.soundPack;
  const change = (attribution: string) => editPack(changeEntry(draft, entry, { attribution }));
  const paste = (event: ClipboardEvent<HTMLInputElement>) => {
    const { clipboardData, currentTarget: field } = event;
    // Leaving before preventDefault is enough, because the field of the default pack is read-only.
    if (draft.pack.isDefault) return;
    event.preventDefault();
    const text = stripHtmlTags(clipboardData.getData('text/plain') || clipboardData.getData('text/html'));
    // The text replaces the selection, or goes to the end if the field reports none, and the
    // cursor is put behind it. Pasting "Ann" over "Bob" in "by Bob" gives "by Ann".
    field.setRangeText(
      text,
      field.selectionStart ?? field.value.length,
      field.selectionEnd ?? field.value.length,
      'end',
    );
    // With the browser's own paste prevented, and no input event from setRangeText, onChange does
    // not run. Without this call the draft would miss the pasted text.
    change(field.value);
  };
  return (
    <label className="vrl-soundpack-attribution">
      <span>{texts.attribution}</span>
      <input
        type="text"
        aria-label={texts.attributionAria(label)}
        placeholder={texts.attributionPlaceholder}
        disabled={panel.isBusy}
        readOnly={draft.pack.isDefault}
        value={entry.attribution}
        onPaste={paste}
        onChange={(event) => change(event.target.value)}
      />
    </label>
  );
}

/** Names are often copied from web pages. */
function stripHtmlTags(text: string): string {
  // A tag becomes a space so that words do not run together: "Ann<br>Bob" gives "Ann Bob".
  return collapseText(text.replace(/<[^>]*>/g, ' '));
}
