import type { ScreenProps } from '../../../../base/navigation';
import { useOpening } from '../../../frame/slices/useOpening';
import { LookupScreen } from '../core/lookup/LookupScreen';
import { shipToLookup } from './actions';
import { shipToSearchSlice } from './slice';

export default function ShipToSearchView({ navigation }: ScreenProps) {
  const dispatch = useOpening(shipToSearchSlice, shipToSearchSlice.actions.RESET_STATE);
  return <LookupScreen navigation={navigation} lookup={shipToLookup} dispatch={dispatch} />;
}
