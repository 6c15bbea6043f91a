import { useAppDispatch } from '../../../../base/hooks';
import type { ScreenProps } from '../../../../base/navigation';
import { LookupScreen } from '../core/lookup/LookupScreen';
import { placeLookup } from './actions';

export default function PlaceSearchView({ navigation }: ScreenProps) {
  return <LookupScreen navigation={navigation} lookup={placeLookup} dispatch={useAppDispatch()} />;
}
