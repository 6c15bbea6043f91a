import { Logger } from '../../../../base/log/Logger';
import { DataAccess } from '../../../data/access';
import { partSearchActions } from '../PartSearch/partSearchActions';
import type { StoredPart } from '../PartSearch/parts';
import { SINGLE_PART_QUERY, SQL_QUERY } from './queries';
import { findRevisions, type Revision, revisionOf, type StoredRevision } from './revisions';

const { fetchDataFromLocalStorage: read } = DataAccess.sql;

/** A search among the lowest revisions that a place may order in place of the parts of its contracts. */
export const lowestRevisionSearch = partSearchActions<Revision>({
  logger: new Logger('LowestRevisionPartSearch'),
  read: async (placeId, region) =>
    (await read<StoredRevision>(SQL_QUERY, [placeId])).map((row) => revisionOf(row, region)),
  find: findRevisions,
  complete: async (part, placeId) => (await read<StoredPart>(SINGLE_PART_QUERY, [placeId, part['Part ID']]))[0],
});
