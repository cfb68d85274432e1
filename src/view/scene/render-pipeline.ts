import { UnsignedByteType, WebGLRenderTarget } from 'three';
import { EffectComposer } from 'three/examples/jsm/postprocessing/EffectComposer.js';
import { FXAAPass } from 'three/examples/jsm/postprocessing/FXAAPass.js';
import { RenderPass } from 'three/examples/jsm/postprocessing/RenderPass.js';
import { ShaderPass } from 'three/examples/jsm/postprocessing/ShaderPass.js';
import { type ClientOptions, clientOptionDefaults } from '../../config/client-options';
import type { WorldView } from '../world-view';
import { COLOR_GRADE_SHADER } from './color-grade-shader';

export interface ViewportSize {
  width: number;
  height: number;
}

const MAX_RENDERER_PIXEL_RATIO = 2;
const MULTISAMPLING = 4;

/**
 * Sizes the renderer and draws a frame. The canvas smooths edges by itself, so as long as the player wants no
 * other smoothing and no other tones, the scene goes straight to it: every further pass costs a phone dearly.
 */
export class RenderPipeline {
  /** Draws the scene in passes; its buffers take no memory until it is first used. */
  composer: EffectComposer | null = null;
  toneAdjustPass: ShaderPass | null = null;

  constructor(private readonly view: Pick<WorldView, 'core' | 'stage' | 'cameras'>) {}

  getRendererViewportSize(): ViewportSize {
    return resolveViewportSize(this.view.core.mountElement, window);
  }

  /** Needs another `updateRendererResolution`. */
  initAntialiasingPipeline(): void {
    this.disposeAntialiasingPipeline();
    const { core, stage, cameras } = this.view;
    const isSmoothedAfterwards = core.clientOptions.antialiasing === 'fxaa';
    const samples = isSmoothedAfterwards ? 0 : MULTISAMPLING;
    this.composer = new EffectComposer(
      stage.renderer,
      new WebGLRenderTarget(1, 1, { type: UnsignedByteType, samples }),
    );
    this.composer.addPass(new RenderPass(stage.scene, cameras.camera));
    if (isSmoothedAfterwards) this.composer.addPass(new FXAAPass());
    this.toneAdjustPass = new ShaderPass(COLOR_GRADE_SHADER);
    this.composer.addPass(this.toneAdjustPass);
    this.updateToneAdjustPostProcess();
  }

  disposeAntialiasingPipeline(): void {
    for (const pass of this.composer?.passes ?? []) pass.dispose();
    this.composer?.dispose();
    this.composer = null;
    this.toneAdjustPass = null;
  }

  /** At the default gamma, pictures show the colours that they were drawn in. */
  updateToneAdjustPostProcess(): void {
    if (!this.toneAdjustPass) return;
    const { brightness, contrast, gamma } = this.view.core.clientOptions;
    const { uniforms } = this.toneAdjustPass;
    uniforms.brightness.value = brightness;
    uniforms.contrast.value = contrast;
    uniforms.gamma.value = gamma / clientOptionDefaults.gamma;
  }

  updateRendererResolution(): void {
    const { renderer } = this.view.stage;
    const { width, height } = this.getRendererViewportSize();
    const pixelRatio = resolveRendererPixelRatio(window.devicePixelRatio);
    renderer.setPixelRatio(pixelRatio);
    renderer.setSize(width, height);
    this.composer?.setPixelRatio(pixelRatio);
    this.composer?.setSize(width, height);
  }

  onWindowResize(): void {
    const { cameras } = this.view;
    const { width, height } = this.getRendererViewportSize();
    cameras.setAspect(width / height);
    this.updateRendererResolution();
    cameras.recenterCameraOnPlayerIfNeeded();
  }

  render(stepSeconds: number): void {
    const { core, stage, cameras } = this.view;
    // The colours of a terminal stay as they are.
    const hasPasses = needsPasses(core.clientOptions) && !core.isTerminalDisplayMode();
    if (this.composer && hasPasses) this.composer.render(stepSeconds);
    else stage.renderer.render(stage.scene, cameras.getActiveCamera());
  }
}

function needsPasses({ antialiasing, brightness, contrast, gamma }: ClientOptions): boolean {
  return (
    antialiasing === 'fxaa' || brightness !== 0 || contrast !== 0 || gamma !== clientOptionDefaults.gamma
  );
}

/** The area to draw into; a side that the page has not laid out yet takes the window's. */
export function resolveViewportSize(
  mountElement: { clientWidth: number; clientHeight: number } | null,
  page: { innerWidth: number; innerHeight: number },
): ViewportSize {
  const width = mountElement?.clientWidth || page.innerWidth;
  const height = mountElement?.clientHeight || page.innerHeight;
  return { width: Math.max(1, Math.round(width)), height: Math.max(1, Math.round(height)) };
}

export function resolveRendererPixelRatio(devicePixelRatio: number): number {
  return Math.min(Math.max(devicePixelRatio || 1, 1), MAX_RENDERER_PIXEL_RATIO);
}
