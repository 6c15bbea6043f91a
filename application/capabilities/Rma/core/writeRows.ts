import type { SqlResult, Statement } from '../../../../device/sqlite';
import { executeSqlQueriesWithTransaction } from '../../../data/access';

/** Either all statements take effect, or none does. */
export const writeRows = (statements: readonly Statement[]): Promise<readonly SqlResult[]> =>
  executeSqlQueriesWithTransaction(
    statements.map(({ sql }) => sql),
    statements.map(({ parameters = [] }) => parameters),
  );
