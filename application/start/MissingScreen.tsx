import type { Missing } from '../../base/lazyView';
import { t } from '../../base/texts';
import { codeUpdates } from '../../device/codeUpdates';
import { NetInfoWrapper } from '../frame/connectivity';
import { Blocked } from './Blocked';

/** With a network, the page is older than the app at its address, and asks for files that are gone: load it anew. */
export const MissingScreen: Missing = ({ tryAgain }) => (
  <Blocked
    reason={t('Commons.MissingScreen')}
    tryAgain={async () => ((await NetInfoWrapper.checkConnection()) ? codeUpdates.restart() : tryAgain())}
  />
);
