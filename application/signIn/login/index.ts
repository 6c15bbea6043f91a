import { placeholderFeature } from '../../frame/placeholder';

export const LoginFeature = placeholderFeature('login', 'Sign in');
