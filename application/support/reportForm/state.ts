import type { PayloadAction } from '@reduxjs/toolkit';
import type { Validator } from '../../../components/Validators';
import type { LocalFile } from '../../../device/upload';
import type { WithLoading } from '../../frame/slices/loading';
import { maxLength, required } from './validation';

export interface ReportInput<Value> {
  readonly value: Value;
  readonly validators?: readonly Validator[];
  /** What is wrong with the value, or empty. */
  readonly errorText: string;
}

/** What every report to the people behind the app has. */
export interface ReportInputs {
  readonly subject: ReportInput<string>;
  readonly content: ReportInput<string>;
  readonly attachLogs: ReportInput<boolean>;
  readonly files: readonly LocalFile[];
}

export interface ReportState extends WithLoading {
  readonly inputs: ReportInputs;
  /** The phone keeps the report by this id until it is sent. Empty until the form is filled in. */
  readonly reportId: string;
  /** The text that the report began with. The same failure finds its report again by it. */
  readonly openedWith: string;
  /** Whether this is an earlier report that was not sent. */
  readonly isBack: boolean;
}

/** The state of a form that nobody has opened. */
export const UNOPENED = { loading: 0, reportId: '', openedWith: '', isBack: false } as const;

/** What a form knows about its report when it opens. */
export type Opening = Pick<ReportState, 'reportId' | 'openedWith' | 'isBack'>;

/** The values of the inputs, without their checks. */
export type ValuesOf<Inputs> = {
  readonly [Name in keyof Inputs]: Inputs[Name] extends ReportInput<infer Value> ? Value : Inputs[Name];
};

const isInput = (input: unknown): input is ReportInput<unknown> => Object.hasOwn(input as object, 'value');

export const valuesOf = <Inputs extends ReportInputs>(inputs: Inputs) =>
  Object.fromEntries(
    Object.entries(inputs).map(([name, input]) => [name, isInput(input) ? input.value : input]),
  ) as ValuesOf<Inputs>;

/** Fills these values into the inputs. Nothing is checked yet. */
export const withValues = <Inputs extends ReportInputs>(inputs: Inputs, values: ValuesOf<Inputs>): Inputs =>
  Object.fromEntries(
    Object.entries(inputs).map(([name, input]) => {
      const value = values[name as keyof Inputs];
      return [name, isInput(input) ? { ...input, value, errorText: '' } : value];
    }),
  ) as unknown as Inputs;

export const inputOf = <Value>(value: Value, validators?: readonly Validator[]): ReportInput<Value> => ({
  value,
  ...(validators && { validators }),
  errorText: '',
});

export const LONGEST_CONTENT = 1024;

export const reportInputs = (longestSubject: number, attachLogs: boolean): ReportInputs => ({
  subject: inputOf('', [required, maxLength(longestSubject)]),
  content: inputOf('', [required, maxLength(LONGEST_CONTENT)]),
  attachLogs: inputOf(attachLogs),
  files: [],
});

interface InputChange {
  readonly inputName: string;
  readonly value: unknown;
}

const withInput = <State extends ReportState>(state: State, name: string, changes: object): State => ({
  ...state,
  inputs: { ...state.inputs, [name]: { ...state.inputs[name as keyof ReportInputs], ...changes } },
});

const EMPTY = { value: '', errorText: '' };

/** The actions that the slices of both forms share. */
export const reportCases = <State extends ReportState>() => ({
  LOADING: (state: State, { payload }: PayloadAction<{ readonly result: number }>): State => ({
    ...state,
    loading: payload.result,
  }),
  FORM_UPDATE_INPUT_VALUE: (state: State, { payload }: PayloadAction<InputChange>): State =>
    withInput(state, payload.inputName, { value: payload.value }),
  FORM_UPDATE_VALIDATION_TEXT: (state: State, { payload }: PayloadAction<InputChange>): State =>
    withInput(state, payload.inputName, { errorText: payload.value }),
  FORM_SWITCH_ATTACH_LOGS_CHECKBOX: (
    state: State,
    { payload }: PayloadAction<{ readonly attachLogs: boolean }>,
  ): State => withInput(state, 'attachLogs', { value: payload.attachLogs }),
  FILE_LIST_UPDATE: (state: State, { payload }: PayloadAction<{ readonly files: readonly LocalFile[] }>): State => ({
    ...state,
    inputs: { ...state.inputs, files: payload.files },
  }),
  START_ANEW: (state: State): State => {
    const { subject, content } = state.inputs;
    const emptied = { subject: { ...subject, ...EMPTY }, content: { ...content, ...EMPTY }, files: [] };
    return { ...state, openedWith: '', isBack: false, inputs: { ...state.inputs, ...emptied } };
  },
});
