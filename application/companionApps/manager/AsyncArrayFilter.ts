/** Like `filter`, with a predicate that takes its time. It asks about all members at once. */
export async function AsyncArrayFilter<Member>(
  list: readonly Member[],
  predicate: (member: Member) => Promise<boolean>,
): Promise<readonly Member[]> {
  const answers = await Promise.all(list.map(predicate));
  return list.filter((_, index) => answers[index]);
}
