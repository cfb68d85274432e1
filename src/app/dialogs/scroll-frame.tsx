import { type ReactNode, useLayoutEffect, useRef } from 'react';

interface ScrollFrameProps {
  className: string;
  /** Shows the end of the contents first. */
  startsAtEnd?: boolean;
  children: ReactNode;
}

/** What may be too long for its dialog. Title and buttons stay in sight. */
export function ScrollFrame({ className, startsAtEnd, children }: ScrollFrameProps) {
  const area = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other contents start anew
  useLayoutEffect(() => {
    if (startsAtEnd) area.current?.scrollTo(0, area.current.scrollHeight);
  }, [startsAtEnd, children]);
  return (
    <div className="vrl-overflow-glow-frame">
      <div ref={area} className={className} data-vrl-overflow-glow="" data-vrl-overflow-glow-host="parent">
        {children}
      </div>
    </div>
  );
}
