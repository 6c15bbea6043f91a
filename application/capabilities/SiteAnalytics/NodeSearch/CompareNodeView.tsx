import { nodeSearchView } from './nodeSearchView';
import { compareNodeSlice } from './slice';

export default nodeSearchView(compareNodeSlice, (navigation, { enodeB: eNodeB, customerId: sourceId, customerName }) =>
  navigation.navigate('JobsComparationList', { sourceId, eNodeB, customerName }),
);
