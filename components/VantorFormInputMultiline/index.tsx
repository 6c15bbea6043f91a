import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { VantorInputMultiline } from '../VantorInputMultiline';

const { row } = StyleSheet.create({ row: { paddingHorizontal: 10, paddingVertical: 5 } });

/** A form row for a long text. It fills the whole width, since the field draws its own label. */
export const VantorFormInputMultiline = (props: ComponentProps<typeof VantorInputMultiline>) => (
  <View style={row}>
    <VantorInputMultiline {...props} />
  </View>
);
