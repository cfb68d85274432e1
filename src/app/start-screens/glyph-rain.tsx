import { memo } from 'react';
import { generateGlyphRainColumns } from './glyph-rain-columns';
import './glyph-rain.css';

const GLYPH_RAIN_COLUMNS = generateGlyphRainColumns();

/** Characters of the game's map that fall slowly behind the start screens; the style sheet moves them. */
export const GlyphRain = memo(function GlyphRain() {
  return (
    <div className="vrl-startup-background-rain" aria-hidden>
      <div className="vrl-startup-background-rain-field">
        {GLYPH_RAIN_COLUMNS.map((column) => (
          <div
            key={column.leftPercent}
            className="vrl-startup-background-rain-glyph"
            style={{
              left: `${column.leftPercent}%`,
              opacity: column.opacity,
              fontSize: column.fontSizePx,
              filter: column.blurPx > 0 ? `blur(${column.blurPx}px)` : undefined,
              animationDelay: `${column.delayMs}ms`,
              animationDuration: `${column.durationMs}ms`,
            }}
          >
            {column.glyphFrames.map(({ char, delayMs, durationMs }) => (
              <span
                key={delayMs}
                className="vrl-startup-background-rain-glyph-frame"
                style={{ animationDelay: `${delayMs}ms`, animationDuration: `${durationMs}ms` }}
              >
                {char}
              </span>
            ))}
          </div>
        ))}
      </div>
    </div>
  );
});
