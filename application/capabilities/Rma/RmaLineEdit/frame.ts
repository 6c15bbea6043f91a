import { newUuid } from '../../../../device/random';
import type { SavedLoggedUser } from '../../../signIn/storedUser';
import { getCurrentDate } from '../core/RmaManager';
import { FORMS } from '../core/submitChange';
import type { Told } from '../core/Told';
import type { RmaLineDetailsData } from '../RmaLineDetails/details';
import type { LineEditInputs } from './slice';

interface Edited {
  readonly user: SavedLoggedUser;
  readonly moduleInstanceId: string;
  readonly line: RmaLineDetailsData;
  readonly inputs: LineEditInputs;
}

/** Tells the server of a corrected line. The names are the server's. */
export const editLineFrame = ({ user, moduleInstanceId, line, inputs }: Edited) => ({
  formId: FORMS.EDIT_LINE,
  buttonId: 'Save',
  created: getCurrentDate(),
  mTransactionId: newUuid(),
  signum: user.personId,
  moduleInstanceId,
  content: {
    tableName: 'request_line',
    region: user.region,
    primaryKeyName: 'user_def22',
    serialIdFaultyPart: inputs.SerialId.value,
    usablePart: inputs.UsablePart.value,
    partId: line.PartId.value,
    country: line.Country.value,
    requestId: line.RequestId.value,
    requestLine: String(line.RequestLine.value),
    correlationId: String(line.CorrelationId.value ?? ''),
    globalName: line.GlobalName.value,
    siteVisitReason: inputs.siteVisitReason.value,
    siteVisitReasonText: inputs.siteVisitReasonText.value,
    faultCategory: inputs.faultCategory.value,
    faultCategoryText: inputs.faultCategoryText.value,
    faultDescriptionFreeText: inputs.faultDescriptionFreeText.value,
    faultRemainsAfterPowerOffOn: inputs.faultRemainsAfterPowerOffOn.value,
    powerSupplyProblem: inputs.powerSupplyProblem.value,
    troubleShootingGuidelinesAvailable: inputs.troubleShootingGuidelinesAvailable.value,
    multipleReplacement: inputs.multipleReplacement.value,
    doaOutOfBoxFailure: inputs.doaOutOfBoxFailiure.value,
  } satisfies Told<LineEditInputs, 'SerialId' | 'fillInSFNSurvey' | 'doaOutOfBoxFailiure'>,
});
