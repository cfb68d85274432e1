/*
 * Shows the options page for new releases: a switch for the check at launch, the outcome of a
 * manual check and the buttons that start one. The parts pass each other nothing; they read
 * appStore separately, so a check started in ReleaseButtons reaches ReleaseStatus through the
 * store. The switch edits the draft options, while the state of the check stands beside them.
 * Where KNOWS_RELEASES is false, the status line is left out and a single disabled button replaces
 * the other two.
 */
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { ActionButton } from '../dialogs/action-button';
import { setDraftClientOption } from '../settings/draft-client-options';
import { OptionSwitch } from '../settings/option-switch';
import { openReleasesPage, runManualReleaseCheck } from './release-check';
import { KNOWS_RELEASES } from './release-feed';
import { ReleaseVersions } from './release-versions';
import './update-settings.css';

/** The page of updates in the options dialog. */
export function UpdateSettings() {
  const texts = getLocaleStrings().app.dialogs.clientOptions.updates;
  // Read from the same draft that the click writes. Taken from the applied options, !isOn could
  // negate an outdated value.
  const isOn = useStore(appStore, (state) => state.draftClientOptions.showVersionNotificationsOnLaunch);
  return (
    <div className="vrl-update-settings">
      <div className="vrl-option-row">
        <div className="vrl-option-copy">
          <label className="vrl-option-label" htmlFor="vrl-update-launch-switch">
            {texts.checkOnLaunchLabel}
          </label>
          <p id="vrl-update-launch-description" className="vrl-option-description">
            {texts.checkOnLaunchDescription}
          </p>
        </div>
        <OptionSwitch
          id="vrl-update-launch-switch"
          aria-describedby="vrl-update-launch-description"
          isOn={isOn}
          onClick={() => setDraftClientOption('showVersionNotificationsOnLaunch', !isOn)}
        />
      </div>
      <div className="vrl-option-row">
        <div className="vrl-option-copy">
          <div className="vrl-option-label">{texts.title}</div>
          <p className="vrl-option-description">{texts.description}</p>
        </div>
      </div>
      <ReleaseStatus />
      <ReleaseButtons />
    </div>
  );
}

function ReleaseStatus() {
  const texts = getLocaleStrings().app.dialogs.clientOptions.updates;
  const status = useStore(appStore, (state) => state.manualUpdateStatusText);
  // A result with an error adds nothing below the status line, so the reason of a failure has to
  // come through the status text. The newer tags are keyed by name, which must therefore be unique
  // in the list.
  const result = useStore(appStore, (state) => state.manualReleaseCheckResult);
  return (
    <div className="vrl-update-status" aria-live="polite">
      {KNOWS_RELEASES && <div>{status || texts.idle}</div>}
      {result && !result.error && (
        <>
          <ReleaseVersions result={result} />
          {result.hasUpdate && (
            <ul>
              {result.newerTags.map(({ name }) => (
                <li key={name}>{name}</li>
              ))}
            </ul>
          )}
        </>
      )}
    </div>
  );
}

function ReleaseButtons() {
  const { app, common } = getLocaleStrings();
  const texts = app.dialogs.clientOptions.updates;
  // The attribute aria-disabled alone does not stop clicks in a browser, so a press during a
  // running check has to be ignored further on.
  const isChecking = useStore(appStore, (state) => state.manualUpdateCheckRunning);
  if (!KNOWS_RELEASES) {
    return <ActionButton disabled>{texts.notSetUp}</ActionButton>;
  }
  return (
    <div className="vrl-update-actions">
      <ActionButton
        // Disabled outright, it would lose the focus.
        aria-disabled={isChecking}
        onClick={() => void runManualReleaseCheck()}
      >
        {isChecking ? common.checking : texts.button}
      </ActionButton>
      <ActionButton onClick={openReleasesPage}>{texts.openGitHubReleases}</ActionButton>
    </div>
  );
}
