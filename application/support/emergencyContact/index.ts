import { placeholderFeature } from '../../frame/placeholder';

export const EmergencyContactFeature = placeholderFeature('EmergencyContact', 'EmergencyContactScreen.Title');
