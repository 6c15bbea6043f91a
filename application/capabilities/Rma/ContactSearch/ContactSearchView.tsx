import { useAppDispatch, useSlice } from '../../../../base/hooks';
import type { ScreenProps } from '../../../../base/navigation';
import { LookupScreen } from '../core/lookup/LookupScreen';
import { contactLookup } from './actions';
import { contactSearchSlice } from './slice';

const { markItem, toggleMultiselect } = contactSearchSlice.actions;

/** A long press brings boxes to mark contacts with. A press still chooses the one that the form gets. */
export default function ContactSearchView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { showCheckboxes } = useSlice(contactSearchSlice);
  return (
    <LookupScreen
      navigation={navigation}
      lookup={contactLookup}
      showCheckboxes={showCheckboxes}
      onPressCheckbox={(item) => dispatch(markItem({ item }))}
      onLongPress={() => dispatch(toggleMultiselect({ showMultiselect: !showCheckboxes }))}
    />
  );
}
