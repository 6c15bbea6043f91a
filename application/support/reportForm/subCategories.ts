import { type FeedbackCategory, FeedbackService, type FeedbackSubCategory } from '../feedbackService';
import type { SubCategoryOption } from './options';

const optionOf = ({ name, id, displayName }: FeedbackSubCategory): SubCategoryOption => ({
  constName: name,
  id,
  name: displayName,
});

/**
 * What reports of a category can be about: from the service, else from the copy on the phone. Nobody is asked to sign in
 * for it, since a report may be about that. Rejects when there is neither.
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
