import type { PickerOption } from '../../../../components/VantorPicker';
import { DataAccess } from '../../../data/access';

/** The answers to choose from, for the questions about a fault. */
export interface SurveyCodes {
  readonly yesNoCodes: readonly PickerOption[];
  readonly sfnFaultyReasonCodes: readonly PickerOption[];
  readonly sfnSiteVisitReasonCodes: readonly PickerOption[];
}

export const noCodes: SurveyCodes = { yesNoCodes: [], sfnFaultyReasonCodes: [], sfnSiteVisitReasonCodes: [] };

const GET_GLOBAL_CODES =
  'SELECT code_value AS CodeValue, description AS Description FROM global_code_table WHERE code_name = ?';

async function readCodes(name: string): Promise<readonly PickerOption[]> {
  const codes = await DataAccess.sql.fetchDataFromLocalStorage<{ CodeValue: string; Description: string | null }>(
    GET_GLOBAL_CODES,
    [name],
  );
  return codes.map(({ CodeValue, Description }) => ({ key: CodeValue, value: CodeValue, label: Description }));
}

export const readSurveyCodes = async (): Promise<SurveyCodes> => ({
  yesNoCodes: await readCodes('YES_NO'),
  sfnFaultyReasonCodes: await readCodes('SFN_FAULT_CATEGORY'),
  sfnSiteVisitReasonCodes: await readCodes('SFN_SITE_VISIT_REASON'),
});
