/*
 * Tints the sprite of whoever is hit and gives it back its own colours when the flash ends.
 * Starting a flash only records it; each update ages it, finds the sprite that shows the creature
 * now, and colours that. Flashes are kept by creature where the tracker knows one, otherwise by
 * cell, so a second hit restarts the flash instead of adding another.
 */
import { Color } from 'three';
import { isPassingEffect } from '../../map/cell-behavior';
import { isKnownPlayerTile } from '../../map/player-tile';
import { getTileKey, type TileKey } from '../../map/tile-key';
import type { MapCell } from '../../view-core';
import type { WorldView } from '../../world-view';
import type { EntityBillboard } from '../entity-billboards';
import { getTrackedEntityMoveTransitionId } from '../move-transition';
import { advanceFlash, type DamageFlash } from './damage-flash';

const DURATION_MS = 320;
const PURE_RED = new Color('#ff0000');
const RED = new Color('#ff2d2d');
const WHITE = new Color('#ffffff');

interface MonsterBillboardDamageFlash extends DamageFlash {
  key: TileKey;
  /** Who is hit; null when the game doesn't tell. */
  entityId: number | null;
  /** It has the flash's colour. */
  billboard: EntityBillboard | null;
}

type FlashParts = Pick<WorldView, 'core' | 'entityBillboards' | 'monsterTracker' | 'tileRenderer'>;

/** Colours who is hit, wherever he goes meanwhile. */
export class BillboardDamageFlashes {
  /** By who is hit. */
  private readonly monsterBillboardDamageFlashes = new Map<string, MonsterBillboardDamageFlash>();
  /**
   * Scratch value that all flashes share; each sprite gets a copy.
   */
  private readonly color = new Color();

  constructor(private readonly view: FlashParts) {}

  startMonsterBillboardDamageFlash(cell: MapCell): void {
    const { core, monsterTracker } = this.view;
    // What one sees on the own cell in first person is what lies there.
    if (core.isFpsMode() && isKnownPlayerTile(core, cell)) return;
    const key = getTileKey(cell.x, cell.y);
    const entityId = monsterTracker.runtimeMonsterIdByTileKey.get(key) ?? null;
    const id = entityId === null ? key : getTrackedEntityMoveTransitionId(entityId);
    // The restarted flash takes over the coloured sprite. Otherwise nobody would turn that one
    // white again if the creature has changed sprites since.
    const billboard = this.monsterBillboardDamageFlashes.get(id)?.billboard ?? null;
    this.monsterBillboardDamageFlashes.set(id, { key, entityId, billboard, elapsedMs: null });
  }

  /** True while somebody is red. */
  update(stepSeconds: number): boolean {
    // Ended flashes are deleted during the loop, which a Map allows.
    for (const [id, flash] of this.monsterBillboardDamageFlashes) {
      const isFirstFrame = flash.elapsedMs === null;
      const redness = advanceFlash(flash, stepSeconds, DURATION_MS);
      if (redness === null) {
        this.stop(id, flash);
        continue;
      }
      // Before the colouring, so that a sprite just found is tinted in the same frame.
      this.follow(flash);
      // The first frame is pure red whatever the redness; after that the colour is mixed between
      // white and the softer red.
      if (isFirstFrame) this.color.copy(PURE_RED);
      else this.color.lerpColors(WHITE, RED, redness);
      flash.billboard?.material.color.copy(this.color);
    }
    return this.monsterBillboardDamageFlashes.size > 0;
  }

  clear(): void {
    for (const [id, flash] of this.monsterBillboardDamageFlashes) this.stop(id, flash);
  }

  private stop(id: string, { billboard }: MonsterBillboardDamageFlash): void {
    // The colour multiplies the picture, so white shows it unchanged.
    billboard?.material.color.copy(WHITE);
    this.monsterBillboardDamageFlashes.delete(id);
  }

  /** A sprite may go, and another show the same creature. */
  private follow(flash: MonsterBillboardDamageFlash): void {
    const billboard = this.findBillboard(flash);
    if (billboard === flash.billboard) return;
    flash.billboard?.material.color.copy(WHITE);
    flash.billboard = billboard;
  }

  private findBillboard({ key, entityId }: MonsterBillboardDamageFlash): EntityBillboard | null {
    const { entityBillboards, monsterTracker, tileRenderer } = this.view;
    const { monsterBillboards } = entityBillboards;
    // A creature on the move has its sprite under the id of its move, not under a cell, so that is
    // tried first.
    const onTheWay = entityId !== null && monsterBillboards.get(getTrackedEntityMoveTransitionId(entityId));
    if (onTheWay) return onTheWay;
    // Without an entity the flash stays with the cell that was hit. A creature the tracker has no
    // cell for gets no sprite, but its flash runs on.
    const cell = entityId === null ? key : monsterTracker.runtimeMonsterTileKeyById.get(entityId);
    const record = cell ? tileRenderer.tileMap.get(cell) : undefined;
    // Something else may be shown on the cell by now, and must not turn red.
    if (!cell || !record || !(record.isMonsterLikeCharacter || isPassingEffect(record))) return null;
    return monsterBillboards.get(cell) ?? null;
  }
}
