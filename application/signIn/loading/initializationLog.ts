import { Logger } from '../../../base/log/Logger';

/** Shared by everything that sets the phone up or takes a set-up back. */
export const initializationLog = new Logger('Initialization');
