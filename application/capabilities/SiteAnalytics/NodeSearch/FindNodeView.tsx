import { nodeSearchView } from './nodeSearchView';
import { findNodeSlice } from './slice';

export default nodeSearchView(findNodeSlice, (navigation, { enodeB, customerId, customerName }) =>
  navigation.navigate('ENodeBDetails', { item: { enodeB }, customerId, customerName }),
);
