import type { ScreenProps } from '../../../../base/navigation';
import { LookupScreen } from '../core/lookup/LookupScreen';
import { placeLookup } from './actions';

const PlaceSearchView = ({ navigation }: ScreenProps) => <LookupScreen navigation={navigation} lookup={placeLookup} />;

export default PlaceSearchView;
