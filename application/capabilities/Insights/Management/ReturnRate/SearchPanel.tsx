import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import { VantorFormInput } from '../../../../../components/VantorFormInput';
import { VantorFormMultiChoicePicker } from '../../../../../components/VantorFormMultiChoicePicker';
import { CustomerField, labelOf, TimeFrameField } from '../core/fields';
import {
  SetCustomer,
  setSelectedLocations,
  setSelectedProductGroup,
  setTimeFrameOption,
  updateInputValue,
} from './actions';
import { returnRateSlice } from './slice';

export function SearchPanel() {
  const dispatch = useAppDispatch();
  const { customer, locations, productGroups, productName, productNumber, timeFrameOption } =
    useSlice(returnRateSlice).searchPanelInputs;
  return (
    <>
      <CustomerField input={customer} onChange={(name) => dispatch(SetCustomer(name))} />
      <VantorFormMultiChoicePicker
        label={labelOf('CustomerLocation')}
        isValid
        setSelectedItems={(items) => dispatch(setSelectedLocations({ items }))}
      >
        {locations.items}
      </VantorFormMultiChoicePicker>
      <VantorFormMultiChoicePicker
        label={labelOf('ProductGroup')}
        isValid
        setSelectedItems={(items) => dispatch(setSelectedProductGroup({ items }))}
      >
        {productGroups.items}
      </VantorFormMultiChoicePicker>
      <VantorFormInput
        label={labelOf('ProductName')}
        value={productName.value}
        onChangeText={(text) => dispatch(updateInputValue('productName', text))}
      />
      <VantorFormInput
        label={labelOf('ProductNumber')}
        value={productNumber.value}
        onChangeText={(text) => dispatch(updateInputValue('productNumber', text))}
      />
      <TimeFrameField value={timeFrameOption.value} onChange={(option) => dispatch(setTimeFrameOption(option))} />
    </>
  );
}
