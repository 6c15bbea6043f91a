import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { VantorList } from '../../components/VantorList';
import { bench } from './measure';

interface Unit {
  readonly Id: string;
  readonly SerialNumber: string;
  readonly Product: string;
  readonly Site: { readonly Name: string };
  readonly Status: string;
  readonly checked: boolean;
}

const STATES = ['Ordered', 'Picked up', 'In repair', 'Returned'];
const UNITS = Array.from(
  { length: 10_000 },
  (_, index): Unit => ({
    Id: String(index),
    SerialNumber: `TU8${(index * 7919) % 1_000_003}`,
    Product: `KRC 161 ${(index % 997) + 100}/${index % 9}`,
    Site: { Name: index % 5 === 0 ? `Northern valley radio site behind the water tower ${index}` : `Site ${index}` },
    Status: STATES[index % STATES.length] ?? '',
    checked: index % 3 === 0,
  }),
);
const PATHS = ['SerialNumber', 'Product', 'Site.Name', 'Status'];
const NAMES = { SerialNumber: 'Serial number', 'Site.Name': 'Site' };
const keyOf = ({ Id }: Unit) => Id;
const nothing = () => {};
const styles = StyleSheet.create({ page: { ...StyleSheet.absoluteFill } });

// With "#bare" in the address the list draws a single text for each record. The kit's rows are compared with that.
const isBare = location.hash === '#bare';

function Page() {
  const [isOpen, setOpen] = useState(false);
  const [query, setQuery] = useState('');
  const units = query ? UNITS.filter(({ SerialNumber }) => SerialNumber.includes(query)) : UNITS;
  return (
    <View style={styles.page}>
      <Pressable testID="open" onPress={() => setOpen(true)}>
        <Text>Open</Text>
      </Pressable>
      <TextInput testID="query" value={query} onChangeText={setQuery} />
      {isOpen && isBare && (
        <FlashList
          testID="list"
          data={units}
          keyExtractor={keyOf}
          renderItem={({ item }) => <Text>{item.SerialNumber}</Text>}
        />
      )}
      {isOpen && !isBare && (
        <VantorList
          testID="list"
          data={units}
          keyExtractor={keyOf}
          propertiesArray={PATHS}
          propertiesNames={NAMES}
          columnizeThreshold={PATHS.length}
          showCheckboxes
          onPress={nothing}
          onPressCheckbox={nothing}
          editAction={nothing}
          deleteAction={nothing}
          onRefresh={nothing}
        />
      )}
    </View>
  );
}

Object.assign(window, { bench });
registerRootComponent(Page);
