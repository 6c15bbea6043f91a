import { look } from '../control';
import { record } from '../record';
import type { Service } from '../service';
import { type World, worldPart } from '../world';

/** A tracked screen (`url`, `action_name`) or event (`e_c`, `e_a`, `e_n`, `e_v`), as the tracker sent it. */
type Hit = Readonly<Record<string, string>>;

const hits = worldPart<Hit[]>('hits', () => [], { kept: false });

/** Usage statistics. The tracker sends its parameters in the address or as a form. */
export const matomo: Service = ({ cookieOnly }, world) => {
  cookieOnly.on(['GET', 'POST'], '/matomo/matomo.php', async (call) => {
    const form = call.req.method === 'POST' ? ((await call.req.parseBody()) as Hit) : {};
    world.change(hits, (all) => record(all, { ...call.req.query(), ...form }));
    return call.body(null, 204);
  });
};

export const matomoControls = (world: World) => ({
  hits: look('What usage analytics received, oldest first.', [], () => world.read(hits)),
});
