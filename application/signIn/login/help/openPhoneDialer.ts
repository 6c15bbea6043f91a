import { Logger } from '../../../../base/log/Logger';
import { t } from '../../../../base/texts';
import { CustomModal } from '../../../../components/ModalWindow';
import { openLink } from '../../../../device/links';

const logger = new Logger('PhoneDialer');

/** Asks first: a call to another continent has its price. */
export const openPhoneDialer = (phoneNumber: string, description: string): void =>
  CustomModal({
    title: t('EmergencyContactScreen.MakeCallAlert.Title'),
    content: t('EmergencyContactScreen.MakeCallAlert.Content', { description, phoneNumber }),
    buttons: [
      { text: t('Commons.No') },
      {
        text: t('Commons.Yes'),
        ButtonStyle: {},
        TextStyle: {},
        onPress: () => openLink(`tel:${phoneNumber}`).catch((error) => logger.error(error)),
      },
    ],
  });
