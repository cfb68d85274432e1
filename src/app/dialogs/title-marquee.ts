import { type CSSProperties, useEffect, useRef, useState } from 'react';
import './title-marquee.css';

const MIN_OVERFLOW_PX = 1;
/** Between the end of the text and its next beginning. */
const GAP_PX = 28;
const SPEED_PX_PER_SECOND = 115;
const DELAY_SECONDS = 0.75;

/** Lets a title that is too long for its menu run by in a loop. */
export function useTitleMarquee(text: string, active: boolean) {
  /** The box that may be too narrow. */
  const containerRef = useRef<HTMLDivElement>(null);
  const primaryTextRef = useRef<HTMLSpanElement>(null);
  /** Length of one loop in pixels; 0 while the title stands still. */
  const [distance, setDistance] = useState(0);
  const shouldScroll = distance > 0;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a scrolling title has another text element to watch
  useEffect(() => {
    if (!active || !text) {
      setDistance(0);
      return;
    }
    const [container, title] = [containerRef.current, primaryTextRef.current];
    if (!container || !title) return;
    const observer = new ResizeObserver(() => {
      const isTooLong = title.scrollWidth - container.clientWidth > MIN_OVERFLOW_PX;
      setDistance(isTooLong ? title.scrollWidth + GAP_PX : 0);
    });
    observer.observe(container);
    observer.observe(title);
    return () => observer.disconnect();
  }, [text, active, shouldScroll]);

  /** For the container. */
  const style = shouldScroll
    ? ({
        '--vrl-context-title-scroll-distance': `-${distance}px`,
        '--vrl-context-title-scroll-duration': `${distance / SPEED_PX_PER_SECOND}s`,
        '--vrl-context-title-scroll-delay': `${DELAY_SECONDS}s`,
      } as CSSProperties)
    : undefined;
  return { containerRef, primaryTextRef, shouldScroll, style };
}
