/*
 * Building blocks for the character sheet: a titled section, and three ways to fill it with plain
 * lines, rows of label and value, or chips. Rows and chips fall back to plain lines when a text
 * can't be split or there is nothing to show. They keep no state and draw only from their props.
 */
import type { ReactNode } from 'react';
import { parseCharacterFieldLine } from './character-sheet';

export function Panel({
  title,
  className = '',
  children,
}: {
  title: string;
  className?: string;
  children: ReactNode;
}) {
  return (
    <section className={`vrl-character-panel ${className}`}>
      <h3 className="vrl-character-panel-title">{title}</h3>
      {children}
    </section>
  );
}

/**
 * The text itself serves as React's key, so the lines of one list have to differ from each other.
 */
export function Lines({ lines }: { lines: readonly string[] }) {
  return lines.map((line) => (
    <div key={line} className="vrl-character-line">
      {line}
    </div>
  ));
}

export function Fields({
  lines,
  highlightsCurrent = false,
}: {
  lines: readonly string[];
  highlightsCurrent?: boolean;
}) {
  return (
    <div className="vrl-character-field-list">
      {lines.map((line) => {
        const field = parseCharacterFieldLine(line);
        if (!field) return <Lines key={line} lines={[line]} />;
        // A current field is marked only if the caller asks for it.
        const isMarked = highlightsCurrent && field.isCurrent;
        return (
          <div key={line} className={`vrl-character-field-row ${isMarked ? 'is-current' : ''}`}>
            <span className="vrl-character-field-label">{field.label}</span>
            <span className="vrl-character-field-value">{field.value}</span>
          </div>
        );
      })}
    </div>
  );
}

export function Chips({
  chips,
  fallback,
}: {
  chips: readonly { label: string; severity?: string | null }[];
  fallback: string;
}) {
  // An empty list shows the fallback text, so the panel isn't left blank.
  if (chips.length === 0) return <Lines lines={[fallback]} />;
  return (
    <div className="vrl-character-chip-list">
      {chips.map(({ label, severity }) => (
        <span key={label} className={`vrl-character-chip ${severity ? `is-${severity}` : ''}`}>
          {label}
        </span>
      ))}
    </div>
  );
}
