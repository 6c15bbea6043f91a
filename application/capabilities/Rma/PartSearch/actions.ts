import { Logger } from '../../../../base/log/Logger';
import { findRecords } from '../../../../components/SearchScreen';
import { DataAccess } from '../../../data/access';
import { partSearchActions } from './partSearchActions';
import { byPartId, COLUMNS_TO_DISPLAY_IN_SEARCH_LIST as COLUMNS, LISTED, type ShownPart, shownIn } from './parts';
import { SQL_QUERY } from './queries';

/** Searches the parts that the contracts of the new RMA's place cover. */
export const partSearch = partSearchActions<ShownPart>({
  logger: new Logger('PartSearch'),
  read: async (placeId, region) => {
    const parts = await DataAccess.sql.fetchLongList(SQL_QUERY, LISTED, [placeId]);
    return parts.map(shownIn(region)).sort(byPartId);
  },
  find: (parts, text) => findRecords(parts, COLUMNS, text),
});
