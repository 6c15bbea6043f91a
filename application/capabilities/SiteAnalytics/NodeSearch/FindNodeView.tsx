import { openNode } from '../core/ways';
import { nodeSearchView } from './nodeSearchView';
import { findNodeSlice } from './slice';

export default nodeSearchView(findNodeSlice, (navigation, { enodeB, customerId, customerName }) =>
  openNode(navigation, { item: { enodeB }, customerId, customerName }),
);
