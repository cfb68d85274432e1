/*
 * Shows the client's version and the newest release found, or the word for none when there is no
 * result or it names no release. Only the client's version gets a "v" here, because the latest one
 * already carries it.
 */
import { getLocaleStrings } from '../../i18n/locale';
import { APP_VERSION } from '../app-constants';
import type { ReleaseCheckResult } from './release-feed';

/** The client's version beside the newest one. */
export function ReleaseVersions({ result }: { result: ReleaseCheckResult | null }) {
  const { app, common } = getLocaleStrings();
  const texts = app.dialogs.startupUpdate;
  return (
    <div className="vrl-update-versions">
      <div>{texts.currentVersion(`v${result?.currentVersion ?? APP_VERSION}`)}</div>
      <div>{texts.latestVersion(result?.latestVersion ?? common.none)}</div>
    </div>
  );
}
