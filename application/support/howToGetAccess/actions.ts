import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { CustomModal } from '../../../components/ModalWindow';
import { loadingCounter } from '../../frame/slices/loading';
import { fetchInstructions, openInstructions } from './instructions';
import { howToGetAccessSlice } from './slice';

const { incrementLoading, decrementLoading } = loadingCounter(howToGetAccessSlice, (result) =>
  howToGetAccessSlice.actions.LOADING({ result }),
);

const TEXTS = 'HowToGetAccessScreen.OpenInstructionsErrorAlert';

const tellFailure = (content: string) => CustomModal({ title: t(`${TEXTS}.Title`), content: t(content) });

const downloadInstructions = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  dispatch(incrementLoading());
  try {
    return await fetchInstructions();
  } finally {
    dispatch(decrementLoading());
  }
};

export const showInstructions = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!(await dispatch(downloadInstructions()))) tellFailure(`${TEXTS}.ContentDownloadError`);
  else if (!(await openInstructions())) tellFailure(`${TEXTS}.ContentOpenError`);
};
