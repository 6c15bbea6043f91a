import { t } from '../../../../../base/texts';
import { required, type Validator } from '../../../../../components/Validators';

const GREATEST = 9223372036854775807n;

const filled: Validator = (value) => required(value, 'Commons.FieldCanNotBeEmpty');

/** A whole number that is not too large for the service. */
const int64: Validator = (value) => {
  if (!value) return [];
  if (!/^\d+$/.test(String(value))) return [t('ManagementCockpit.HwReplacementHistory.NotAnInteger')];
  return BigInt(String(value)) > GREATEST ? [t('ManagementCockpit.HwReplacementHistory.TooBig')] : [];
};

export const RETURNS_VALUE = [filled, int64];
