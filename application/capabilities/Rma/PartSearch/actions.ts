import { Logger } from '../../../../base/log/Logger';
import { findRecords } from '../../../../components/SearchScreen';
import { DataAccess } from '../../../data/access';
import { partSearchActions } from './partSearchActions';
import {
  COLUMNS_TO_DISPLAY_IN_SEARCH_LIST as COLUMNS,
  type ContractPart,
  type StoredPart,
  withDeliveryTime,
} from './parts';
import { SQL_QUERY } from './queries';

/** A search among the parts that the contracts of the new RMA's place cover. */
export const partSearch = partSearchActions<ContractPart>({
  logger: new Logger('PartSearch'),
  read: async (placeId, region) => {
    const parts = await DataAccess.sql.fetchDataFromLocalStorage<StoredPart>(SQL_QUERY, [placeId]);
    return parts.map((part) => withDeliveryTime(part, region));
  },
  find: (parts, text) => findRecords(parts, COLUMNS, text),
  complete: (part) => part as ContractPart,
});
