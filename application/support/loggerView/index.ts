import { placeholderScreen } from '../../frame/placeholder';

export const LoggerViewFeature = { View: placeholderScreen('LoggerView.Title') };
