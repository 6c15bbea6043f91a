import { Logger } from '../../../base/log/Logger';
import { type AppThunk, type SliceHandle, sliceOf } from '../../../base/store';
import { keyValue } from '../../../device/keyValue';
import { newUuid } from '../../../device/random';
import { findPicture } from './pictures';
import type { Opening, ReportInputs, ReportState, ValuesOf } from './state';

const log = new Logger('UnsentReports');

type Written = ValuesOf<ReportInputs>;

interface UnsentReport<Values> {
  readonly id: string;
  /** The writer of the report: others may use this phone, too. */
  readonly signum: string;
  readonly openedWith: string;
  readonly values: Values;
}

/** The reports that are being sent. Nobody is offered them again meanwhile: they would arrive twice. */
const onTheirWay = new Set<string>();

export async function whileOnItsWay(id: string, sending: Promise<void>): Promise<void> {
  onTheirWay.add(id);
  await sending.finally(() => onTheirWay.delete(id));
}

/** Keeps reports that were not sent, the newest first. It stores each letter, since the app may end at any time. */
export function unsentReports<Values extends Written>(item: string) {
  type Report = UnsentReport<Values>;

  const read = (): readonly Report[] => {
    try {
      const stored: unknown = JSON.parse(keyValue.getSync(item) || '[]');
      return Array.isArray(stored) ? stored : [];
    } catch (error) {
      log.error(error);
      return [];
    }
  };
  const write = (reports: readonly Report[]) => {
    try {
      keyValue.setSync(item, JSON.stringify(reports));
    } catch (error) {
      // On a full phone the user can still write and send the report.
      log.error(error);
    }
  };
  const others = (id: string) => read().filter((report) => report.id !== id);

  return {
    keep: (report: Report) => write([report, ...others(report.id)]),
    forget: (id: string) => write(others(id)),
    has: (id: string): boolean => read().some((report) => report.id === id),
    /** The writer's report that began with this text. With an empty text, their newest report. */
    find: (signum: string, openedWith: string): Report | undefined => {
      const found = read().find(
        (report) =>
          report.signum === signum &&
          (openedWith === '' || report.openedWith === openedWith) &&
          !onTheirWay.has(report.id),
      );
      return found && { ...found, values: { ...found.values, files: found.values.files.map(findPicture) } };
    },
  };
}

/** Stores what the user has written, and removes it when there is nothing left. */
export const makeKeepUnsent =
  <State extends ReportState, Values extends Written>(
    slice: SliceHandle<State>,
    unsent: { readonly keep: (report: UnsentReport<Values>) => void; readonly forget: (id: string) => void },
    valuesOf: (state: State) => Values,
  ) =>
  (): AppThunk =>
  (_dispatch, getState) => {
    const state = sliceOf(getState(), slice);
    const values = valuesOf(state);
    if (!values.subject && !values.content && !values.files.length) return unsent.forget(state.reportId);
    const { signum } = getState().commonDataState.loggedUser;
    return unsent.keep({ id: state.reportId, signum, openedWith: state.openedWith, values });
  };

/** Opens the writer's earlier report if it was not sent, and otherwise a new one with the prepared texts. */
export function openReport<Values extends Written>(
  unsent: { readonly find: (signum: string, openedWith: string) => UnsentReport<Values> | undefined },
  prepared: Values,
  signum: string,
): { readonly opening: Opening; readonly values: Values } {
  const openedWith = [prepared.subject, prepared.content].filter(Boolean).join('\n');
  const report = unsent.find(signum, openedWith);
  if (!report) return { opening: { reportId: newUuid(), openedWith, isBack: false }, values: prepared };
  return { opening: { reportId: report.id, openedWith: report.openedWith, isBack: true }, values: report.values };
}
