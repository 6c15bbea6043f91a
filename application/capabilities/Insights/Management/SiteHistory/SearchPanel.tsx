import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import type { Navigation } from '../../../../../base/navigation';
import {
  CustomerField,
  LocationsField,
  ProvinceField,
  ReturnsFields,
  SitesField,
  TimeFrameField,
} from '../core/fields';
import { CHINA_MOBILE } from '../core/managementCockpitConstants';
import { HW_REPL_HIST_RETURNS_ALL } from '../core/returnsExpression';
import {
  setCustomer,
  setProvince,
  setReturnsOption,
  setReturnsValue,
  setSelectedLocations,
  setSiteIds,
  setTimeFrameOption,
} from './actions';
import { siteHistorySlice } from './slice';

export function SearchPanel({ navigation }: { readonly navigation: Navigation }) {
  const dispatch = useAppDispatch();
  const { customer, province, siteIds, locations, returnsOption, returnsValue, timeFrameOption } =
    useSlice(siteHistorySlice).searchPanelInputs;

  const chooseSites = () =>
    navigation.navigate('SiteIdSearch', {
      customer: customer.value,
      siteIdsArray: siteIds.value,
      onSelectItemInSiteIdSearchAction: setSiteIds,
    });
  const chooseLocations = () =>
    navigation.navigate('CustomerLocationSearchView', {
      allLocations: locations.items,
      alreadySelectedLocations: locations.selected,
      setSelectedLocations: (selected) => dispatch(setSelectedLocations(selected)),
    });
  return (
    <>
      <CustomerField input={customer} onChange={(name) => dispatch(setCustomer(name))} />
      {customer.value === CHINA_MOBILE && (
        <ProvinceField input={province} onChange={(name) => dispatch(setProvince(name))} />
      )}
      <SitesField
        siteIds={siteIds.value}
        isMissing={returnsOption.value === HW_REPL_HIST_RETURNS_ALL && siteIds.value.length === 0}
        onPress={chooseSites}
      />
      <LocationsField input={locations} onPress={chooseLocations} />
      <ReturnsFields
        option={returnsOption.value}
        value={returnsValue.value}
        least={1}
        onChangeOption={(option) => dispatch(setReturnsOption(option))}
        onChangeValue={(value) => dispatch(setReturnsValue(value))}
      />
      <TimeFrameField value={timeFrameOption.value} onChange={(option) => dispatch(setTimeFrameOption(option))} />
    </>
  );
}
