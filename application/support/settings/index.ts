import { placeholderFeature } from '../../frame/placeholder';

export const SettingsViewFeature = placeholderFeature('SettingsView', 'SettingsView.Title');
