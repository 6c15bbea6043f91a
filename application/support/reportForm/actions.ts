import type { Slice, UnknownAction } from '@reduxjs/toolkit';
import { Logger } from '../../../base/log/Logger';
import { type AppState, type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { vantorToast } from '../../../base/utils/vantorToast';
import { choosePicture } from '../../../device/pictures';
import type { LocalFile } from '../../../device/upload';
import { removeLogFile, rollLogFile } from '../../data/deviceLog';
import { wrapAction } from '../../frame/actions/ActionWrapper';
import { noteUser } from '../../frame/session/signedInUser';
import { loadingCounter } from '../../frame/slices/loading';
import { FeedbackService } from '../feedbackService';
import { type ReportTexts, tell, tellFailure } from './messages';
import { dropPictures, keepPicture } from './pictures';
import type { ReportInput, ReportState } from './state';
import { whileOnItsWay } from './unsentReports';
import { errorTextOf } from './validation';

interface Cases {
  readonly LOADING: (payload: { readonly result: number }) => UnknownAction;
  readonly FORM_UPDATE_INPUT_VALUE: (payload: { readonly inputName: string; readonly value: unknown }) => UnknownAction;
  readonly FORM_UPDATE_VALIDATION_TEXT: (payload: {
    readonly inputName: string;
    readonly value: unknown;
  }) => UnknownAction;
  readonly FORM_SWITCH_ATTACH_LOGS_CHECKBOX: (payload: { readonly attachLogs: boolean }) => UnknownAction;
  readonly FILE_LIST_UPDATE: (payload: { readonly files: readonly LocalFile[] }) => UnknownAction;
  readonly START_ANEW: () => UnknownAction;
}

interface ReportForm<State extends ReportState> {
  readonly slice: Pick<Slice<State>, 'name' | 'reducer'> & { readonly actions: Cases };
  readonly texts: ReportTexts;
  readonly log: Logger;
  /** Called after each change by the user. */
  readonly keepUnsent: () => AppThunk;
  readonly unsent: { readonly has: (id: string) => boolean };
}

/** One report on its way. */
interface Sending {
  readonly reportId: string;
  /** Whether its form is still open. */
  readonly isOpen: () => boolean;
  /** Whether its writer is still signed in. Nobody else may send it, or read what became of it. */
  readonly isTheirs: () => boolean;
  /** Says that it could not be sent. */
  readonly fail: (reason?: string, content?: string) => void;
}

interface Attachments {
  readonly files: readonly LocalFile[];
  /** The copy of the log, if that is sent, too. */
  readonly logPath?: string;
}

/** What the user can do with a report. Both forms use these actions. */
export function reportActions<State extends ReportState>({ slice, texts, log, keepUnsent, unsent }: ReportForm<State>) {
  const types = slice.actions;
  const stateOf = (state: AppState) => sliceOf<State>(state, slice);
  type Name = Extract<keyof State['inputs'], string>;

  const validateInputValue =
    (inputName: Name, value: unknown): AppThunk =>
    (dispatch, getState) => {
      const { validators } = stateOf(getState()).inputs[inputName as 'subject'];
      if (validators) {
        dispatch(types.FORM_UPDATE_VALIDATION_TEXT({ inputName, value: errorTextOf(value, validators) }));
      }
    };

  const setFiles =
    (files: readonly LocalFile[]): AppThunk =>
    (dispatch) => {
      dispatch(types.FILE_LIST_UPDATE({ files }));
      dispatch(keepUnsent());
    };

  const addPicture =
    (reportId: string, picture: LocalFile): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      const isThere = () => stateOf(getState()).inputs.files.some(({ name }) => name === picture.name);
      if (isThere()) return tell(`${texts}.AlertAttachFile`, t(`${texts}.AlertAttachFileDuplicateContent`));
      const kept = await keepPicture(picture);
      const { inputs, reportId: shown } = stateOf(getState());
      // Meanwhile the user may have closed the form, or chosen the same picture again.
      if (shown === reportId && !isThere()) dispatch(setFiles([...inputs.files, kept]));
      else dropPictures([kept]);
      return undefined;
    };

  const counter = loadingCounter(slice, (result) => types.LOADING({ result }));

  /** Makes the action that sends the report of the open form. The user may close that form meanwhile. */
  const sending = (send: (report: Sending) => AppThunk<Promise<void>>) => {
    const begin: AppThunk<Promise<void>> = (dispatch, getState) => {
      const { reportId } = stateOf(getState());
      const isOpen = () => stateOf(getState()).reportId === reportId;
      const isTheirs = noteUser();
      const fail = (reason = '', content = `${texts}.AlertFailContent`) => {
        log.error(reason);
        if (!isTheirs()) return;
        const retry = isOpen() ? () => dispatch(action()) : undefined;
        tellFailure({ title: `${texts}.AlertTitle`, content, isKept: unsent.has(reportId), retry });
      };
      return whileOnItsWay(reportId, dispatch(send({ reportId, isOpen, isTheirs, fail })));
    };
    const action = () => wrapAction(begin, log).withLoadingState(counter).toAction();
    return action;
  };

  return {
    sending,
    validateInputValue,
    updateInput:
      (inputName: Name, value: unknown): AppThunk =>
      (dispatch) => {
        dispatch(validateInputValue(inputName, value));
        dispatch(types.FORM_UPDATE_INPUT_VALUE({ inputName, value }));
        dispatch(keepUnsent());
      },
    switchAttachLogsCheckbox: (): AppThunk => (dispatch, getState) => {
      const { value } = stateOf(getState()).inputs.attachLogs;
      dispatch(types.FORM_SWITCH_ATTACH_LOGS_CHECKBOX({ attachLogs: !value }));
      dispatch(keepUnsent());
    },
    pickFiles: (): AppThunk<Promise<void>> => async (dispatch, getState) => {
      const { reportId } = stateOf(getState());
      try {
        const picture = await choosePicture();
        if (picture) await dispatch(addPicture(reportId, picture));
      } catch (error) {
        log.error(error);
        const reason = Logger.formatErrorLog(error);
        tell(`${texts}.AlertAttachFile`, `${t(`${texts}.AlertAttachFileErrorContent`)}${reason}`);
      }
    },
    deleteFile:
      ({ name }: Pick<LocalFile, 'name'>): AppThunk =>
      (dispatch, getState) => {
        const { files } = stateOf(getState()).inputs;
        dispatch(setFiles(files.filter((file) => file.name !== name)));
        dropPictures(files.filter((file) => file.name === name));
      },
    /** Drops a report that was not sent, so that the user can write another one. */
    startAnew: (): AppThunk => (dispatch, getState) => {
      const { files } = stateOf(getState()).inputs;
      dispatch(types.START_ANEW());
      dispatch(keepUnsent());
      dropPictures(files);
    },
    /** Checks every input. Answers whether all are valid. */
    validateInputs: (): AppThunk<boolean> => (dispatch, getState) => {
      const names = Object.keys(stateOf(getState()).inputs) as Name[];
      for (const name of names) {
        const { value } = stateOf(getState()).inputs[name as 'subject'];
        dispatch(validateInputValue(name, value));
      }
      return Object.values(stateOf(getState()).inputs).every(
        (input: Partial<ReportInput<unknown>>) => !input.errorText,
      );
    },
    /** The invalid input may be outside the part of the form that the user sees. */
    tellWhereToLook: () => vantorToast.showShortToast(t('FeedbackView.LookAtMarked')),
    /** Writes the log anew and puts it before the pictures. If that fails, answers why. */
    gatherAttachments:
      (): AppThunk<Promise<Attachments | { readonly errorMessage?: string }>> => async (_dispatch, getState) => {
        const { attachLogs, files } = stateOf(getState()).inputs;
        if (!attachLogs.value) return { files };
        log.debug('Rolling log file');
        const { fileMetadata, errorMessage } = await rollLogFile();
        if (!fileMetadata) return { errorMessage };
        const { path, name, type } = fileMetadata;
        return { files: [{ uri: `file://${path}`, name, type }, ...files], logPath: path };
      },
    /** Deletes the copy of the log after sending it, so that the next user of the phone does not find it. */
    uploadAttachments: async ({ files, logPath }: Attachments) => {
      const uploaded = await FeedbackService.uploadAttachments(files);
      if (logPath) await removeLogFile(logPath);
      return uploaded;
    },
  };
}
