/*
 * Shows the outcome of a release check on the start screens: both versions, on request the notes
 * of each newer release, and a box that turns the launch check off. The result and the folded
 * state live in the App's state, and the buttons change them through the functions of
 * release-check. The component that draws Markdown is fetched only when a release with notes is
 * first unfolded.
 */
import { lazy, Suspense } from 'react';
import { useStore } from 'zustand';
import { getLocaleStrings } from '../../i18n/locale';
import { appStore } from '../app-state';
import { ActionButton } from '../dialogs/action-button';
import { AnimatedDialog } from '../dialogs/animated-dialog';
import { ScrollFrame } from '../dialogs/scroll-frame';
import { ErrorBoundary } from '../error-boundary';
import { useScreenFlags } from '../screen-flags';
import { updateClientOptions } from '../settings/stored-settings';
import { ExternalLink } from './external-link';
import {
  closeStartupUpdateDialog,
  describeNewerReleases,
  openReleasesPage,
  toggleStartupUpdateDetails,
} from './release-check';
import type { Release } from './release-feed';
import { ReleaseVersions } from './release-versions';
import './update-dialog.css';

/** Few players ever read them, and what turns Markdown into a page is large. */
const ReleaseNotes = lazy(() =>
  import('./release-notes').then((module) => ({ default: module.ReleaseNotes })),
);

/** Tells on the start screens that there are newer releases of the client. */
export function UpdateDialog() {
  const { app, common } = getLocaleStrings();
  const texts = app.dialogs.startupUpdate;
  // Visibility comes from the screen flags and not straight from the stored flag that closing the
  // dialog resets.
  const { updateDialogVisible } = useScreenFlags();
  const result = useStore(appStore, (state) => state.launchReleaseCheckResult);
  const isExpanded = useStore(appStore, (state) => state.startupUpdateDetailsExpanded);
  // Until the start screens have been shown once, the dialog appears without animation.
  const hasBeenShown = useStore(appStore, (state) => state.startScreensShownOnce);
  // The result is null before a check has ended; the empty list then keeps the details button
  // disabled.
  const releases = result?.newerTags ?? [];
  return (
    <AnimatedDialog
      id="vrl-startup-update-dialog"
      className={`vrl-dialog vrl-dialog-question vrl-dialog-fixed-actions startup vrl-character-setup-dialog vrl-startup-update-dialog ${isExpanded ? 'vrl-startup-update-expanded' : ''}`}
      aria-labelledby="vrl-startup-update-title"
      open={updateDialogVisible}
      disableAnimations={!hasBeenShown}
      onEscape={closeStartupUpdateDialog}
    >
      <div id="vrl-startup-update-title" className="vrl-question-text">
        {describeNewerReleases(releases.length)}
      </div>
      <ReleaseVersions result={result} />
      {isExpanded && <PendingUpdates releases={releases} />}
      <LaunchCheckOptOut />
      <div className="vrl-menu-actions">
        <ActionButton kind="confirm" onClick={openReleasesPage}>
          {app.dialogs.clientOptions.updates.openGitHubReleases}
        </ActionButton>
        <ActionButton
          aria-expanded={isExpanded}
          disabled={releases.length === 0}
          onClick={toggleStartupUpdateDetails}
        >
          {isExpanded ? texts.hideDetails : texts.moreDetails}
        </ActionButton>
        <ActionButton kind="cancel" data-vrl-first-focus="" onClick={closeStartupUpdateDialog}>
          {common.later}
        </ActionButton>
      </div>
    </AnimatedDialog>
  );
}

/**
 * Lists the newer releases in the order of the result, the newest first. The tag can serve as key
 * because the feed keeps one release for each tag. Every release has an error boundary of its own,
 * so notes that can't be drawn fall back to plain text without taking the others along. The
 * boundary stands outside Suspense and so also catches a failed fetch of the Markdown component;
 * while that is loading, nothing is shown in its place. The heading with its link is outside both
 * and stays visible either way.
 */
function PendingUpdates({ releases }: { releases: readonly Release[] }) {
  return (
    <ScrollFrame className="vrl-startup-update-details">
      <h3>{getLocaleStrings().app.dialogs.startupUpdate.pendingUpdates}</h3>
      {releases.map(({ name, releasePageUrl, releaseNotesMarkdown }) => (
        <section key={name}>
          <h4>
            <ExternalLink href={releasePageUrl}>{name}</ExternalLink>
          </h4>
          {releaseNotesMarkdown && (
            <ErrorBoundary fallback={() => <PlainReleaseNotes markdown={releaseNotesMarkdown} />}>
              <Suspense>
                <ReleaseNotes markdown={releaseNotesMarkdown} />
              </Suspense>
            </ErrorBoundary>
          )}
        </section>
      ))}
    </ScrollFrame>
  );
}

/** As they were written, where they can't be drawn, or the rest of the client can't be fetched any more. */
function PlainReleaseNotes({ markdown }: { markdown: string }) {
  // React writes the string as text, so Markdown signs and HTML tags appear as characters and are
  // not interpreted.
  return <div className="vrl-startup-update-release-notes is-plain">{markdown}</div>;
}

/**
 * The box asks to turn the check off while the option says that it is on, so the value is inverted
 * both when shown and when stored. The update copies the other options unchanged. The element with
 * aria-live is there even while empty, because screen readers announce a change inside a live
 * region more dependably than a region that has just been added.
 */
function LaunchCheckOptOut() {
  const texts = getLocaleStrings().app.dialogs.startupUpdate;
  const isOn = useStore(appStore, (state) => state.appliedClientOptions.showVersionNotificationsOnLaunch);
  return (
    <div className="vrl-startup-update-opt-out">
      <label>
        <input
          type="checkbox"
          checked={!isOn}
          onChange={({ target }) =>
            updateClientOptions((options) => ({
              ...options,
              showVersionNotificationsOnLaunch: !target.checked,
            }))
          }
        />
        {texts.disableAtStartup}
      </label>
      <div aria-live="polite">{!isOn && texts.disabledNotice}</div>
    </div>
  );
}
