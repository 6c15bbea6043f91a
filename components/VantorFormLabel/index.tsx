import { FormRow } from '../FormRow';
import type { FormLabelProps } from '../FormRow/FormLabel';
import { withTheme } from '../theme';

/** The heading of a table or a chart, with help. */
export const VantorFormLabel = withTheme((label: Omit<FormLabelProps, 'colon'>) => (
  <FormRow {...label} colon={false} />
));
