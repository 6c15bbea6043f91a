import { type FeedbackCategory, FeedbackService, type FeedbackSubCategory } from '../feedbackService';
import type { SubCategoryOption } from './options';

const optionOf = ({ name, id, displayName }: FeedbackSubCategory): SubCategoryOption => ({
  constName: name,
  id,
  name: displayName,
});

/**
 * What reports of a category can be about. Asks the service, and otherwise reads the copy on the phone. It never asks
 * the user to sign in, since the report may be about just that. Rejects when there is no copy either.
 */
export async function readOptions(
  category: FeedbackCategory['name'],
  force?: boolean,
): Promise<readonly SubCategoryOption[]> {
  const { fetchSubCategories } = FeedbackService;
  const newest = await fetchSubCategories(category, force, 'app');
  const found = newest.payload?.subCategories.length ? newest : await fetchSubCategories(category, false, 'app');
  if (!found.payload) throw new Error(found.error?.message);
  return found.payload.subCategories.map(optionOf);
}
