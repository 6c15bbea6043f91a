import type { AppThunk } from '../../../../base/store';
import { UserProfileService, type VswrOrReturnLossSelection } from '../../../data/userProfile';

/** How the user wants to read the match of the antennas. Until they choose, it is VSWR. */
export const readMatching = (): AppThunk<Promise<VswrOrReturnLossSelection>> => async (_, getState) => {
  const { signum } = getState().commonDataState.loggedUser;
  const stored = await UserProfileService.getUserVswrOrReturnLossSelectionParameter(signum).catch(() => undefined);
  return stored === 'ReturnLoss' ? 'ReturnLoss' : 'VSWR';
};
