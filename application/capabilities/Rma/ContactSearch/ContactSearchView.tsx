import { useAppDispatch, useSlice } from '../../../../base/hooks';
import type { ScreenProps } from '../../../../base/navigation';
import { LookupScreen } from '../core/lookup/LookupScreen';
import { contactLookup } from './actions';
import { contactSearchSlice } from './slice';

const { markItem, toggleMultiselect } = contactSearchSlice.actions;

/** A long press shows boxes to mark contacts. A short one still chooses the contact for the form. */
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
