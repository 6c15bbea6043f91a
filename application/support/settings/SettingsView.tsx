import { useEffect } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector, useSlice } from '../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../base/navigation';
import { EVENT_CATEGORIES, trackEvent } from '../../../base/statistics';
import { t } from '../../../base/texts';
import { LoadingOverlay } from '../../../components/LoadingOverlay';
import { Text } from '../../../components/Text';
import { getTheme, type ThemeName } from '../../../components/theme';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorIconButton } from '../../../components/VantorIconButton';
import { VantorStyledContent } from '../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import { loadSettings, resetToDefault } from './actions';
import { initialization } from './initialization';
import { SectionFrame, SettingsSection } from './SettingsSection';
import { settingsViewSlice } from './slice';
import { getSettingsStyles } from './styles';

const REINITIALIZE = 'SettingsView.Sections.Reinitialize.Reinitialize';

function ReinitializeSection({ theme }: { readonly theme: ThemeName }) {
  const dispatch = useAppDispatch();
  const styles = getSettingsStyles(theme);
  const press = () => {
    trackEvent({ action: 'Settings pressed', label: t(REINITIALIZE) });
    void dispatch(initialization());
  };
  return (
    <SectionFrame theme={theme} title="SettingsView.Sections.Reinitialize.SectionName">
      <View style={styles.row}>
        <Text style={styles.label}>{t(REINITIALIZE)}</Text>
        <VantorIconButton theme={theme} iconSource="reload1" contentDescription={t(REINITIALIZE)} onPress={press} />
      </View>
    </SectionFrame>
  );
}

export default function SettingsView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { loading, settingsPresenter } = useSlice(settingsViewSlice);
  // Read the theme from the store: it changes while this screen is open.
  const theme = useAppSelector(({ commonDataState }) => commonDataState.theme) || getTheme();
  const initRequired = Boolean(paramsOf<'SettingsView'>(navigation).initRequired);

  useEffect(() => void dispatch(loadSettings()), [dispatch]);
  useEffect(() => {
    if (initRequired) void dispatch(initialization(true));
  }, [dispatch, initRequired]);

  return (
    <>
      <VantorStyledContent theme={theme}>
        {settingsPresenter.map((section) => (
          <SettingsSection key={section.SectionName} theme={theme} section={section} />
        ))}
        <ReinitializeSection theme={theme} />
      </VantorStyledContent>
      <VantorStyledFooter theme={theme}>
        <VantorFooterButton
          primary
          theme={theme}
          text={t('SettingsView.ResetButton')}
          contentDescription="resetSettings"
          trackingCategory={EVENT_CATEGORIES.GENERAL}
          disabled={loading > 0}
          action={() => dispatch(resetToDefault())}
        />
      </VantorStyledFooter>
      <LoadingOverlay loading={loading} />
    </>
  );
}
