import { type CSSProperties, type RefObject, useEffect, useRef, useState } from 'react';
import './title-marquee.css';

const MIN_OVERFLOW_PX = 1;
/** Between the end of the text and its next beginning. */
const GAP_PX = 28;
const SPEED_PX_PER_SECOND = 115;
const DELAY_SECONDS = 0.75;

export interface TitleMarquee {
  /** The box that may be too narrow. */
  containerRef: RefObject<HTMLDivElement | null>;
  primaryTextRef: RefObject<HTMLSpanElement | null>;
  shouldScroll: boolean;
  /** For the container while the title scrolls. */
  style: CSSProperties | undefined;
}

/** Lets a title that is too long for its menu run by in a loop. */
export function useTitleMarquee(text: string, active: boolean): TitleMarquee {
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
    let frame = 0;
    const measure = () => {
      if (!containerRef.current || !primaryTextRef.current) return;
      const textWidth = Math.ceil(primaryTextRef.current.scrollWidth);
      const room = Math.floor(containerRef.current.clientWidth);
      setDistance(textWidth - room > MIN_OVERFLOW_PX ? textWidth + GAP_PX : 0);
    };
    const scheduleMeasurement = () => {
      cancelAnimationFrame(frame);
      frame = requestAnimationFrame(measure);
    };
    scheduleMeasurement();
    window.addEventListener('resize', scheduleMeasurement);
    const observer = window.ResizeObserver && new ResizeObserver(scheduleMeasurement);
    if (containerRef.current) observer?.observe(containerRef.current);
    if (primaryTextRef.current) observer?.observe(primaryTextRef.current);
    return () => {
      cancelAnimationFrame(frame);
      window.removeEventListener('resize', scheduleMeasurement);
      observer?.disconnect();
    };
  }, [text, active, shouldScroll]);

  const style = shouldScroll
    ? ({
        '--vrl-context-title-scroll-distance': `-${distance}px`,
        '--vrl-context-title-scroll-duration': `${distance / SPEED_PX_PER_SECOND}s`,
        '--vrl-context-title-scroll-delay': `${DELAY_SECONDS}s`,
      } as CSSProperties)
    : undefined;
  return { containerRef, primaryTextRef, shouldScroll, style };
}
