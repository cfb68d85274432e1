/** The texts and formatters of a table, by their paths. */
export function listLeaves(group: object, path: string[] = []): [path: string, leaf: unknown][] {
  return Object.entries(group).flatMap(([key, node]) =>
    typeof node === 'object' ? listLeaves(node, [...path, key]) : [[[...path, key].join('.'), node]],
  );
}
