import { httpFetch } from '../http';
import type { Tracker } from './contract';

let endpoint = '';
let site = '';
let cookie: string | undefined;
let user = '';

async function hit(details: Record<string, string | undefined>): Promise<void> {
  const query = new URLSearchParams({ idsite: site, rec: '1', apiv: '1', uid: user, rand: String(Math.random()) });
  for (const [name, value] of Object.entries(details)) if (value !== undefined) query.set(name, value);
  await httpFetch(`${endpoint}?${query}`, { headers: cookie ? { Cookie: cookie } : {} });
}

export const tracker: Tracker = {
  initialise: (address, siteId) => {
    endpoint = address;
    site = String(siteId);
  },
  setCookie: (text) => {
    cookie = text;
  },
  setUserId: (id) => {
    user = id;
  },
  trackScreen: (path, title) => hit({ url: `https://app${path}`, action_name: title }),
  trackEvent: (category, action, name, value) =>
    hit({ e_c: category, e_a: action, e_n: name, e_v: value === undefined ? undefined : String(value) }),
};
