import { placeholderFeature } from '../../frame/placeholder';

export const HowToGetAccessFeature = placeholderFeature('HowToGetAccess', 'HowToGetAccessScreen.Title');
