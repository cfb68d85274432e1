/** The version that releases are compared with. */
export const APP_VERSION = '1.5.0';

/** The commit that the page was built from; a build may name none. */
const BUILD_COMMIT: string = import.meta.env.VITE_BUILD_COMMIT ?? '';

export const BUILD_LABEL = BUILD_COMMIT ? `v${APP_VERSION} (${BUILD_COMMIT.slice(0, 7)})` : `v${APP_VERSION}`;
