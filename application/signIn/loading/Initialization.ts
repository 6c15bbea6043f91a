import { downloadDeployments, preInitClear, rollback } from '../updates';
import { setUpReinitNotificationListenener } from './reinitNotificationListener';

/** Sets the phone up for a user's modules, or undoes that. */
export const Initialization = { downloadDeployments, rollback, preInitClear, setUpReinitNotificationListenener };
