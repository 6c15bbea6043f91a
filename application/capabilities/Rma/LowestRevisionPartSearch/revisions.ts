import { removeDuplicatesBy } from '../../../../base/utils/stringUtils';
import { findRecords } from '../../../../components/SearchScreen';
import { calculateContractualDeliveryTime } from '../core/rmaLineHelpers';
import { COLUMNS_TO_DISPLAY_IN_SEARCH_LIST, type ShownPart } from '../PartSearch/parts';

/** A row of the database: a part, and the lowest revision that may be ordered instead. */
export interface StoredRevision {
  readonly 'Part ID': string;
  readonly 'Cust calendar': string | null;
  readonly 'Expected Delivery Date/Time': number | null;
  readonly Description: string | null;
  readonly 'Oversized part': string;
  readonly 'Lowest Revision Part ID': string;
  readonly 'Lowest Revision Cust Calendar': string | null;
  readonly 'Lowest Revision Expected Delivery Date/Time': number | null;
  readonly 'Lowest Revision Description': string | null;
  readonly 'Lowest Revision Oversized Part': string;
}

export interface Revision extends ShownPart {
  readonly lowest: ShownPart;
}

function shown(part: Omit<ShownPart, 'itemUniqueKey'>): ShownPart {
  return { ...part, itemUniqueKey: JSON.stringify(part) };
}

export const revisionOf = (row: StoredRevision, region: string | undefined): Revision => ({
  ...shown({
    'Part ID': row['Part ID'],
    Description: row.Description,
    'Oversized part': row['Oversized part'],
    'Contractual delivery time': calculateContractualDeliveryTime(
      row['Cust calendar'],
      row['Expected Delivery Date/Time'],
      region,
    ),
  }),
  lowest: shown({
    'Part ID': row['Lowest Revision Part ID'],
    Description: row['Lowest Revision Description'],
    'Oversized part': row['Lowest Revision Oversized Part'],
    'Contractual delivery time': calculateContractualDeliveryTime(
      row['Lowest Revision Cust Calendar'],
      row['Lowest Revision Expected Delivery Date/Time'],
      region,
    ),
  }),
});

const { 'Contractual delivery time': _, ...SEARCHED } = COLUMNS_TO_DISPLAY_IN_SEARCH_LIST;

/** Finds the lowest revisions of the parts that match. If the user types the whole id of a part, it finds that part. */
export function findRevisions(revisions: readonly Revision[], text: string): readonly ShownPart[] {
  const found = findRecords(revisions, SEARCHED, text);
  const [only] = found;
  if (found.length === 1 && only?.['Part ID'].toLowerCase() === text.trim().toLowerCase()) return found;
  return removeDuplicatesBy(
    ({ itemUniqueKey }) => itemUniqueKey,
    found.map(({ lowest }) => lowest),
  );
}
