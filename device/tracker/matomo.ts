import { httpFetch } from '../http';
import type { Tracker } from './contract';

type HeadersFor = (cookie: string | undefined) => Record<string, string>;

export function createTracker(headersFor: HeadersFor): Tracker {
  let endpoint = '';
  let site = '';
  let cookie: string | undefined;
  let user = '';

  const hit = async (details: Record<string, string | undefined>) => {
    const query = new URLSearchParams({ idsite: site, rec: '1', apiv: '1', uid: user, rand: String(Math.random()) });
    for (const [name, value] of Object.entries(details)) if (value !== undefined) query.set(name, value);
    await httpFetch(`${endpoint}?${query}`, { headers: headersFor(cookie) });
  };

  return {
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
}
