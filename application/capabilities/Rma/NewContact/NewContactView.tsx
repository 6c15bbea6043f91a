import { useAppDispatch, useSlice } from '../../../../base/hooks';
import type { ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { email, required } from '../../../../components/Validators';
import { VantorFormInput } from '../../../../components/VantorFormInput';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { SaveAndClear } from '../core/SaveAndClear';
import { save } from './actions';
import { changeInput, newContactSlice } from './slice';

const ROWS = [
  { name: 'firstName', label: 'NewRma.NewContact.FirstName', validate: [required] },
  { name: 'lastName', label: 'NewRma.NewContact.LastName', validate: [required] },
  { name: 'phone', label: 'NewRma.NewContact.Phone', validate: [required], keyboardType: 'phone-pad' },
  { name: 'email', label: 'NewRma.NewContact.Email', validate: [email] },
] as const;

export default function NewContactView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { inputs, saveButtonEnable, loading } = useSlice(newContactSlice);
  return (
    <>
      <VantorStyledContent>
        {ROWS.map(({ name, label, validate, ...row }) => (
          <VantorFormInput
            key={name}
            {...row}
            label={`${t(label)}:`}
            value={inputs[name].value}
            valid={inputs[name].isValid}
            validate={validate}
            onChangeText={(text) => dispatch(changeInput(name, text, validate))}
          />
        ))}
      </VantorStyledContent>
      <SaveAndClear
        canSave={saveButtonEnable}
        loading={loading}
        onSave={() => dispatch(save(navigation))}
        onClear={() => dispatch(newContactSlice.actions.CLEAR_STATE())}
      />
    </>
  );
}
