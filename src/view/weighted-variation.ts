const REPEATED_VARIATION_WEIGHT = 0.35;

export interface Variation {
  id: string;
  /** How often it is chosen, compared with the others. Absent is 1. */
  weight?: number;
}

/** What happens often is seldom the same twice in a row. */
export function selectWeightedVariation<Choice extends Variation>(
  variations: readonly Choice[],
  lastId: string | undefined,
): Choice | undefined {
  const getWeight = ({ id, weight = 1 }: Variation) =>
    id === lastId ? weight * REPEATED_VARIATION_WEIGHT : weight;
  let rest = Math.random() * variations.reduce((sum, variation) => sum + getWeight(variation), 0);
  return (
    variations.find((variation) => {
      rest -= getWeight(variation);
      return rest <= 0;
    }) ?? variations.at(-1)
  );
}
