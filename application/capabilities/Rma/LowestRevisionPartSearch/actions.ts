import { Logger } from '../../../../base/log/Logger';
import { DataAccess } from '../../../data/access';
import { partSearchActions } from '../PartSearch/partSearchActions';
import { SQL_QUERY } from './queries';
import { findRevisions, type Revision, revisionOf, type StoredRevision } from './revisions';

/** Searches the parts of a place's contracts, and offers the lowest revisions that the place may order instead. */
export const lowestRevisionSearch = partSearchActions<Revision>({
  logger: new Logger('LowestRevisionPartSearch'),
  read: async (placeId, region) => {
    const revisions = await DataAccess.sql.fetchDataFromLocalStorage<StoredRevision>(SQL_QUERY, [placeId]);
    return revisions.map((revision) => revisionOf(revision, region));
  },
  find: findRevisions,
});
