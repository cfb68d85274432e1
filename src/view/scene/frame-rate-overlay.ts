import './frame-rate-overlay.css';

import { MathUtils } from 'three';

const HIGHEST_FRAME_RATE_LIMIT = 240;
/** Frames come a little early or late. */
const TOLERANCE_MS = 0.25;
/** The share of a new frame in the moving averages that are shown. */
const SMOOTHING_FACTOR = 0.16;
/** What happens in the panel is not for the map and the game. */
const EVENTS_OF_PANEL = ['mousedown', 'wheel', 'keydown', 'keyup'];

interface FrameFigures {
  framesPerSecond: number;
  frameTimeMs: number;
  renderTimeMs: number;
}

interface Panel {
  element: HTMLElement;
  metrics: HTMLElement;
  /** Null until a frame was measured. */
  smoothed: FrameFigures | null;
}

/** For developers: shows what a frame costs, and can limit how many are drawn. The limit holds without the panel. */
export class FrameRateOverlay {
  /** Null while it is not shown. */
  private panel: Panel | null = null;
  /** Null for as many frames as the screen shows. */
  private frameRateLimit: number | null = null;
  /** Time stamp of the last frame that was drawn. */
  private lastFrameTimeMs: number | null = null;

  /** Frames are then drawn all the time, to be measured. */
  get isVisible(): boolean {
    return this.panel !== null;
  }

  isFpsDebugDisplayInputFocused(): boolean {
    return this.panel?.element.contains(document.activeElement) === true;
  }

  /** Whoever calls it asks for a frame. */
  toggle(): void {
    if (this.panel) {
      this.removeFpsDebugDisplay();
      return;
    }
    this.panel = this.createPanel();
    document.body.append(this.panel.element);
    // The time since the last frame may have been a rest.
    this.lastFrameTimeMs = null;
  }

  removeFpsDebugDisplay(): void {
    this.panel?.element.remove();
    this.panel = null;
  }

  shouldSkipFrameForFpsDebugOverride(timeMs: number): boolean {
    if (this.frameRateLimit === null || this.lastFrameTimeMs === null) return false;
    return timeMs - this.lastFrameTimeMs < 1000 / this.frameRateLimit - TOLERANCE_MS;
  }

  /** For every frame that was drawn. */
  updateFpsDebugDisplay(timeMs: number, renderTimeMs: number): void {
    const frameTimeMs = this.lastFrameTimeMs === null ? 0 : timeMs - this.lastFrameTimeMs;
    this.lastFrameTimeMs = timeMs;
    if (!this.panel || frameTimeMs <= 0) return;
    const figures = { framesPerSecond: 1000 / frameTimeMs, frameTimeMs, renderTimeMs };
    this.panel.smoothed = smooth(this.panel.smoothed ?? figures, figures);
    this.panel.metrics.textContent = getFpsDebugDisplayMetricsText(this.panel.smoothed, this.frameRateLimit);
  }

  private createPanel(): Panel {
    const element = document.createElement('div');
    element.className = 'vrl-fps-debug-display';
    for (const type of EVENTS_OF_PANEL) element.addEventListener(type, (event) => event.stopPropagation());
    const metrics = document.createElement('div');
    metrics.textContent = getFpsDebugDisplayMetricsText(null, this.frameRateLimit);
    const label = document.createElement('label');
    label.append('Override FPS', this.createOverrideField());
    element.append(metrics, label);
    return { element, metrics, smoothed: null };
  }

  private createOverrideField(): HTMLInputElement {
    const field = document.createElement('input');
    const showOverride = () => {
      field.value = String(this.frameRateLimit ?? '');
    };
    Object.assign(field, { type: 'number', min: 1, max: HIGHEST_FRAME_RATE_LIMIT, inputMode: 'numeric' });
    field.placeholder = 'auto';
    field.title = 'Leave blank to use the real frame rate.';
    field.addEventListener('input', () => {
      if (!field.validity.badInput) this.frameRateLimit = readFrameRateLimit(field.value);
    });
    field.addEventListener('blur', showOverride);
    field.addEventListener('keydown', ({ key }) => {
      if (key === 'Escape') field.blur();
    });
    showOverride();
    return field;
  }
}

/** Null for no limit. */
function readFrameRateLimit(text: string): number | null {
  return text === '' ? null : MathUtils.clamp(Math.round(Number(text)), 1, HIGHEST_FRAME_RATE_LIMIT);
}

function smooth(
  before: FrameFigures,
  { framesPerSecond, frameTimeMs, renderTimeMs }: FrameFigures,
): FrameFigures {
  return {
    framesPerSecond: MathUtils.lerp(before.framesPerSecond, framesPerSecond, SMOOTHING_FACTOR),
    frameTimeMs: MathUtils.lerp(before.frameTimeMs, frameTimeMs, SMOOTHING_FACTOR),
    renderTimeMs: MathUtils.lerp(before.renderTimeMs, renderTimeMs, SMOOTHING_FACTOR),
  };
}

function getFpsDebugDisplayMetricsText(figures: FrameFigures | null, frameRateLimit: number | null): string {
  const rate = figures ? Math.round(figures.framesPerSecond) : '--';
  const [frameTime, renderTime] = [figures?.frameTimeMs, figures?.renderTimeMs].map(
    (milliseconds) => milliseconds?.toFixed(2) ?? '--',
  );
  const override = frameRateLimit === null ? '' : ` | OVR: ${frameRateLimit}`;
  return `FPS: ${rate} | FT: ${frameTime} ms | RT: ${renderTime} ms${override}`;
}
