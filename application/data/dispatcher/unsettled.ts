import { Logger } from '../../../base/log/Logger';
import type { LoggedUser } from '../../../base/session';
import { signedInUser } from '../../frame/session/signedInUser';
import type { Unsettled } from '../databases';
import { correlationIdsIn } from '../databases/correlationIds';
import { hasModuleDatabase, withModuleDatabase } from '../databases/withModuleDatabase';
import { findStanding, findUnsettledOperations, isBeingWritten, isWeekOld, noteSettled } from './ObjectStorage';
import { isOrder, OP_STATUS, type QueuedOperation } from './operations';
import { endOf, findStandingRows, findsAny } from './shownRows';

const logger = new Logger('Dispatcher');

function changesOf(operation: QueuedOperation) {
  const { op_status, op_statements } = operation;
  // Whoever is still writing the rows will write them into the new file.
  if (!op_statements || isBeingWritten(operation)) return [];
  return op_status === OP_STATUS.ERROR ? endOf(operation) : [op_statements];
}

/** What a new database of the module has to show although the server does not know it. */
export async function findUnsettled(user: string, moduleId: string): Promise<Unsettled> {
  const operations = await findUnsettledOperations(user, moduleId);
  // A refused change adds nothing to an RMA. If the server has removed that RMA, it must not come back for it.
  const unknown = operations.filter((operation) => operation.op_status !== OP_STATUS.ERROR || isOrder(operation));
  return { ids: correlationIdsIn(unknown), changes: operations.flatMap(changesOf) };
}

const isShown = (operation: QueuedOperation, user?: LoggedUser): Promise<boolean> =>
  withModuleDatabase(user, operation.op_module, (database) => findsAny(database, findStandingRows(operation)));

/** An order that the server has accepted but never lists would otherwise come back for ever. */
const isGivenUp = (operation: QueuedOperation): boolean =>
  operation.op_status === OP_STATUS.PROCESSED && isWeekOld(operation);

async function forgetIfSettled(operation: QueuedOperation, user?: LoggedUser): Promise<void> {
  if (!(await hasModuleDatabase(user, operation.op_module))) return;
  if (isGivenUp(operation) || !(await isShown(operation, user))) await noteSettled(operation);
}

const warn = (error: unknown) => logger.warn(error);

/**
 * Forgets the accepted orders that have got their number, and the refusals that no row shows any more, because the user
 * has deleted the order or made it anew, or the server has changed the row. Otherwise a new database would bring them
 * back. Never rejects.
 */
export async function forgetSettled(user = signedInUser()): Promise<void> {
  const standing = await findStanding(user).catch(warn);
  // One module's database may be damaged. What is settled in the others is forgotten all the same.
  for (const operation of standing ?? []) await forgetIfSettled(operation, user).catch(warn);
}
