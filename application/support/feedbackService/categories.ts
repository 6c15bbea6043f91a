import { globalStorage } from '../../data/access/globalStorage';
import { failedResponse } from '../../frame/requests/callService';
import type { Asker } from '../../frame/requests/Request';
import { ServiceResponse } from '../../frame/requests/ServiceResponse';
import { askFeedbackApi, JSON_HEADERS, log, refusalOf } from './api';

export interface FeedbackSubCategory {
  /** The same in every language. */
  readonly name: string;
  readonly id: string;
  /** What the user reads. */
  readonly displayName: string;
}

export interface FeedbackCategory {
  readonly name: string;
  readonly subCategories?: readonly FeedbackSubCategory[];
}

type Categories = readonly FeedbackCategory[] | undefined;

const CATEGORIES_CACHE_STORAGE_KEY = 'CATEGORIES_CACHE_STORAGE_KEY';

let isReadInThisRun = false;

async function readFromApi(askedBy?: Asker): Promise<Categories> {
  log.debug('Retrieving categories from the API');
  const answer = await askFeedbackApi('/v3.0/Categories', { headers: JSON_HEADERS }, askedBy);
  if (!answer.ok) {
    throw new Error(await refusalOf(answer, `Unable to retrieve categories from the API: ${answer.status}`));
  }
  const { categories }: { readonly categories?: Categories } = await answer.json();
  if (categories) {
    // If the phone is full there is no copy, but the user still gets the answer.
    await globalStorage.setGlobalItem(CATEGORIES_CACHE_STORAGE_KEY, categories).catch((error) => log.warn(error));
  }
  isReadInThisRun = true;
  return categories;
}

async function getCategories(force = !isReadInThisRun, askedBy?: Asker): Promise<Categories> {
  if (force) return readFromApi(askedBy);
  log.debug('Retrieving categories from local storage');
  const stored = await globalStorage.getGlobalItem<Categories>(CATEGORIES_CACHE_STORAGE_KEY);
  if (Array.isArray(stored)) return stored;
  log.warn('Unable to retrieve categories from local storage');
  return readFromApi(askedBy);
}

/**
 * What a report can be about. With `force` it asks the server, with `force` false it reads the copy on the phone first.
 * Without either it asks the server once in each run of the app.
 */
export async function fetchCategories(
  force?: boolean,
  askedBy?: Asker,
): Promise<ServiceResponse<{ readonly capabilities: Categories }>> {
  try {
    return new ServiceResponse(true, { capabilities: await getCategories(force, askedBy) });
  } catch (error) {
    return failedResponse(log, error);
  }
}

export async function fetchSubCategories(
  categoryName: string,
  force?: boolean,
  askedBy?: Asker,
): Promise<ServiceResponse<{ readonly subCategories: readonly FeedbackSubCategory[] }>> {
  try {
    const categories = await getCategories(force, askedBy);
    const subCategories = categories?.find(({ name }) => name === categoryName)?.subCategories;
    if (!subCategories) throw new Error('Sub categories cannot be retrieved');
    return new ServiceResponse(true, { subCategories });
  } catch (error) {
    return failedResponse(log, error);
  }
}
