import { FlatList, View } from 'react-native';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import { t } from '../../../base/texts';
import { Text } from '../../../components/Text';
import { Fonts, type ThemeName, themedStyles, useTheme } from '../../../components/theme';
import { VantorFormPicker } from '../../../components/VantorFormPicker';
import { VantorIconButton } from '../../../components/VantorIconButton';
import { VantorStyledContainer } from '../../../components/VantorStyledContainer';
import { openPhoneDialer } from '../../signIn/login/help/openPhoneDialer';
import { MARKET_AREAS, marketAreaOptions } from '../marketAreas';
import { type ContactNumber, MARKET_AREA_NUMBERS } from './phoneNumbers';
import { emergencyContactSlice } from './slice';

const getEmergencyContactStyles = themedStyles((colors) => ({
  info: { fontFamily: Fonts.OndreaBold, fontSize: 18, lineHeight: 25, padding: 16, color: colors.text },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  cell: { width: '40%', paddingRight: 8, fontFamily: Fonts.Ondrea, fontSize: 15, color: colors.text },
  call: { width: '20%', alignItems: 'flex-end' },
}));

interface ContactInfoItemProps {
  readonly theme: ThemeName;
  readonly item: ContactNumber;
}

function ContactInfoItem({ theme, item: { phoneNumber, description } }: ContactInfoItemProps) {
  const styles = getEmergencyContactStyles(theme);
  return (
    <View style={styles.row}>
      <Text style={styles.cell}>{description}</Text>
      <Text selectable style={styles.cell}>
        {phoneNumber}
      </Text>
      <View style={styles.call}>
        <VantorIconButton
          theme={theme}
          iconSource="phone"
          contentDescription={`${t('EmergencyContactScreen.MakeCallAlert.Title')}, ${description}`}
          onPress={() => openPhoneDialer(phoneNumber, description)}
        />
      </View>
    </View>
  );
}

export default function EmergencyContactView() {
  const dispatch = useAppDispatch();
  const { marketArea } = useSlice(emergencyContactSlice);
  const theme = useTheme();
  const chosen = MARKET_AREAS.find(({ value }) => value === marketArea)?.value;
  return (
    <VantorStyledContainer style={{ padding: 0 }}>
      <Text style={getEmergencyContactStyles(theme).info}>{t('EmergencyContactScreen.Info')}</Text>
      <VantorFormPicker
        label={t('EmergencyContactScreen.MarketArea')}
        noInitialValue
        selectedValue={chosen}
        selectedLabel={chosen ?? t('Commons.Select')}
        onValueChange={(code) => dispatch(emergencyContactSlice.actions.SET_MARKET_AREA({ marketArea: String(code) }))}
      >
        {marketAreaOptions}
      </VantorFormPicker>
      <FlatList
        data={MARKET_AREA_NUMBERS[marketArea] ?? []}
        keyExtractor={({ phoneNumber, description }) => `${phoneNumber}_${description}`}
        renderItem={({ item }) => <ContactInfoItem theme={theme} item={item} />}
        keyboardShouldPersistTaps="always"
      />
    </VantorStyledContainer>
  );
}
