/** The members for which the answer is yes, in their order. All are asked at once. */
export async function AsyncArrayFilter<Member>(
  list: readonly Member[],
  predicate: (member: Member) => Promise<boolean>,
): Promise<readonly Member[]> {
  const answers = await Promise.all(list.map(predicate));
  return list.filter((_, index) => answers[index]);
}
