import './color-swatch.css';

/** Shows a colour beside its name. */
export function ColorSwatch({ colorHex }: { colorHex: string }) {
  return <span className="vrl-color-swatch" style={{ background: colorHex }} />;
}
