import './overflow-glow.css';

// Marks the edges of scrolling areas beyond which there is more, so that nobody overlooks the rest of a list.
// An area takes part by the attribute "data-vrl-overflow-glow". Each that goes on sideways has to: the marks also say
// which way a finger may push it without leaving the page.

/** Pixels. */
const THRESHOLD = 1;

const GLOW_CLASS = 'vrl-overflow-glow';
const EXISTING_SHADOW = '--vrl-overflow-existing-shadow';
/** "none" can't stand in a list of shadows. */
const NO_SHADOW = '0 0 transparent';
const EDGE_CLASSES = ['x-start', 'x-end', 'y-start', 'y-end'].map((edge) => `${GLOW_CLASS}-${edge}`);

/** Returns whether there is more of the area than can be seen. */
function updateOverflowGlow(area: HTMLElement): boolean {
  const { overflowX, overflowY } = getComputedStyle(area);
  const hiddenWidth = scrolls(overflowX) ? area.scrollWidth - area.clientWidth : 0;
  const hiddenHeight = scrolls(overflowY) ? area.scrollHeight - area.clientHeight : 0;
  if (hiddenWidth <= THRESHOLD && hiddenHeight <= THRESHOLD) {
    clearOverflowGlow(area);
    return false;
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
  return true;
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
  const trackedAreas = new Set<HTMLElement>();
  let frame = 0;

  const handleScroll = (event: Event) => updateOverflowGlow(event.currentTarget as HTMLElement);

  const untrack = (area: HTMLElement) => {
    area.removeEventListener('scroll', handleScroll);
    trackedAreas.delete(area);
    clearOverflowGlow(area);
  };

  const rescan = () => {
    frame = 0;
    const areas = document.querySelectorAll<HTMLElement>('[data-vrl-overflow-glow]');
    const overflowing = new Set([...areas].filter(updateOverflowGlow));
    for (const area of trackedAreas) {
      if (!overflowing.has(area)) untrack(area);
    }
    for (const area of overflowing) {
      if (!trackedAreas.has(area)) area.addEventListener('scroll', handleScroll, { passive: true });
      trackedAreas.add(area);
    }
  };

  const requestRescan = () => {
    frame ||= requestAnimationFrame(rescan);
  };

  const observer = new MutationObserver(requestRescan);
  observer.observe(document.body, { childList: true, subtree: true, attributeFilter: ['open'] });
  window.addEventListener('resize', requestRescan);
  window.addEventListener('orientationchange', requestRescan);
  requestRescan();

  return () => {
    observer.disconnect();
    window.removeEventListener('resize', requestRescan);
    window.removeEventListener('orientationchange', requestRescan);
    cancelAnimationFrame(frame);
    for (const area of trackedAreas) untrack(area);
  };
}
