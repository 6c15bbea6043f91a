import { useAppDispatch } from '../../../../base/hooks';
import { t } from '../../../../base/texts';
import { VantorFormInput, type VantorFormInputProps } from '../../../../components/VantorFormInput';
import { VantorFormPicker } from '../../../../components/VantorFormPicker';
import { type PickupInputs, type TextName, validatorsOf } from './inputs';
import { changeInput } from './slice';

export const labelOf = (key?: string) => (key ? `${t(`PickupRma.${key}`)}:` : '');

interface RowProps {
  readonly inputs: PickupInputs;
  readonly name: TextName;
  /** The key of the label. Only the first line of an address has one. */
  readonly text?: string;
}

/** A text field. */
export function TextRow({ inputs, name, text, ...field }: RowProps & Omit<VantorFormInputProps, 'theme' | 'label'>) {
  const dispatch = useAppDispatch();
  return (
    <VantorFormInput
      {...field}
      label={labelOf(text)}
      value={inputs[name].value}
      valid={inputs[name].isValid}
      onChangeText={(value) => dispatch(changeInput(name, value, validatorsOf(name)))}
    />
  );
}

/** A picker whose options are texts. The chosen text is the value. */
export function ChoiceRow({ inputs, name, text, choices }: RowProps & { readonly choices: readonly string[] }) {
  const dispatch = useAppDispatch();
  return (
    <VantorFormPicker
      label={labelOf(text)}
      noInitialValue
      enabled={choices.length > 0}
      selectedValue={inputs[name].value}
      onValueChange={(value) => dispatch(changeInput(name, value))}
    >
      {choices.map((choice) => ({ key: choice, value: choice, label: choice }))}
    </VantorFormPicker>
  );
}
