/** Tells whether any of the queries matches, at once and after each change, until the returned function is called. */
export function watchMediaQueries(
  queries: readonly string[],
  onChange: (matchesAny: boolean) => void,
): () => void {
  if (typeof window.matchMedia !== 'function') return () => {};
  const lists = queries.map((query) => window.matchMedia(query));
  const report = () => onChange(lists.some((list) => list.matches));
  report();
  for (const list of lists) {
    // Older Safari knows only the listener pair of its own.
    if (list.addEventListener) list.addEventListener('change', report);
    else list.addListener(report);
  }
  return () => {
    for (const list of lists) {
      if (list.removeEventListener) list.removeEventListener('change', report);
      else list.removeListener(report);
    }
  };
}
