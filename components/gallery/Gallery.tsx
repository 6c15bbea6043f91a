import { configureStore } from '@reduxjs/toolkit';
import { type ComponentType, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { setStore } from '../../base/holders/storeHolder';
import { SettingsService } from '../../base/settings';
import type { AppStore } from '../../base/store';
import { ModalWindowHost, modalWindowSlice } from '../ModalWindow';
import { ToastHost } from '../ToastHost';
import { Touchable } from '../Touchables';
import { Colors, Fonts, type ThemeName } from '../theme';
import { pages } from './pages';

const store = configureStore({
  reducer: { [modalWindowSlice.NAME]: modalWindowSlice.reducer },
  middleware: (standard) => standard({ serializableCheck: false, immutableCheck: false }),
}) as unknown as AppStore;
setStore(store);

const styles = StyleSheet.create({
  app: { flex: 1 },
  bar: { flexGrow: 0, backgroundColor: Colors.dark.headerBackground },
  tab: { minHeight: 44, paddingHorizontal: 12, justifyContent: 'center' },
  tabText: { fontFamily: Fonts.Ondrea, fontSize: 14, color: Colors.dark.headerText },
  chosen: { fontFamily: Fonts.OndreaBold, textDecorationLine: 'underline' },
});

interface Shown {
  readonly page: string;
  readonly theme: ThemeName;
}

// The address says what is shown, as in #Buttons/Light. So a reload or a script finds it again.
function fromAddress(): Shown {
  const [page = '', theme] = decodeURIComponent(location.hash.slice(1)).split('/');
  return { page: page in pages ? page : (Object.keys(pages)[0] ?? ''), theme: theme === 'Light' ? 'Light' : 'Dark' };
}

/** Shows every part of the kit in all its states and in both themes. */
export function Gallery() {
  const [shown, setShown] = useState(fromAddress);
  useEffect(() => {
    const follow = () => setShown(fromAddress());
    window.addEventListener('hashchange', follow);
    return () => window.removeEventListener('hashchange', follow);
  }, []);

  const { page, theme } = shown;
  const dark = theme === 'Dark';
  if (SettingsService.getDarkTheme() !== dark) void SettingsService.updateSettings('preferences.darkTheme', dark);
  const go = (next: Partial<Shown>) => {
    location.hash = `${next.page ?? page}/${next.theme ?? theme}`;
  };
  const Page: ComponentType | undefined = pages[page];

  return (
    <GestureHandlerRootView style={styles.app}>
      <SafeAreaProvider>
        <Provider store={store}>
          <ScrollView horizontal style={styles.bar}>
            <Touchable style={styles.tab} onPress={() => go({ theme: dark ? 'Light' : 'Dark' })}>
              <Text style={styles.tabText}>{dark ? '☾' : '☀'}</Text>
            </Touchable>
            {Object.keys(pages).map((name) => (
              <Touchable key={name} style={styles.tab} onPress={() => go({ page: name })}>
                <Text style={[styles.tabText, name === page && styles.chosen]}>{name}</Text>
              </Touchable>
            ))}
          </ScrollView>
          {/* Draw the page anew: parts read the theme only when they are first drawn. */}
          <View key={`${page}${theme}`} style={styles.app}>
            {Page && <Page />}
          </View>
          <ModalWindowHost />
          <ToastHost />
        </Provider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}
