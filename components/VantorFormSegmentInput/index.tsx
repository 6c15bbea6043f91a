import type { ComponentProps } from 'react';
import { FormRow, useInvalidText } from '../FormRow';
import type { FormLabelProps } from '../FormRow/FormLabel';
import { InputSegment } from '../InputSegment';
import { withTheme } from '../theme';
import type { Validator } from '../Validators';

export type VantorFormSegmentInputProps = Omit<FormLabelProps, 'colon'> &
  Omit<ComponentProps<typeof InputSegment>, 'theme'> & {
    readonly validate?: readonly Validator[];
    readonly description?: string;
  };

/** A form row with a text field, whose icons have their own segment. */
export const VantorFormSegmentInput = withTheme((props: VantorFormSegmentInputProps) => {
  const { theme, label, helpModal, validate, description, ...field } = props;
  const invalidText = useInvalidText(field.value, validate, field.invalidText);
  return (
    <FormRow theme={theme} label={label} helpModal={helpModal} description={description}>
      <InputSegment contentDescription={label} {...field} invalidText={invalidText} theme={theme} />
    </FormRow>
  );
});
