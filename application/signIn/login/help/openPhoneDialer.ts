import { Logger } from '../../../../base/log/Logger';
import { askUser } from '../../../../components/ModalWindow/askUser';
import { openLink } from '../../../../device/links';

const logger = new Logger('PhoneDialer');

/** Asks before it dials: a call to another continent is expensive. */
export const openPhoneDialer = (phoneNumber: string, description: string): void =>
  askUser({
    title: 'EmergencyContactScreen.MakeCallAlert.Title',
    content: 'EmergencyContactScreen.MakeCallAlert.Content',
    values: { description, phoneNumber },
    onYes: () => openLink(`tel:${phoneNumber}`).catch((error) => logger.error(error)),
  });
