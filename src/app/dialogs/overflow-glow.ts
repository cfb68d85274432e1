import './overflow-glow.css';

// Marks the edges of scrolling areas beyond which there is more, so that nobody overlooks the rest of a list.
// An area takes part by the attribute "data-vrl-overflow-glow". Each that goes on sideways has to: the marks also say
// which way a finger may push it without leaving the page.

const AREAS = '[data-vrl-overflow-glow]';
/** Pixels. */
const THRESHOLD = 1;

const GLOW_CLASS = 'vrl-overflow-glow';
const EXISTING_SHADOW = '--vrl-overflow-existing-shadow';
/** "none" can't stand in a list of shadows. */
const NO_SHADOW = '0 0 transparent';
const EDGE_CLASSES = ['x-start', 'x-end', 'y-start', 'y-end'].map((edge) => `${GLOW_CLASS}-${edge}`);

function updateOverflowGlow(area: HTMLElement): void {
  const { overflowX, overflowY } = getComputedStyle(area);
  const hiddenWidth = scrolls(overflowX) ? area.scrollWidth - area.clientWidth : 0;
  const hiddenHeight = scrolls(overflowY) ? area.scrollHeight - area.clientHeight : 0;
  if (hiddenWidth <= THRESHOLD && hiddenHeight <= THRESHOLD) {
    clearOverflowGlow(area);
    return;
  }
  const host = getGlowHost(area);
  if (!host.classList.contains(GLOW_CLASS)) {
    // The glow is a shadow too and comes on top of this one.
    const { boxShadow } = getComputedStyle(host);
    host.style.setProperty(EXISTING_SHADOW, boxShadow && boxShadow !== 'none' ? boxShadow : NO_SHADOW);
    host.classList.add(GLOW_CLASS);
  }
  markEdges(host, 'x', area.scrollLeft, hiddenWidth);
  markEdges(host, 'y', area.scrollTop, hiddenHeight);
}

function scrolls(overflow: string): boolean {
  return ['auto', 'scroll', 'overlay'].includes(overflow);
}

function markEdges(host: HTMLElement, axis: 'x' | 'y', position: number, hidden: number): void {
  const overflows = hidden > THRESHOLD;
  host.classList.toggle(`${GLOW_CLASS}-${axis}-start`, overflows && position > THRESHOLD);
  host.classList.toggle(`${GLOW_CLASS}-${axis}-end`, overflows && position < hidden - THRESHOLD);
}

function clearOverflowGlow(area: HTMLElement): void {
  const host = getGlowHost(area);
  host.classList.remove(GLOW_CLASS, ...EDGE_CLASSES);
  host.style.removeProperty(EXISTING_SHADOW);
}

function getGlowHost(area: HTMLElement): HTMLElement {
  return (area.dataset.vrlOverflowGlowHost === 'parent' && area.parentElement) || area;
}

/** Keeps every mark of the page current until the returned function is called. */
export function installOverflowGlowTracking(): () => void {
  let frame = 0;
  const updateAll = () => {
    frame = 0;
    document.querySelectorAll<HTMLElement>(AREAS).forEach(updateOverflowGlow);
  };
  const requestUpdate = () => {
    frame ||= requestAnimationFrame(updateAll);
  };
  const handleScroll = ({ target }: Event) => {
    if (target instanceof HTMLElement && target.matches(AREAS)) updateOverflowGlow(target);
  };

  const observer = new MutationObserver(requestUpdate);
  observer.observe(document.body, { childList: true, subtree: true, attributeFilter: ['open'] });
  const listening = new AbortController();
  const { signal } = listening;
  window.addEventListener('scroll', handleScroll, { capture: true, passive: true, signal });
  window.addEventListener('resize', requestUpdate, { signal });
  window.addEventListener('orientationchange', requestUpdate, { signal });
  requestUpdate();
  return () => {
    observer.disconnect();
    listening.abort();
    cancelAnimationFrame(frame);
  };
}
