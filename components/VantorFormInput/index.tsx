import type { ComponentProps } from 'react';
import { FormRow, useInvalidText } from '../FormRow';
import type { FormLabelProps } from '../FormRow/FormLabel';
import { withTheme } from '../theme';
import type { Validator } from '../Validators';
import { VantorInputWithIcon } from '../VantorInputWithIcon';

export type VantorFormInputProps = Omit<FormLabelProps, 'colon'> &
  Omit<ComponentProps<typeof VantorInputWithIcon>, 'theme'> & { readonly validate?: readonly Validator[] };

/** A form row with a text field. The caller decides whether the value is `valid`; the row finds the message. */
export const VantorFormInput = withTheme(({ theme, label, helpModal, validate, ...field }: VantorFormInputProps) => {
  const invalidText = useInvalidText(field.value, validate, field.invalidText);
  return (
    <FormRow theme={theme} label={label} helpModal={helpModal}>
      <VantorInputWithIcon contentDescription={label} {...field} invalidText={invalidText} theme={theme} />
    </FormRow>
  );
});
