import { configureStore } from '@reduxjs/toolkit';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Navigation, Screen } from '../../../base/navigation';
import { vantorToast } from '../../../base/utils/vantorToast';
import { AutocompleteInputFeature, type AutocompleteParams, setRowSource } from '../../AutocompleteInput';
import { type BarCodeReadRequest, BarCodeScannerFeature } from '../../BarCodeScanner';
import { VantorIcon } from '../../Icons';
import { type ShellParts, setShellParts } from '../../shellParts';
import { Touchable } from '../../Touchables';

interface BackButtonProps {
  readonly style: { readonly button: object; readonly icon: object };
}

const BackButton = ({ style }: BackButtonProps) => (
  <Touchable accessibilityLabel="Back" style={[{ padding: 14 }, style.button]}>
    <VantorIcon name="arrow-left" size={20} style={style.icon} />
  </Touchable>
);
setShellParts({ BackButton } as unknown as ShellParts);

const SITES = ['Northern valley', 'Harbour', 'Old town', 'Airport', 'University', 'Stadium', 'Central station'];
setRowSource(async () => SITES.map((Name) => ({ Name })));

const store = configureStore({
  reducer: Object.fromEntries([AutocompleteInputFeature, BarCodeScannerFeature].map((it) => [it.NAME, it.reducer])),
});

const openedWith = (params: object) =>
  ({
    state: { routeName: 'Gallery', key: 'gallery', params },
    goBack: () => vantorToast.showShortToast('Went back'),
    addListener: () => () => {},
  }) as unknown as Navigation;

const show = (View: Screen, params: object): (() => ReactNode) => {
  const navigation = openedWith(params);
  return () => (
    <Provider store={store}>
      <View navigation={navigation} />
    </Provider>
  );
};

export const Scanner = show(BarCodeScannerFeature.View, {
  barCodeReadRequest: {
    inputId: 'serial',
    callback: (inputId, data) => ({ type: 'gallery/READ', inputId, data }),
  } satisfies BarCodeReadRequest,
});

export const Suggestions = show(AutocompleteInputFeature.View, {
  autocompleteParams: {
    SqlQuery: 'SELECT Name FROM Site',
    Value: 'a',
    OnChangeText: () => {},
    SearchKeyColumn: 'Name',
    Placeholder: 'Commons.Search',
  } satisfies AutocompleteParams,
});
