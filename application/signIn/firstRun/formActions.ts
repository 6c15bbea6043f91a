import { Logger } from '../../../base/log/Logger';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { runValidators, type Validator } from '../../../components/Validators';
import { FreeSpaceChecker } from '../updates';
import { type PinName, firstAppRunTypes as types } from './slice';

/** The logger of everything that sets the phone up for the first time. */
export const log = new Logger('FirstAppRun');

const NEEDED_SPACE = 30;

export const spinnerDescription = (text: string) => types.SPINNER_DESCRIPTION_UPDATE({ spinnerDescription: text });
export const showError = (errorMsg: string) => types.SHOW_ERROR({ errorMsg });
export const toggleSpinner = (isSpinnerVisible: boolean, text?: string) =>
  types.TOGGLE_SPINNER({ isSpinnerVisible, spinnerDescription: text });
export const toggleLogo = (showLogo?: boolean) => types.TOGGLE_LOGO({ showLogo });

interface DownloadProgress {
  readonly bytesWritten: number;
  readonly contentLength: number;
}

export function updateDbDownloadPercent({ bytesWritten, contentLength }: DownloadProgress) {
  const downloadProgress = (100 * bytesWritten) / contentLength || 0;
  log.info(`download progress: ${downloadProgress}`);
  return types.UPDATE_DB_DOWNLOAD_PERCENT({ downloadProgress });
}

export const firstAppRunUiActions = {
  spinnerDescription,
  showError,
  toggleSpinner,
  updateDbDownloadPercent,
  toggleLogo,
};

const updateInputValue = (inputName: PinName, value: string | number) =>
  types.FORM_UPDATE_INPUT_VALUE({ inputName, inputValue: String(value) });

const updateInputValidation = (inputName: PinName, validationText: readonly string[]) =>
  types.FORM_UPDATE_INPUT_VALIDATION({ inputName, validationValue: validationText.length === 0, validationText });

const updateInputValidationWithValidatorsList = (name: PinName, value: string, validators: readonly Validator[]) =>
  updateInputValidation(name, runValidators(value, validators));

export const firstAppRunFormActions = {
  updateInputValue,
  updateInputValidation,
  updateInputValidationWithValidatorsList,
};

export const resetState = () => types.RESET_STATE();

/** On a full phone nothing can be set up, so the user is only offered the way back. */
export const checkFreeSpace = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const alertText = t('FirstAppRun.NotEnoughSpaceForInit', { threshold: NEEDED_SPACE });
    if (!(await FreeSpaceChecker(NEEDED_SPACE, alertText))) dispatch(types.SHOW_BACK_TO_LOGIN());
  } catch (error) {
    log.error(error);
  }
};
