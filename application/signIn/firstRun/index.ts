import { placeholderFeature } from '../../frame/placeholder';

export const FirstAppRunFeature = placeholderFeature('firstAppRunView', 'First run');
