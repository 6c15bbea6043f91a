import type { PayloadAction } from '@reduxjs/toolkit';
import type { Validator } from '../../../components/Validators';
import type { LocalFile } from '../../../device/upload';
import type { WithLoading } from '../../frame/slices/loading';
import { maxLength, required } from './validation';

export interface ReportInput<Value> {
  readonly value: Value;
  readonly validators?: readonly Validator[];
  /** What the last check had against the value; empty when it is fine. */
  readonly errorText: string;
}

/** What a report to the people behind the app is made of. */
export interface ReportInputs {
  readonly subject: ReportInput<string>;
  readonly content: ReportInput<string>;
  readonly attachLogs: ReportInput<boolean>;
  readonly files: readonly LocalFile[];
}

export interface ReportState extends WithLoading {
  readonly inputs: ReportInputs;
  /** The screen that this state belongs to: an answer that comes after it was left changes nothing. */
  readonly screenId: string;
  /** Under which the phone keeps the report until it is sent. */
  readonly reportId: string;
  /** The text that the report began with, by which the same failure finds it again. */
  readonly openedWith: string;
  /** The report was written before, and not sent. */
  readonly isBack: boolean;
}

/** The state of a form that nobody has opened. */
export const UNOPENED = { loading: 0, screenId: '', reportId: '', openedWith: '', isBack: false } as const;

/** What a form knows of its report when it opens. */
export type Opening = Pick<ReportState, 'screenId' | 'reportId' | 'openedWith' | 'isBack'>;

/** The inputs without what checks them. */
export type ValuesOf<Inputs> = {
  readonly [Name in keyof Inputs]: Inputs[Name] extends ReportInput<infer Value> ? Value : Inputs[Name];
};

const isInput = (input: unknown): input is ReportInput<unknown> => Object.hasOwn(input as object, 'value');

export const valuesOf = <Inputs extends ReportInputs>(inputs: Inputs) =>
  Object.fromEntries(
    Object.entries(inputs).map(([name, input]) => [name, isInput(input) ? input.value : input]),
  ) as ValuesOf<Inputs>;

/** The inputs with these values, on which nothing was checked yet. */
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

/** What the slices of both report forms take. */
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
