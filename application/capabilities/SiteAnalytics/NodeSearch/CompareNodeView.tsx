import { openAuditsToCompare } from '../core/ways';
import { nodeSearchView } from './nodeSearchView';
import { compareNodeSlice } from './slice';

export default nodeSearchView(compareNodeSlice, (navigation, { enodeB: eNodeB, customerId: sourceId, customerName }) =>
  openAuditsToCompare(navigation, { sourceId, eNodeB, customerName }),
);
