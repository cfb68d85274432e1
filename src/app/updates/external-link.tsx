import type { ReactNode } from 'react';

interface ExternalLinkProps {
  href: string | null | undefined;
  children: ReactNode;
}

/** For addresses that others wrote: one that is not of the web stays plain text. */
export function ExternalLink({ href, children }: ExternalLinkProps) {
  if (!href || !/^https?:\/\//i.test(href)) return children;
  return (
    <a href={href} target="_blank" rel="noopener noreferrer">
      {children}
    </a>
  );
}
