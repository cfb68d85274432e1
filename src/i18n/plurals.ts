type Forms = Partial<Record<Intl.LDMLPluralRule, string>> & { other: string };

/** For the texts of one language: a count with the form of the words that goes with it. */
export function createPluralizer(language: string): (count: number, forms: Forms) => string {
  const rules = new Intl.PluralRules(language);
  return (count, forms) => `${count} ${forms[rules.select(count)] ?? forms.other}`;
}
