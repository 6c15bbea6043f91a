import type { PayloadAction, UnknownAction } from '@reduxjs/toolkit';
import type { AppThunk } from '../../../base/store';
import { runValidators, type Validator } from '../../../components/Validators';

export interface Input<Value = unknown> {
  readonly value: Value;
  readonly isValid?: boolean;
}

export interface WithInputs {
  readonly inputs: { readonly [name: string]: Input };
}

type NameOf<State extends WithInputs> = Extract<keyof State['inputs'], string>;

export interface InputValue<Name extends string = string> {
  readonly inputName: Name;
  readonly inputValue: unknown;
}

export interface InputValidation<Name extends string = string> {
  readonly inputName: Name;
  readonly validationValue: boolean;
}

const withInput = <State extends WithInputs>(state: State, name: string, changes: Partial<Input>): State => ({
  ...state,
  inputs: { ...state.inputs, [name]: { ...state.inputs[name], ...changes } },
});

/** The reducer that stores what the user has typed or chosen. */
export const storeInputValue = <State extends WithInputs>(
  state: State,
  { payload: { inputName, inputValue } }: PayloadAction<InputValue<NameOf<State>>>,
): State => withInput(state, inputName, { value: inputValue });

/** The reducer that stores whether an input is valid. */
export const storeInputVerdict = <State extends WithInputs>(
  state: State,
  { payload: { inputName, validationValue } }: PayloadAction<InputValidation<NameOf<State>>>,
): State => withInput(state, inputName, { isValid: validationValue });

/** The same for a form that knows whether it can be saved: the field `allValid` is true while every input is valid. */
export const storeInputValidation =
  <Field extends string>(allValid: Field) =>
  <State extends WithInputs & { readonly [flag in Field]: boolean }>(
    state: State,
    action: PayloadAction<InputValidation<NameOf<State>>>,
  ): State => {
    const next = storeInputVerdict(state, action);
    return { ...next, [allValid]: Object.values(next.inputs).every(({ isValid }) => isValid) };
  };

interface InputCases<Name extends string> {
  readonly FORM_UPDATE_INPUT_VALUE: (payload: InputValue<Name>) => UnknownAction;
  readonly FORM_UPDATE_INPUT_VALIDATION: (payload: InputValidation<Name>) => UnknownAction;
}

/** The actions of a form's inputs. They keep numbers as texts. */
export function inputActions<Name extends string>(types: InputCases<Name>) {
  const updateInputValue = (inputName: Name, value: unknown) =>
    types.FORM_UPDATE_INPUT_VALUE({ inputName, inputValue: typeof value === 'number' ? String(value) : value });
  const updateInputValidation = (inputName: Name, validationValue: boolean) =>
    types.FORM_UPDATE_INPUT_VALIDATION({ inputName, validationValue });
  const updateInputValidationWithValidatorsList = (name: Name, value: unknown, validators: readonly Validator[]) =>
    updateInputValidation(name, runValidators(value, validators).length === 0);

  return {
    updateInputValue,
    updateInputValidation,
    updateInputValidationWithValidatorsList,
    /** The user has changed an input. Whether it is valid is stored before its value. */
    changeInput:
      (name: Name, value: unknown, validators: readonly Validator[] = []): AppThunk =>
      (dispatch) => {
        dispatch(updateInputValidationWithValidatorsList(name, value, validators));
        dispatch(updateInputValue(name, value));
      },
  };
}
