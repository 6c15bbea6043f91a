import { View } from 'react-native';
import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import type { Navigation } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { CommonColors, useTheme } from '../../../../../components/theme';
import { VantorFormInput } from '../../../../../components/VantorFormInput';
import { VantorFormPicker } from '../../../../../components/VantorFormPicker';
import { Legend } from '../core/Chart/Legend';
import { CustomerField, labelOf, ReturnsFields, SitesField, TimeFrameField } from '../core/fields';
import {
  STATUS_NO_INFO,
  STATUS_NOT_FAULT_FOUND,
  STATUS_REPAIRED,
  STATUS_SCRAP,
} from '../core/managementCockpitConstants';
import {
  setCustomer,
  setLevel2TypeOption,
  setNffStatusOption,
  setReturnsOption,
  setSiteIds,
  setTimeFrameOption,
  updateInputValue,
} from './actions';
import { networkHistorySlice } from './slice';

const typeLabel = (key: string) => t(`ManagementCockpit.Commons.Level2TypeValues.${key}`);
const statusLabel = (key: string) => t(`ManagementCockpit.Commons.NffStatusValues.${key}`);

const TIME_FRAMES = ['LastYear', 'Last2Years', 'Last6Months', 'Last3Months', 'LastMonth'];

const LEGEND = [
  ['No Fault Found', CommonColors.reportsNoFaultFoundBackground],
  ['Fault', CommonColors.reportsFaultBackground],
  ['Repaired', CommonColors.reportsRepairedBackground],
  ['No Action', CommonColors.reportsNoActionBackground],
] as const;

export function SearchPanel({ navigation }: { readonly navigation: Navigation }) {
  const dispatch = useAppDispatch();
  const theme = useTheme();
  const inputs = useSlice(networkHistorySlice).searchPanelInputs;
  const { customer, siteIds, level2TypeOption, nffStatusOption, returnsOption, returnsValue } = inputs;

  const chooseSites = () =>
    navigation.navigate('SiteIdSearch', {
      customer: customer.value,
      siteIdsArray: siteIds.value,
      onSelectItemInSiteIdSearchAction: setSiteIds,
      orientationLocked: true,
    });
  return (
    <>
      <CustomerField input={customer} onChange={(name) => dispatch(setCustomer(name))} />
      <SitesField siteIds={siteIds.value} onPress={chooseSites} />
      <VantorFormPicker
        label={labelOf('Level2Type')}
        contentDescription="level2TypeSelector"
        selectedValue={level2TypeOption.value}
        onValueChange={(type: string) => dispatch(setLevel2TypeOption(type))}
      >
        {['All', 'SorvikRadioSystem', 'Pellard6000'].map((key) => ({
          key,
          value: key === 'All' ? '' : typeLabel(key),
          label: typeLabel(key),
        }))}
      </VantorFormPicker>
      <VantorFormPicker
        label={labelOf('NffStatus')}
        contentDescription="nffStatusOptionSelector"
        selectedValue={nffStatusOption.value}
        onValueChange={(status: string) => dispatch(setNffStatusOption(status))}
      >
        {['All', STATUS_NOT_FAULT_FOUND, STATUS_SCRAP, STATUS_NO_INFO, STATUS_REPAIRED].map((key) => ({
          key,
          value: key === 'All' ? '' : key,
          label: statusLabel(key),
        }))}
      </VantorFormPicker>
      <ReturnsFields
        option={returnsOption.value}
        value={returnsValue.value}
        onChangeOption={(option) => dispatch(setReturnsOption(option))}
        onChangeValue={(value) => dispatch(updateInputValue('returnsValue', value))}
      />
      <VantorFormInput
        label={labelOf('ProductName')}
        value={inputs.productName.value}
        onChangeText={(name) => dispatch(updateInputValue('productName', name))}
      />
      <TimeFrameField
        options={TIME_FRAMES}
        value={inputs.timeFrameOption.value}
        onChange={(option) => dispatch(setTimeFrameOption(option))}
      />
      <View style={{ padding: 8 }}>
        <Legend
          theme={theme}
          title={t('ManagementCockpit.Commons.Legend')}
          items={LEGEND.map(([status, color]) => ({ mark: 'bar', color, label: statusLabel(status) }))}
        />
      </View>
    </>
  );
}
