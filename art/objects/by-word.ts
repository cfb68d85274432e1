/** Reads lines of "looks: word word ..."; whoever asks for looks that no line describes gets an error. */
export function describedByWord(text: string): (looks: string) => string[] {
  const rows = new Map(
    text
      .trim()
      .split('\n')
      .map((line) => {
        const [looks, description] = line.split(': ');
        return [looks, description.split(' ')] as const;
      }),
  );
  return (looks) => {
    const words = rows.get(looks);
    if (!words) throw new Error(`Nobody has drawn anything "${looks}" yet.`);
    return words;
  };
}
