import { useLayoutEffect } from 'react';
import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { VantorFooterButton } from '../../../../../components/VantorFooterButton';
import { VantorSectionListWithSearch } from '../../../../../components/VantorSectionListWithSearch';
import { VantorStyledFooter } from '../../../../../components/VantorStyledFooter';
import type { LocationEntry } from './locations';
import { customerLocationSlice } from './slice';

const types = customerLocationSlice.actions;
const keyOf = ({ name, parent = '' }: LocationEntry) => `${parent}/${name}`;
const NAME_ONLY = [''];

/** Lets the user choose among the countries and cities of a customer. */
export default function CustomerLocationSearchView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { tempResults, filteredResults, searchText, areAllItemsSelected } = useSlice(customerLocationSlice);
  useLayoutEffect(() => {
    const { allLocations = [], alreadySelectedLocations = [] } = paramsOf<'CustomerLocationSearchView'>(navigation);
    dispatch(types.setFetchedData({ allLocations, alreadySelectedLocations }));
  }, [dispatch, navigation]);

  const toggle = (entry: LocationEntry) => dispatch(types.ON_PRESS_CHECKBOX(entry));
  const submit = () => {
    const selected = tempResults.filter(({ checked }) => checked);
    paramsOf<'CustomerLocationSearchView'>(navigation).setSelectedLocations(selected);
    navigation.goBack();
  };
  const isEmpty = tempResults.length === 0;
  return (
    <>
      <VantorSectionListWithSearch
        data={filteredResults}
        keyExtractor={keyOf}
        propertiesArray={NAME_ONLY}
        showCheckboxes
        onPress={toggle}
        onPressCheckbox={toggle}
        onSelectAllForSectionButtonPress={(country) => dispatch(types.SELECT_ALL_FOR_COUNTRY(country))}
        InputWithButton
        searchTextValue={searchText}
        onChangeSearchText={(text) => dispatch(types.FILTERED_DATA(text))}
        searchPlaceholder={t('CustomerLocationSearchScreen.SearchPlaceholder')}
        buttonContent={{
          text: t(`CustomerLocationSearchScreen.${areAllItemsSelected ? 'DeselectAll' : 'SelectAll'}`),
          isDisabled: isEmpty,
          onPress: () => dispatch(types.SELECT_AND_DESELECT_ALL()),
        }}
        foundRecordsText={
          isEmpty
            ? undefined
            : t('Commons.FoundOf', { foundRecords: filteredResults.length, allRecords: tempResults.length })
        }
      />
      <VantorStyledFooter>
        {isEmpty ? (
          <VantorFooterButton primary text={t('CustomerLocationSearchScreen.Return')} action={navigation.goBack} />
        ) : (
          <VantorFooterButton primary text={t('CustomerLocationSearchScreen.Submit')} action={submit} />
        )}
      </VantorStyledFooter>
    </>
  );
}
