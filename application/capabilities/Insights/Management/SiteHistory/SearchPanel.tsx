import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import type { Navigation } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { runValidators } from '../../../../../components/Validators';
import { VantorFormInput } from '../../../../../components/VantorFormInput';
import { VantorFormPicker } from '../../../../../components/VantorFormPicker';
import type { CustomerLocationSearchParams } from '../CustomerLocationSearch/CustomerLocationSearchView';
import { CustomerField, LocationsField, ProvinceField, TimeFrameField } from '../core/fields';
import { showHelp } from '../core/HelpText';
import { CHINA_MOBILE } from '../core/managementCockpitConstants';
import { HW_REPL_HIST_RETURNS_ALL, RETURNS_OPTIONS } from '../core/returnsExpression';
import type { SiteIdSearchParams } from '../SiteIdSearch/SiteIdSearchView';
import {
  setCustomer,
  setProvince,
  setReturnsOption,
  setReturnsValue,
  setSelectedLocations,
  setSiteIds,
  setTimeFrameOption,
} from './actions';
import { RETURNS_VALUE } from './returnsValue';
import { siteHistorySlice } from './slice';

const text = (key: string) => t(`ManagementCockpit.Commons.${key}`);

/** Which sites' history is asked for. */
export function SearchPanel({ navigation }: { readonly navigation: Navigation }) {
  const dispatch = useAppDispatch();
  const { customer, province, siteIds, locations, returnsOption, returnsValue, timeFrameOption } =
    useSlice(siteHistorySlice).searchPanelInputs;
  const isAnyNumber = returnsOption.value === HW_REPL_HIST_RETURNS_ALL;

  const chooseSites = () =>
    navigation.navigate('SiteIdSearch', {
      customer: customer.value,
      siteIdsArray: siteIds.value,
      onSelectItemInSiteIdSearchAction: setSiteIds,
    } satisfies SiteIdSearchParams);
  const chooseLocations = () =>
    navigation.navigate('CustomerLocationSearchView', {
      allLocations: locations.items,
      alreadySelectedLocations: locations.selected,
      setSelectedLocations: (...choice) => dispatch(setSelectedLocations(...choice)),
    } satisfies CustomerLocationSearchParams);
  return (
    <>
      <CustomerField input={customer} onChange={(name) => dispatch(setCustomer(name))} />
      {customer.value === CHINA_MOBILE && (
        <ProvinceField input={province} onChange={(name) => dispatch(setProvince(name))} />
      )}
      <VantorFormInput
        label={text('SiteID')}
        helpModal={() => showHelp('SiteID', { labels: ['SiteIDHelpText'] })}
        value={siteIds.value.join('\n')}
        multiline={siteIds.value.length > 1}
        noOfLines={Math.min(siteIds.value.length, 6)}
        editable={false}
        valid={!isAnyNumber || siteIds.value.length > 0}
        invalidText={t('Commons.FieldCanNotBeEmpty')}
        onSearchPress={chooseSites}
      />
      <LocationsField input={locations} onPress={chooseLocations} />
      <VantorFormPicker
        label={text('Returns')}
        helpModal={() => showHelp('Returns', { labels: ['ReturnsHelpText'] })}
        contentDescription="returnsSelector"
        selectedValue={returnsOption.value}
        onValueChange={(option: string) => dispatch(setReturnsOption(option))}
      >
        {RETURNS_OPTIONS.map((option) => ({ key: option, value: option, label: text(`ReturnsValues.${option}`) }))}
      </VantorFormPicker>
      <VantorFormInput
        label=""
        contentDescription={text('ReturnsPerSite')}
        numericOnly
        value={returnsValue.value}
        disable={isAnyNumber}
        editable={!isAnyNumber}
        valid={isAnyNumber || runValidators(returnsValue.value, RETURNS_VALUE).length === 0}
        validate={RETURNS_VALUE}
        onChangeText={(value) => dispatch(setReturnsValue(value))}
      />
      <TimeFrameField value={timeFrameOption.value} onChange={(option) => dispatch(setTimeFrameOption(option))} />
    </>
  );
}
