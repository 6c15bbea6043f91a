import { View } from 'react-native';
import { useAppDispatch, useAppSelector, useSlice } from '../../../base/hooks';
import type { ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { LoadingOverlay } from '../../../components/LoadingOverlay';
import { Text } from '../../../components/Text';
import { Fonts, themedStyles, useTheme } from '../../../components/theme';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorStyledContent } from '../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import { showInstructions } from './actions';
import { howToGetAccessSlice } from './slice';

const INTERNAL_USER = 'internal';

const getHowToGetAccessScreenStyles = themedStyles((colors) => ({
  column: { alignItems: 'center', padding: 20 },
  text: { fontFamily: Fonts.OndreaBold, fontSize: 18, textAlign: 'center', marginVertical: 20, color: colors.text },
}));

export default function HowToGetAccessView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { loading } = useSlice(howToGetAccessSlice);
  const isInternal = useAppSelector(({ commonDataState }) => commonDataState.loggedUser.userType) === INTERNAL_USER;
  const styles = getHowToGetAccessScreenStyles(useTheme());
  return (
    <>
      <VantorStyledContent>
        <View style={styles.column}>
          <Text style={styles.text}>{t('HowToGetAccessScreen.GetAccessInstructions')}</Text>
          <Text style={styles.text}>
            {t(isInternal ? 'HowToGetAccessScreen.InternalInfo' : 'HowToGetAccessScreen.ContactSDM')}
          </Text>
        </View>
      </VantorStyledContent>
      {isInternal && (
        <VantorStyledFooter>
          <VantorFooterButton
            primary
            text={t('HowToGetAccessScreen.Download')}
            action={() => dispatch(showInstructions(navigation))}
          />
        </VantorStyledFooter>
      )}
      <LoadingOverlay loading={loading} />
    </>
  );
}
