import type { LucideIcon, LucideProps } from 'lucide-react';

interface DecorativeIconProps extends LucideProps {
  icon: LucideIcon;
}

/** An icon beside a text that says the same. */
export function DecorativeIcon({
  icon: Icon,
  size = 16,
  strokeWidth = 2.25,
  ...attributes
}: DecorativeIconProps) {
  return (
    <Icon
      {...attributes}
      size={size}
      strokeWidth={strokeWidth}
      absoluteStrokeWidth
      aria-hidden
      focusable={false}
    />
  );
}
