import type { ReactNode } from 'react';

interface ScrollFrameProps {
  className: string;
  children: ReactNode;
}

/** What may be too long for its dialog. Title and buttons stay in sight. */
export function ScrollFrame({ className, children }: ScrollFrameProps) {
  return (
    <div className="vrl-overflow-glow-frame">
      <div className={className} data-vrl-overflow-glow="" data-vrl-overflow-glow-host="parent">
        {children}
      </div>
    </div>
  );
}
