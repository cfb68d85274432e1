import { appStore } from '../../app-state';

/** A tile for the walls of dark corridors; the tile or the colour that a tileset has for its background. */
export type TilePickerId = 'dark-wall' | 'background' | 'solid-color';

export function openTilePicker(picker: TilePickerId): void {
  appStore.setState({ openTilePicker: picker });
}

export function closeTilePicker(): void {
  appStore.setState({ openTilePicker: null });
}
