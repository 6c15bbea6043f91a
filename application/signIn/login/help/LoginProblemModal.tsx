import { View } from 'react-native';
import { t } from '../../../../base/texts';
import { CustomModal, FILLED } from '../../../../components/ModalWindow';
import { Text } from '../../../../components/Text';
import { Touchable } from '../../../../components/Touchables';
import { getTheme } from '../../../../components/theme';
import { openLink } from '../../../../device/links';
import { openLogFile } from '../../../data/deviceLog';
import { TOLVANE_MULTIFACTOR_ENROLLMENT_URL, TOLVANE_SUPPORT_PHONE_NUMBERS, TOLVANE_SUPPORT_URL } from '../constants';
import { log } from '../formActions';
import { getLoginAzureStyles } from '../styles';
import { EXTERNAL_GUIDE, INTERNAL_GUIDE, openBundledDocument } from './openBundledDocument';
import { openPhoneDialer } from './openPhoneDialer';

const PDF = 'application/pdf';

interface LinkProps {
  readonly text: string;
  readonly open: () => unknown;
}

/** Closes the dialog before anything else comes up. */
function Link({ text, open }: LinkProps) {
  const press = async () => {
    CustomModal.closeModal();
    try {
      await open();
    } catch (error) {
      log.error(error);
    }
  };
  return (
    <Touchable accessibilityRole="link" onPress={press}>
      <Text style={getLoginAzureStyles(getTheme()).link}>{text}</Text>
    </Touchable>
  );
}

function Help() {
  const styles = getLoginAzureStyles(getTheme());
  const { GLOBAL, NORTH_AMERICA } = TOLVANE_SUPPORT_PHONE_NUMBERS;
  const guide = t('Login.Troubleshoot.Authentication');
  return (
    <View style={styles.help}>
      <Text style={styles.heading}>{t('Login.Troubleshoot.Note')}</Text>
      <Link text={t('Login.Troubleshoot.MultiFactor')} open={() => openLink(TOLVANE_MULTIFACTOR_ENROLLMENT_URL)} />
      <View>
        <Link text={guide} open={() => openBundledDocument(EXTERNAL_GUIDE, PDF)} />
        <Text style={styles.note}>{t('Login.Troubleshoot.AuthenticationNoteNE')}</Text>
      </View>
      <View>
        <Link text={guide} open={() => openBundledDocument(INTERNAL_GUIDE, PDF)} />
        <Text style={styles.note}>{t('Login.Troubleshoot.AuthenticationNoteEU')}</Text>
      </View>
      <Text style={styles.heading}>{t('Login.Troubleshoot.TolvaneSupport')}</Text>
      <Link text={TOLVANE_SUPPORT_URL} open={() => openLink(TOLVANE_SUPPORT_URL)} />
      <View style={styles.phoneRow}>
        <Link text={GLOBAL} open={() => openPhoneDialer(GLOBAL, '')} />
        <Text style={styles.note}> {t('Login.Troubleshoot.Or')}</Text>
      </View>
      <View style={styles.phoneRow}>
        <Link text={NORTH_AMERICA} open={() => openPhoneDialer(NORTH_AMERICA, '')} />
        <Text style={styles.note}> {t('Login.Troubleshoot.FromCountry')}</Text>
      </View>
      <Text style={styles.note}>{t('Login.Troubleshoot.Support')}</Text>
    </View>
  );
}

/** What helps somebody who cannot sign in. */
export const LoginProblemModal = (): void =>
  CustomModal({
    title: t('Login.Troubleshoot.Title'),
    content: Help,
    buttons: [
      { text: t('Commons.Close'), ...FILLED },
      { text: t('Commons.Logs'), onPress: openLogFile },
    ],
  });
