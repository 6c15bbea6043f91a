import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { plannedRefusal } from '../accidents';
import { look } from '../control';
import { DEFAULT_MODULE, masterCopy, masterCopyOf } from '../data/masterCopies';
import type { Frame } from '../data/operations';
import { USER } from '../people';
import { refuse, type Service } from '../service';
import type { World } from '../world';
import { isModule, MODULE } from './modules';
import { announceChanges } from './syncPackages';

/** An expired token, and a busy server: these say nothing of the operation itself. */
const NO_VERDICT = [401, 429, 502, 503, 504];

/** Receives what users did on their phones, one operation in each request. */
export const dispatcher: Service = ({ platform }, world) => {
  platform.post('/dispatcher-api/api/dispatcher/', async (call) => {
    const frame: Frame = await call.req.json().catch(() => ({}));
    const planned = plannedRefusal(world, call);
    if (planned && NO_VERDICT.includes(planned.status)) {
      return refuse(call, planned.status as ContentfulStatusCode, planned.text);
    }
    const [, moduleId = ''] = String(frame.moduleInstanceId ?? frame.ModuleInstanceId).split('_');
    // An order for a module that was withdrawn meanwhile still counts. So refuse only modules that do not exist.
    if (!isModule(world, moduleId)) return refuse(call, 400, 'The operation belongs to no known module');

    const user = call.get('user');
    const master = await masterCopy(world, user, moduleId);
    const { refusal, isNews } = await master.receive(frame, planned?.text);
    if (isNews) announceChanges(world, user.signum);
    if (refusal === undefined) return call.json({});
    return refuse(call, (planned?.status ?? 400) as ContentfulStatusCode, refusal);
  });
};

export const dispatcherControls = (world: World) => ({
  operations: look(
    'Every order and change that arrived in good order, oldest first, however often it was sent.',
    [USER, MODULE],
    async (signum, moduleId = DEFAULT_MODULE) => (await masterCopyOf(world, signum, moduleId)).operations(),
  ),
});
