import type { ComponentProps } from 'react';
import { FormRow, useInvalidText } from '../FormRow';
import type { FormLabelProps } from '../FormRow/FormLabel';
import { withTheme } from '../theme';
import type { Validator } from '../Validators';
import { VantorPicker } from '../VantorPicker';

export type VantorFormPickerProps = Omit<FormLabelProps, 'colon'> &
  Omit<ComponentProps<typeof VantorPicker>, 'theme'> & {
    /** The value to check. */
    readonly value?: unknown;
    readonly validate?: readonly Validator[];
  };

/** A form row in which the user chooses one of the `children`. */
export const VantorFormPicker = withTheme((props: VantorFormPickerProps) => {
  const { theme, label, helpModal, value, validate, ...picker } = props;
  const invalidText = useInvalidText(value, validate, picker.invalidText);
  return (
    <FormRow theme={theme} label={label} helpModal={helpModal}>
      <VantorPicker label={label} contentDescription={label} {...picker} invalidText={invalidText} theme={theme} />
    </FormRow>
  );
});
