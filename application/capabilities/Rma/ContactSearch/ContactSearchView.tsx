import type { ScreenProps } from '../../../../base/navigation';
import { useOpening } from '../../../frame/slices/useOpening';
import { LookupScreen } from '../core/lookup/LookupScreen';
import { contactLookup } from './actions';
import { contactSearchSlice } from './slice';

export default function ContactSearchView({ navigation }: ScreenProps) {
  const dispatch = useOpening(contactSearchSlice, contactSearchSlice.actions.resetState);
  return <LookupScreen navigation={navigation} lookup={contactLookup} dispatch={dispatch} />;
}
