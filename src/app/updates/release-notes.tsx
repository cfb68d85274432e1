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

export function ReleaseNotes({ markdown }: { markdown: string }) {
  return (
    <div className="vrl-startup-update-release-notes">
      <Markdown remarkPlugins={[remarkGfm]} components={COMPONENTS} skipHtml>
        {markdown}
      </Markdown>
    </div>
  );
}
