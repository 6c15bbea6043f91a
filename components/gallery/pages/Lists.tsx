import { useState } from 'react';
import { View } from 'react-native';
import { vantorToast } from '../../../base/utils/vantorToast';
import { VantorCollapsingList } from '../../VantorCollapsingList';
import { VantorList } from '../../VantorList';
import { VantorListWithSearch } from '../../VantorListWithSearch';
import { VantorSectionListWithSearch } from '../../VantorSectionListWithSearch';
import { VantorStyledContainer } from '../../VantorStyledContainer';

interface Unit {
  readonly Id: string;
  readonly name: string;
  readonly Serial: string;
  readonly Site: { readonly Name: string };
  readonly Status: string;
  readonly checked: boolean;
  readonly parent?: string;
}

const STATES = ['Ordered', 'Sync Error', 'Returned'];
const UNITS: readonly Unit[] = Array.from({ length: 500 }, (_, index) => ({
  Id: String(index),
  name: index % 5 ? `Unit ${index}` : `Site ${index / 5}`,
  Serial: `TU8XK${4102933 + index}`,
  Site: { Name: index % 4 ? `Site ${index}` : 'Northern valley radio site behind the old water tower' },
  Status: STATES[index % 3] ?? '',
  checked: index % 4 === 1,
  parent: index % 5 ? String(index - (index % 5)) : undefined,
}));

const keyOf = ({ Id }: Unit) => Id;
const nothing = () => {};
const PATHS = ['Serial', 'Site.Name', 'Status'];
const NAMES = { Serial: 'Serial number', 'Site.Name': 'Site' };
const MARKS = { Status: { trigger: (value: unknown) => value === 'Sync Error' } };

export function List() {
  const [units, setUnits] = useState(UNITS);
  const [query, setQuery] = useState('');
  const [isRefreshing, setRefreshing] = useState(false);
  const found = units.filter(({ Serial }) => Serial.includes(query));
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 1500);
  };
  return (
    <VantorListWithSearch
      data={found}
      keyExtractor={keyOf}
      searchPlaceholder="Search by serial number"
      searchTextValue={query}
      onChangeSearchText={setQuery}
      foundRecordsText={query && `${found.length} out of ${units.length} items found`}
      propertiesArray={PATHS}
      propertiesNames={NAMES}
      columnizeThreshold={3}
      formattedValues={MARKS}
      showCheckboxes
      onPressCheckbox={({ Id }) =>
        setUnits(units.map((unit) => (unit.Id === Id ? { ...unit, checked: !unit.checked } : unit)))
      }
      onPress={({ Serial }) => vantorToast.showShortToast(`Pressed ${Serial}`)}
      editAction={({ Serial }) => vantorToast.showShortToast(`Edit ${Serial}`)}
      deleteAction={({ Id }) => setUnits(units.filter((unit) => unit.Id !== Id))}
      refreshing={isRefreshing}
      onRefresh={refresh}
    />
  );
}

export const Sections = () => (
  <VantorSectionListWithSearch
    data={UNITS}
    keyExtractor={keyOf}
    InputWithButton
    buttonContent={{ text: 'Select all', onPress: nothing }}
    searchPlaceholder="Search"
    propertiesArray={['']}
    columnizeThreshold={1}
    showCheckboxes
    onPress={nothing}
    onSelectAllForSectionButtonPress={nothing}
  />
);

export const OtherLists = () => (
  <VantorStyledContainer>
    <VantorCollapsingList
      title="Faults"
      items={['No power', 'Fan is loud', 'A fault that takes many more words to describe than fit on one line']}
      addAction={nothing}
    />
    <VantorCollapsingList items={['Only one']} />
    <VantorList
      data={UNITS.slice(0, 3)}
      keyExtractor={keyOf}
      propertiesArray={['Serial', 'Site.Name', 'Status', 'Id', 'name']}
      propertiesNames={NAMES}
      numberOfColumns={2}
    />
    <View style={{ height: 260 }}>
      <VantorListWithSearch data={[]} propertiesArray={PATHS} searchPlaceholder="Nothing to find" />
    </View>
  </VantorStyledContainer>
);
