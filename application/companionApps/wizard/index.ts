import { placeholderFeature } from '../../frame/placeholder';

export const AppsWizardFeature = placeholderFeature('appsWizard', 'Companion apps');
