import { downloadDeployments, preInitClear, rollback } from '../updates';
import { setUpReinitNotificationListenener } from './reinitNotificationListener';

/** What sets the phone up for a user's modules, or takes a set-up back. */
export const Initialization = { downloadDeployments, rollback, preInitClear, setUpReinitNotificationListenener };
