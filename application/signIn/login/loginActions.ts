import { onLogonAzureButtonPress, onReinitializeButtonPress } from '../offline';
import {
  automaticLogin,
  canAutoLogin,
  doAutoLogin,
  isAutomaticLogin,
  loginWithAzure,
  reinitializeAction,
} from '../online';
import { checkReinitializeFlag, persistentReinitializeFlag } from '../restart';
import { setOnConnectionChangeHandler } from '../sessionConnection';
import { errorHandler } from './errors';
import * as formActions from './formActions';
import * as updateCheck from './updateCheck';

export const loginActions = {
  ...formActions,
  ...updateCheck,
  setOnConnectionChangeHandler,
  errorHandler,
  loginWithAzure,
  canAutoLogin,
  doAutoLogin,
  reinitializeAction,
  automaticLogin,
  isAutomaticLogin,
  checkReinitializeFlag,
  persistentReinitializeFlag,
  onLogonAzureButtonPress,
  onReinitializeButtonPress,
};
