import Markdown, { type Components } from 'react-markdown';
import remarkGfm from 'remark-gfm';
import { ExternalLink } from './external-link';

const COMPONENTS: Components = {
  a: ({ href, children }) => <ExternalLink href={href}>{children}</ExternalLink>,
  // The page may load no pictures from elsewhere.
  img: ({ alt }) => alt,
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
