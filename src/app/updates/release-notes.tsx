import Markdown, { type Components } from 'react-markdown';
import remarkGfm from 'remark-gfm';
import { ExternalLink } from './external-link';

const COMPONENTS: Components = {
  a: ({ href, children }) => <ExternalLink href={href}>{children}</ExternalLink>,
  // The page may load no pictures from elsewhere.
  img: ({ alt }) => alt,
  pre: ({ children }) => <pre data-vrl-overflow-glow="">{children}</pre>,
  table: ({ children }) => <table data-vrl-overflow-glow="">{children}</table>,
};

// Drawing what is nested takes a time that grows with the square of the depth, and at last fails.
const DEEP_LISTS_AND_QUOTES = /^([ \t\d>*+.)-]{40})[ \t\d>*+.)-]+/gm;
const LONG_LINES = /^(.{2000}).+/gm;

export function ReleaseNotes({ markdown }: { markdown: string }) {
  return (
    <div className="vrl-startup-update-release-notes">
      <Markdown remarkPlugins={[remarkGfm]} components={COMPONENTS} skipHtml>
        {markdown.replace(DEEP_LISTS_AND_QUOTES, '$1').replace(LONG_LINES, '$1…')}
      </Markdown>
    </div>
  );
}
