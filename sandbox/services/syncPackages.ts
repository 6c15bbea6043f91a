import { DEFAULT_MODULE, masterCopiesOf, masterCopyOf } from '../data/masterCopies';
import { refuse, type Service } from '../service';
import type { World } from '../world';
import { sendNotification } from './notifications';

export const announceChanges = (world: World, signum: string) =>
  sendNotification(world, signum, { eventId: 'DatabaseSyncData', isBackground: true });

/** Hands each phone the changes of its module databases until it confirms them or gives them up. */
export const syncPackages: Service = ({ platform }, world) => {
  platform.get('/aqs-api/api/v2/atomicquery/deviceid/:deviceId', async (call) => {
    const deviceId = call.req.param('deviceId');
    const user = call.get('user');
    const packages = [];
    for (const [moduleId, master] of await masterCopiesOf(world, user)) {
      const moduleInstanceId = `${deviceId}_${moduleId}`;
      for (const each of await master.waitingFor(deviceId)) {
        packages.push({ ...each, signum: user.signum, moduleInstanceId });
      }
    }
    return call.json({ atomicQueries: packages });
  });

  platform.delete('/aqs-api/api/atomicquery', async (call) => {
    const { packagesIds } = await call.req.json();
    if (!Array.isArray(packagesIds)) return refuse(call, 400, 'packagesIds is needed');
    for (const [, master] of await masterCopiesOf(world, call.get('user')))
      await master.confirm(packagesIds.map(String));
    return call.json({ shouldDownloadMissingPackages: false });
  });

  platform.post('/aqs-api/api/v2/atomicquery/markfailed', async (call) => {
    const failures = await call.req.json();
    if (!Array.isArray(failures)) return refuse(call, 400, 'A list of failures is needed');
    const named = failures.map(({ id, failMessage }) => ({ id: String(id), message: String(failMessage) }));
    for (const [, master] of await masterCopiesOf(world, call.get('user'))) await master.markFailed(named);
    return call.json({});
  });
};

export const syncPackageControls = (world: World) => ({
  /** Changes a user's data in the back end, which then tells the user's phones. */
  changeData: async (signum: string, statements: readonly string[], moduleId = DEFAULT_MODULE) => {
    await (await masterCopyOf(world, signum, moduleId)).change(statements);
    announceChanges(world, signum);
  },
  /** Sends the phones a package that need not make sense. */
  sendPackage: async (signum: string, statements: readonly string[], moduleId = DEFAULT_MODULE) => {
    await (await masterCopyOf(world, signum, moduleId)).send(statements);
    announceChanges(world, signum);
  },
  /** What the back end holds. */
  readData: async (signum: string, sql: string, moduleId = DEFAULT_MODULE) =>
    (await masterCopyOf(world, signum, moduleId)).read(sql),
  /** The packages that phones gave up, with their reasons. */
  failedPackages: async (signum: string, moduleId = DEFAULT_MODULE) =>
    (await masterCopyOf(world, signum, moduleId)).failures(),
});
