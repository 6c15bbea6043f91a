import type { Navigation } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { CustomModal } from '../../../components/ModalWindow';
import { countedBy } from '../../frame/actions/counted';
import { fetchInstructions, log, openInstructions } from './instructions';
import { howToGetAccessSlice } from './slice';

const counted = countedBy(howToGetAccessSlice, (result) => howToGetAccessSlice.actions.LOADING({ result }), log);

const TEXTS = 'HowToGetAccessScreen.OpenInstructionsErrorAlert';

const tellFailure = (content: string) => CustomModal({ title: t(`${TEXTS}.Title`), content: t(content) });

export const showInstructions = (navigation: Pick<Navigation, 'isFocused'>) =>
  counted(async () => {
    const isThere = await fetchInstructions();
    // The user may have gone elsewhere. The guide is on the phone now, and opens at once the next time.
    if (!navigation.isFocused()) return;
    if (!isThere) tellFailure(`${TEXTS}.ContentDownloadError`);
    else if (!(await openInstructions())) tellFailure(`${TEXTS}.ContentOpenError`);
  });
