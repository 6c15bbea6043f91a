import { createSlice } from '@reduxjs/toolkit';
import { sliceOf } from '../../../base/store';
import { email, required } from '../../../components/Validators';
import { createStore } from '../../../test/session';
import { type Input, inputActions, storeInputValidation, storeInputValue } from './inputs';

interface FormState {
  readonly inputs: Readonly<Record<'name' | 'email', Input<string>>>;
  readonly saveButtonEnable: boolean;
}

const EMPTY: Input<string> = { value: '', isValid: false };
const initialState: FormState = { inputs: { name: EMPTY, email: EMPTY }, saveButtonEnable: false };

const slice = createSlice({
  name: 'form',
  initialState,
  reducers: {
    FORM_UPDATE_INPUT_VALUE: storeInputValue<FormState>,
    FORM_UPDATE_INPUT_VALIDATION: storeInputValidation('saveButtonEnable')<FormState>,
  },
});
const { changeInput } = inputActions(slice.actions);

test('a form can be saved while all its inputs are valid', () => {
  const store = createStore({ [slice.name]: slice.reducer });
  const form = () => sliceOf(store.getState(), slice);
  store.dispatch(changeInput('name', 7, [required]));
  expect(form()).toMatchObject({ inputs: { name: { value: '7', isValid: true } }, saveButtonEnable: false });
  store.dispatch(changeInput('email', 'ann@example.com', [required, email]));
  expect(form().saveButtonEnable).toBe(true);
  store.dispatch(changeInput('email', 'ann@', [required, email]));
  expect(form()).toMatchObject({ inputs: { email: { value: 'ann@', isValid: false } }, saveButtonEnable: false });
});
