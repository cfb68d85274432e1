/** The status line names the hero with his rank or his shape: "Ann Lee the Stripling". */
export function withoutRank(title: string): string {
  const rankStart = title.lastIndexOf(' the ');
  return (rankStart > 0 ? title.slice(0, rankStart) : title).trim();
}
