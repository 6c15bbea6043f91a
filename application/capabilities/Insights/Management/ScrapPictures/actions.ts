import { type AppThunk, sliceOf } from '../../../../../base/store';
import { ReportsService } from '../core/ReportsService';
import { ask, drop } from '../LegacyNff/questions';
import { managementSlice } from '../LegacyNff/slice';

const types = managementSlice.actions;

/** Removes the pictures, and ignores answers that are still to come. */
export const clearPicturesPreviewUrls = (): AppThunk => (dispatch) => {
  dispatch(drop());
  dispatch(types.picturesPreviewUrlsClear());
};

const load =
  (complaintId: string, index: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const question = () => ReportsService.fetchPicturesPreviewUrlsAsync(encodeURIComponent(complaintId), index + 1);
    const answer = await dispatch(ask(question));
    if (answer) dispatch(types.picturesPreviewUrlsFetch((answer.payload?.items ?? []).map(({ picture }) => picture)));
  };

/** Loads the list of a returned unit's pictures, with the first picture. */
export const getPicturesPreviewUrls =
  (complaintId: string): AppThunk<Promise<void>> =>
  (dispatch) => {
    dispatch(clearPicturesPreviewUrls());
    return dispatch(load(complaintId, 0));
  };

/** Loads a picture if it is not there yet. */
export const getPictureByIndex =
  (complaintId: string, index: number): AppThunk =>
  (dispatch, getState) => {
    const { picturesPreviewUrls } = sliceOf(getState(), managementSlice);
    if (picturesPreviewUrls[index] === '') void dispatch(load(complaintId, index));
  };
