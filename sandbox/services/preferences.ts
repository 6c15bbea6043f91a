import type { Service } from '../service';
import { worldPart } from '../world';
import { onlyOwn } from './profiles';

interface Preferences {
  vswrOrReturnLoss: string;
  /** The names of nodes, by customer and report. */
  favourites: Record<string, string[]>;
  lastSubmitted: { readonly customer: string; readonly nodes: readonly string[] };
}

const preferences = worldPart<Record<string, Preferences>>('preferences', () => ({}));

const initial = (): Preferences => ({
  vswrOrReturnLoss: 'VSWR',
  favourites: {},
  lastSubmitted: { customer: '', nodes: [] },
});

const groupOf = (customer: string, report: string) => JSON.stringify([customer, report]);

/** What site analytics remember about each user. It answers null for what nobody has chosen yet. */
export const userPreferences: Service = ({ platform }, world) => {
  const own = (signum: string) => world.read(preferences)[signum];
  const change = (signum: string, work: (own: Preferences) => void) =>
    world.change(preferences, (all) => {
      all[signum] ??= initial();
      work(all[signum]);
    });

  const selection = '/upm-api/api/siteanalytics/:signum';
  platform.get(selection, onlyOwn, (call) => call.json(own(call.get('user').signum)?.vswrOrReturnLoss ?? null));
  platform.post(selection, onlyOwn, async (call) => {
    const { vswrOrReturnLossSelection } = await call.req.json();
    change(call.get('user').signum, (all) => {
      all.vswrOrReturnLoss = String(vswrOrReturnLossSelection);
    });
    return call.json({});
  });

  const favourites = '/upm-api/api/favoriteNodes/:signum';
  platform.get(`${favourites}/:customer/:report`, onlyOwn, (call) => {
    const { customer, report } = call.req.param();
    return call.json(own(call.get('user').signum)?.favourites[groupOf(customer, report)] ?? null);
  });
  platform.put(favourites, onlyOwn, async (call) => {
    const { customer, report, nodes } = await call.req.json();
    change(call.get('user').signum, (all) => {
      const group = groupOf(customer, report);
      all.favourites[group] = [...new Set([...(all.favourites[group] ?? []), ...nodes])];
    });
    return call.json({});
  });
  platform.delete(`${favourites}/:customer/:report/:node`, onlyOwn, (call) => {
    const { customer, report, node } = call.req.param();
    change(call.get('user').signum, (all) => {
      const group = groupOf(customer, report);
      all.favourites[group] = (all.favourites[group] ?? []).filter((one) => one !== node);
    });
    return call.json({});
  });

  const lastSubmitted = '/upm-api/api/lastSubmittedNodes/:signum';
  platform.get(lastSubmitted, onlyOwn, (call) => call.json(own(call.get('user').signum)?.lastSubmitted ?? null));
  platform.put(lastSubmitted, onlyOwn, async (call) => {
    const { customer, nodes } = await call.req.json();
    change(call.get('user').signum, (all) => {
      all.lastSubmitted = { customer, nodes };
    });
    return call.json({});
  });
};
