import { Logger } from '../../../base/log/Logger';

/** The log of everything that sets the phone up or undoes that. */
export const initializationLog = new Logger('Initialization');
