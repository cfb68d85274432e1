/** Memoizes answers, "none" among them. When it is full, it starts anew. */
export class DecisionCache<Answer> {
  private readonly answers = new Map<string, Answer>();

  constructor(private readonly maxEntries: number) {}

  resolve(question: string, decide: () => Answer): Answer {
    const known = this.answers.get(question);
    if (known !== undefined) return known;
    const answer = decide();
    if (this.answers.size >= this.maxEntries) this.answers.clear();
    this.answers.set(question, answer);
    return answer;
  }

  clear(): void {
    this.answers.clear();
  }
}
