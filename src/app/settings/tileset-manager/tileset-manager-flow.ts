import { normalizeClientOptions } from '../../../config/client-options-normaliser';
import {
  findTilesetByPath,
  getUserTilesetPath,
  resolveTilesetPathForRuntime,
} from '../../../config/tilesets';
import { getLocaleStrings } from '../../../i18n/locale';
import { type AppState, appStore, getActiveRuntimeVersion } from '../../app-state';
import { requestConfirmationChoice } from '../../dialogs/confirmation-flow';
import { reloadUserTilesets, updateClientOptions } from '../stored-settings';
import { closeTilePicker } from '../tile-pickers/tile-picker-flow';
import {
  deleteUserTileset,
  normalizeUserTilesetLayoutVersion,
  saveUserTileset,
  type UserTilesetLayoutVersion,
  type UserTilesetRecord,
} from '../user-tileset-store';
import {
  DEFAULT_USER_TILESET_LAYOUT,
  detectTilesetImageTileSize,
  stripUserTilesetSuffix,
  withUserTilesetSuffix,
} from '../user-tilesets';

// What the player does in the tileset manager. What is saved there counts at once, whatever becomes of the other
// edits of the options dialog.

export interface TilesetManagerState {
  /** The tileset that is edited; null while a new one is put together. */
  editedPath: string | null;
  name: string;
  layoutVersion: UserTilesetLayoutVersion;
  /** The image to be stored; null while nothing new was chosen. */
  file: File | null;
  error: string;
  /** Something is being stored or deleted. */
  isBusy: boolean;
}

const UNTOUCHED = { file: null, error: '', isBusy: false };

/** With the tileset in use. */
export function openTilesetManager(): void {
  const state = appStore.getState();
  const { tilesetPath } = state.draftClientOptions;
  editTileset(resolveTilesetPathForRuntime(tilesetPath, getActiveRuntimeVersion(state)));
}

export function editTileset(path: string): void {
  const tileset = findTilesetByPath(path);
  if (!tileset) return;
  showInManager({
    editedPath: tileset.path,
    name: stripUserTilesetSuffix(tileset.label),
    layoutVersion: normalizeUserTilesetLayoutVersion(tileset.tileLayoutVersion),
  });
}

export function startNewTilesetEntry(): void {
  const isSlashem = getActiveRuntimeVersion(appStore.getState()) === 'slashem';
  const layoutVersion = isSlashem ? 'slashem' : DEFAULT_USER_TILESET_LAYOUT;
  showInManager({ editedPath: null, name: '', layoutVersion });
}

function showInManager(shown: Omit<TilesetManagerState, keyof typeof UNTOUCHED>): void {
  closeTilePicker();
  appStore.setState({ tilesetManager: { ...UNTOUCHED, ...shown } });
}

export function closeTilesetManager(): void {
  closeTilePicker();
  appStore.setState({ tilesetManager: null });
}

/** Nothing while the manager is closed. */
export function changeTilesetManager(changes: Partial<TilesetManagerState>): void {
  appStore.setState(({ tilesetManager }) => ({
    tilesetManager: tilesetManager && { ...tilesetManager, ...changes },
  }));
}

/** The file lends its name to a tileset that has none yet. */
export function selectTilesetUploadFile(file: File): void {
  const typedName = appStore.getState().tilesetManager?.name ?? '';
  const fileName = file.name.replace(/\.[^.]*$/, '').trim();
  const name = typedName.trim() ? typedName : fileName || getLocaleStrings().app.tilesets.userTileset;
  changeTilesetManager({ file, name });
}

/** The upload that is edited, as it is stored. */
export function findEditedUpload(state: AppState): UserTilesetRecord | undefined {
  const path = state.tilesetManager?.editedPath;
  return state.userTilesetRecords.find(({ id }) => getUserTilesetPath(id) === path);
}

export async function saveTilesetManagerEntry(): Promise<void> {
  const state = appStore.getState();
  const { tilesetManager } = state;
  if (!tilesetManager || tilesetManager.isBusy) return;
  const upload = findEditedUpload(state);
  const isOwn = tilesetManager.editedPath === null || upload !== undefined;
  if (isOwn && !(await storeUpload(tilesetManager, upload))) return;
  commitTilesetScopedSettings();
}

/** Returns whether it is stored; if not, the manager says why. */
async function storeUpload(
  { file, name, layoutVersion }: TilesetManagerState,
  stored: UserTilesetRecord | undefined,
): Promise<boolean> {
  const texts = getLocaleStrings().app.tilesets;
  const image = file ?? stored?.blob;
  if (!image || !stripUserTilesetSuffix(name)) {
    changeTilesetManager({ error: image ? texts.provideName : texts.chooseFile });
    return false;
  }
  return runTask(texts.failedToSave, async () => {
    const { id } = await saveUserTileset({
      id: stored?.id,
      label: withUserTilesetSuffix(name),
      tileSize: await detectTilesetImageTileSize(image),
      tileLayoutVersion: layoutVersion,
      file: image,
    });
    await reloadUserTilesets();
    if (appStore.getState().tilesetManager) editTileset(getUserTilesetPath(id));
  });
}

/** How tilesets are to be drawn, as set in the working copy of the options. */
function commitTilesetScopedSettings(): void {
  const {
    tilesetBackgroundTileIdByTileset,
    tilesetBackgroundRemovalModeByTileset,
    tilesetSolidChromaKeyColorHexByTileset,
    fpsHeldWeaponSpriteFlipXByTileset,
  } = appStore.getState().draftClientOptions;
  updateClientOptions((options) =>
    normalizeClientOptions({
      ...options,
      tilesetBackgroundTileIdByTileset,
      tilesetBackgroundRemovalModeByTileset,
      tilesetSolidChromaKeyColorHexByTileset,
      fpsHeldWeaponSpriteFlipXByTileset,
    }),
  );
}

export async function deleteUploadedTileset({ id, label }: UserTilesetRecord): Promise<void> {
  const { app, common } = getLocaleStrings();
  const texts = app.tilesets;
  const answer = await requestConfirmationChoice({
    title: texts.deleteUploadedTitle,
    message: texts.deleteUploadedMessage(label),
    confirmLabel: common.delete,
    cancelLabel: common.cancel,
    isDestructive: true,
  });
  if (answer !== 'confirm') return;
  await runTask(texts.failedToDelete, async () => {
    await deleteUserTileset(id);
    await reloadUserTilesets();
    const isEdited = appStore.getState().tilesetManager?.editedPath === getUserTilesetPath(id);
    if (isEdited) openTilesetManager();
  });
}

/** Returns whether it succeeded; if not, the manager says why. */
async function runTask(failureText: string, task: () => Promise<void>): Promise<boolean> {
  changeTilesetManager({ isBusy: true, error: '' });
  try {
    await task();
    return true;
  } catch (cause) {
    changeTilesetManager({ error: cause instanceof Error && cause.message ? cause.message : failureText });
    return false;
  } finally {
    changeTilesetManager({ isBusy: false });
  }
}
