import {
  LinearSRGBColorSpace,
  type MeshLambertMaterial,
  NearestFilter,
  Scene,
  type Texture,
  WebGLRenderer,
} from 'three';
import { COARSE_POINTER_QUERY, matchesMediaQuery } from '../../config/device';
import { TERMINAL_BLACK_HEX } from '../../glyphs/terminal-colors';
import type { WorldView } from '../world-view';
import { type BaseMaterialKey, createBaseMaterials } from './base-colors';

/** Shows where nothing is drawn. */
const PAGE_BACKGROUND = '#000011';
const DESKTOP_ANISOTROPY = 8;
const TOUCH_ANISOTROPY = 2;

/** The scene, the renderer with its canvas, and what all cells share. */
export class SceneStage {
  /** Up is +z; see world-units. */
  readonly scene = new Scene();
  /** Exists from the construction of the view on. */
  renderer!: WebGLRenderer;
  /** One lit material for each kind of cell. Cells share them and never change them. */
  readonly materials: Readonly<Record<BaseMaterialKey, MeshLambertMaterial>> = createBaseMaterials();

  constructor(private readonly view: Pick<WorldView, 'core'>) {}

  createRenderer(): void {
    try {
      this.renderer = new WebGLRenderer({ alpha: true, antialias: true });
    } catch {
      // Its own words help no player.
      throw new Error('', { cause: 'no_graphics' });
    }
    this.renderer.outputColorSpace = LinearSRGBColorSpace;
  }

  mountCanvas(): void {
    const parent = this.view.core.mountElement ?? document.body;
    parent.append(this.renderer.domElement);
    this.updateBackground();
  }

  updateBackground(): void {
    const { core } = this.view;
    const isTerminal = core.isTerminalDisplayMode();
    this.renderer.setClearColor(0x000000, isTerminal ? 1 : 0);
    const parent = core.mountElement ?? document.body;
    parent.style.backgroundColor = isTerminal ? TERMINAL_BLACK_HEX : PAGE_BACKGROUND;
  }

  dispose(): void {
    this.renderer.domElement.remove();
    for (const material of Object.values(this.materials)) material.dispose();
    this.renderer.dispose();
    this.renderer.forceContextLoss();
  }

  /** Tiles stay crisp: no blending between texels and no smaller copies. */
  configureTilesetTextureSampling(texture: Texture): void {
    texture.magFilter = NearestFilter;
    texture.minFilter = NearestFilter;
    texture.generateMipmaps = false;
    texture.anisotropy = this.resolveTextureAnisotropyLevel();
    texture.needsUpdate = true;
  }

  resolveTextureAnisotropyLevel(): number {
    const wanted = matchesMediaQuery(COARSE_POINTER_QUERY) ? TOUCH_ANISOTROPY : DESKTOP_ANISOTROPY;
    return Math.min(wanted, Math.max(1, this.renderer.capabilities.getMaxAnisotropy()));
  }
}
