import type { ScreenProps } from '../../../../base/navigation';
import { LookupScreen } from '../core/lookup/LookupScreen';
import { shipToLookup } from './actions';

const ShipToSearchView = ({ navigation }: ScreenProps) => (
  <LookupScreen navigation={navigation} lookup={shipToLookup} />
);

export default ShipToSearchView;
