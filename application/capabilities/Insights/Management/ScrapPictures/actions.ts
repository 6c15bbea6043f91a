import { type AppThunk, sliceOf } from '../../../../../base/store';
import { ReportsService } from '../core/ReportsService';
import { ask, drop } from '../LegacyNff/questions';
import { managementSlice } from '../LegacyNff/slice';

const types = managementSlice.actions;

/** Forgets the pictures, and the answers that are still to come. */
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

/** Finds the pictures of a returned unit, and loads the first. */
export const getPicturesPreviewUrls =
  (complaintId: string): AppThunk<Promise<void>> =>
  (dispatch) => {
    dispatch(clearPicturesPreviewUrls());
    return dispatch(load(complaintId, 0));
  };

/** Loads a picture, unless it is there. */
export const getPictureByIndex =
  (complaintId: string, index: number): AppThunk =>
  (dispatch, getState) => {
    const { picturesPreviewUrls } = sliceOf(getState(), managementSlice);
    if (picturesPreviewUrls[index] === '') void dispatch(load(complaintId, index));
  };
