import { FormRow } from '../FormRow';
import type { FormLabelProps } from '../FormRow/FormLabel';
import { ModalPickerButton } from '../ModalPickerButton';
import { withTheme } from '../theme';

export interface VantorFormWithButtonProps extends Omit<FormLabelProps, 'colon'> {
  readonly locationButtonText?: string;
  readonly onLocationButtonPress?: () => unknown;
  readonly isInvalid?: boolean;
}

/** A form row whose value the user chooses on another screen. */
export const VantorFormWithButton = withTheme((props: VantorFormWithButtonProps) => {
  const { locationButtonText, onLocationButtonPress, isInvalid, ...label } = props;
  return (
    <FormRow {...label}>
      <ModalPickerButton
        theme={label.theme}
        contentDescription={label.label}
        buttonText={locationButtonText}
        onPressButton={onLocationButtonPress}
        isInvalid={isInvalid}
      />
    </FormRow>
  );
});
