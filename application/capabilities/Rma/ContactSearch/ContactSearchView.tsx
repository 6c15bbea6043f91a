import type { ScreenProps } from '../../../../base/navigation';
import { LookupScreen } from '../core/lookup/LookupScreen';
import { contactLookup } from './actions';

const ContactSearchView = ({ navigation }: ScreenProps) => (
  <LookupScreen navigation={navigation} lookup={contactLookup} />
);

export default ContactSearchView;
