import { matchesMediaQuery, PORTRAIT_COARSE_POINTER_QUERY } from '../../config/device';

// On a phone held upright each row of characteristics keeps to one line. The style sheet multiplies their size
// by what is found out here.

const SCALE_VARIABLE = '--vrl-mobile-stats-core-scale';
/** For values that don't fit even at the smallest size. */
const WRAP_CLASS = 'vrl-mobile-stats-wrap-fallback';

/** Text of 8 pixels instead of 13; smaller can't be read. */
const MIN_SCALE = 8 / 13;
const MAX_PASSES = 6;
/** The width of a text does not follow its size exactly, so a little more is taken off. */
const SAFETY_FACTOR = 0.985;
const FITTING_RATIO = 0.999;

export function fitMobileStatsBar(bar: HTMLElement): void {
  bar.classList.remove(WRAP_CLASS);
  const core = bar.querySelector('.vrl-stats-group-core');
  if (!core || !matchesMediaQuery(PORTRAIT_COARSE_POINTER_QUERY)) {
    bar.style.removeProperty(SCALE_VARIABLE);
    return;
  }
  const measureRatio = (scale: number) => {
    bar.style.setProperty(SCALE_VARIABLE, scale.toFixed(4));
    return core.clientWidth / core.scrollWidth;
  };
  let scale = 1;
  let ratio = measureRatio(scale);
  for (let pass = 1; pass < MAX_PASSES && ratio < FITTING_RATIO && scale > MIN_SCALE; pass += 1) {
    scale = Math.max(MIN_SCALE, scale * ratio * SAFETY_FACTOR);
    ratio = measureRatio(scale);
  }
  if (ratio < FITTING_RATIO) bar.classList.add(WRAP_CLASS);
}
