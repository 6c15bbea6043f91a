import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import type { Navigation } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { required } from '../../../../../components/Validators';
import { VantorFormInput } from '../../../../../components/VantorFormInput';
import { VantorFormMultiChoicePicker } from '../../../../../components/VantorFormMultiChoicePicker';
import { CustomerField, LocationsField, labelOf, ProvinceField } from '../core/fields';
import { hasCheckedItem } from '../core/filters';
import { REPAIR_ACTIONS_HELP, showHelp } from '../core/HelpText';
import { CHINA_MOBILE } from '../core/managementCockpitConstants';
import {
  SetCustomer,
  setProvince,
  setSelectedLocations,
  setSelectedProductGroup,
  setSelectedRepairAction,
  updateInputValue,
} from './actions';
import { returnVolumeSlice } from './slice';

const FILLED = [(value: unknown) => required(value, 'Commons.FieldCanNotBeEmpty')];

export function SearchPanel({ navigation }: { readonly navigation: Navigation }) {
  const dispatch = useAppDispatch();
  const { customer, province, locations, productGroups, productName, productNumber, repairAction } =
    useSlice(returnVolumeSlice).searchPanelInputs;
  // One of these two is enough.
  const isProductGiven = Boolean(productName.value.trim() || productNumber.value.trim());

  const chooseLocations = () =>
    navigation.navigate('CustomerLocationSearchView', {
      allLocations: locations.items,
      alreadySelectedLocations: locations.selected,
      setSelectedLocations: (selected) => dispatch(setSelectedLocations(selected)),
    });
  return (
    <>
      <CustomerField input={customer} onChange={(name) => dispatch(SetCustomer(name))} />
      {customer.value === CHINA_MOBILE && (
        <ProvinceField input={province} onChange={(name) => dispatch(setProvince(name))} />
      )}
      <LocationsField input={locations} onPress={chooseLocations} />
      <VantorFormMultiChoicePicker
        label={labelOf('ProductGroup')}
        isValid={hasCheckedItem(productGroups.items)}
        setSelectedItems={(items) => dispatch(setSelectedProductGroup({ items }))}
      >
        {productGroups.items}
      </VantorFormMultiChoicePicker>
      <VantorFormInput
        label={labelOf('ProductName')}
        value={productName.value}
        validate={FILLED}
        valid={isProductGiven}
        onChangeText={(text) => dispatch(updateInputValue('productName', text))}
      />
      <VantorFormInput
        label={labelOf('ProductNumber')}
        value={productNumber.value}
        validate={FILLED}
        valid={isProductGiven}
        onChangeText={(text) => dispatch(updateInputValue('productNumber', text))}
      />
      <VantorFormMultiChoicePicker
        label={t('ManagementCockpit.Commons.RepairAction')}
        helpModal={() => showHelp('RepairAction', { labels: ['RepairActionHelpText'], list: REPAIR_ACTIONS_HELP })}
        isValid={hasCheckedItem(repairAction.items)}
        setSelectedItems={(items) => dispatch(setSelectedRepairAction({ items }))}
      >
        {repairAction.items}
      </VantorFormMultiChoicePicker>
    </>
  );
}
