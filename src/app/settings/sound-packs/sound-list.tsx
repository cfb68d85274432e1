import { Play, Plus, RotateCcw, Square, Trash2, Upload } from 'lucide-react';
import type { ChangeEvent, ClipboardEvent } from 'react';
import { getLocaleStrings } from '../../../i18n/locale';
import { collapseText, SOUND_EFFECT_DEFINITIONS, type SoundEffectKey } from '../../../sounds/sound-effects';
import { BASE_VARIATION_ID, pendingSoundFileKey } from '../../../sounds/sound-file-paths';
import { findPendingSoundFile } from '../../../sounds/sound-pack-archive';
import {
  listSoundSlotEntries,
  resolveBuiltinSoundPath,
  type SoundEntry,
  type SoundPackRecord,
  type SoundVariation,
} from '../../../sounds/sound-pack-records';
import { DecorativeIcon } from '../../dialogs/decorative-icon';
import { OptionSwitch } from '../option-switch';
import {
  addVariation,
  changeEntry,
  chooseFile,
  removeVariation,
  resetEntry,
  type SoundPackDraft,
} from './sound-pack-draft';

const AUDIO_FILES = '.wav,.ogg,.mp3,.m4a,.aac,.flac,.opus,audio/*';

interface SoundListProps {
  draft: SoundPackDraft;
  /** Where sounds go back to. */
  defaultPack: SoundPackRecord | undefined;
  isBusy: boolean;
  playingKey: string | null;
  onChange: (draft: SoundPackDraft) => void;
  onPlay: (entry: SoundVariation) => void;
  onStop: () => void;
}

/** All sounds of a pack with their variations. Of the default pack only switches and volumes can be changed. */
export function SoundList(props: SoundListProps) {
  const { draft, isBusy, onChange } = props;
  const texts = getLocaleStrings().app.soundPack;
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
            <button
              type="button"
              className="vrl-soundpack-add"
              disabled={isBusy}
              onClick={() => onChange(addVariation(draft, key))}
            >
              <DecorativeIcon icon={Plus} />
              {texts.addVariation.replace(/^\+\s*/, '')}
            </button>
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
  const { draft, entry, label, isBusy, playingKey, onChange, onPlay, onStop } = props;
  const texts = getLocaleStrings().app.soundPack;
  const change = (fields: Partial<SoundEntry>) => onChange(changeEntry(draft, entry, fields));
  const isPlaying = playingKey === pendingSoundFileKey(entry.key, entry.id);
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
      <button
        type="button"
        className={`vrl-soundpack-button ${isPlaying ? 'is-playing' : ''}`}
        disabled={isBusy}
        onClick={() => (isPlaying ? onStop() : onPlay(entry))}
      >
        <DecorativeIcon icon={isPlaying ? Square : Play} />
        {isPlaying ? texts.playing : texts.play}
      </button>
      {!draft.pack.isDefault && <SoundFileControls {...props} />}
      <AttributionField {...props} />
    </div>
  );
}

function SoundFileControls({
  draft,
  defaultPack,
  entry,
  isBusy,
  onChange,
  onStop,
  playingKey,
}: SoundRowProps) {
  const texts = getLocaleStrings().app.soundPack;
  const { key, id } = entry;
  const change = findPendingSoundFile(draft.changes, key, id);
  const choose = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const [file] = target.files ?? [];
    // Else the same file could not be chosen twice.
    target.value = '';
    if (file) onChange(chooseFile(draft, entry, file));
  };
  const remove = () => {
    if (playingKey === pendingSoundFileKey(key, id)) onStop();
    onChange(removeVariation(draft, entry));
  };
  return (
    <div className="vrl-soundpack-file">
      <span className="vrl-soundpack-file-name" title={texts.soundFile}>
        {describeFile(entry, change, defaultPack?.sounds[key])}
      </span>
      <label className="vrl-soundpack-button" aria-disabled={isBusy}>
        <DecorativeIcon icon={Upload} />
        {texts.replace}
        <input type="file" accept={AUDIO_FILES} disabled={isBusy} onChange={choose} />
      </label>
      <button
        type="button"
        className="vrl-soundpack-button"
        disabled={isBusy || !(change || entry.source === 'user')}
        onClick={() => onChange(resetEntry(draft, entry, defaultPack?.sounds[key]))}
      >
        <DecorativeIcon icon={RotateCcw} />
        {texts.reset}
      </button>
      {id !== BASE_VARIATION_ID && (
        <button type="button" className="vrl-soundpack-button" disabled={isBusy} onClick={remove}>
          <DecorativeIcon icon={Trash2} />
          {texts.remove}
        </button>
      )}
    </div>
  );
}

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
  return defaultEntry?.fileName || resolveBuiltinSoundPath(key) || noBundledSound;
}

function AttributionField({ draft, entry, label, isBusy, onChange }: SoundRowProps) {
  const texts = getLocaleStrings().app.soundPack;
  const change = (attribution: string) => onChange(changeEntry(draft, entry, { attribution }));
  const paste = (event: ClipboardEvent<HTMLInputElement>) => {
    const { clipboardData, currentTarget: field } = event;
    if (draft.pack.isDefault) return;
    event.preventDefault();
    const text = stripHtmlTags(clipboardData.getData('text/plain') || clipboardData.getData('text/html'));
    field.setRangeText(
      text,
      field.selectionStart ?? field.value.length,
      field.selectionEnd ?? field.value.length,
      'end',
    );
    change(field.value);
  };
  return (
    <label className="vrl-soundpack-attribution">
      <span>{texts.attribution}</span>
      <input
        type="text"
        aria-label={texts.attributionAria(label)}
        placeholder={texts.attributionPlaceholder}
        disabled={isBusy}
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
  return collapseText(text.replace(/<[^>]*>/g, ' '));
}
