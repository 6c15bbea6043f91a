import { Logger } from '../../../base/log/Logger';
import { keyValue } from '../../../device/keyValue';
import type { LocalFile } from '../../../device/upload';
import { findPicture } from './pictures';

const log = new Logger('UnsentReports');

interface WithFiles {
  readonly files: readonly LocalFile[];
}

interface UnsentReport<Values> {
  readonly id: string;
  /** Whose it is: a phone may pass from hand to hand. */
  readonly signum: string;
  readonly openedWith: string;
  readonly values: Values;
}

/** What was written and not sent, newest first. It is on the storage with each letter: the app may end at any time. */
export function unsentReports<Values extends WithFiles>(item: string) {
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
      // A full storage keeps nobody from writing on and sending.
      log.error(error);
    }
  };
  const others = (id: string) => read().filter((report) => report.id !== id);

  return {
    keep: (report: Report) => write([report, ...others(report.id)]),
    forget: (id: string) => write(others(id)),
    /** The report that began with the same text; the last one when nothing is said of its beginning. */
    find: (signum: string, openedWith: string): Report | undefined => {
      const found = read().find(
        (report) => report.signum === signum && (openedWith === '' || report.openedWith === openedWith),
      );
      return found && { ...found, values: { ...found.values, files: found.values.files.map(findPicture) } };
    },
  };
}
