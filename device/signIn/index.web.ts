import { type Authorize, WINDOW_BLOCKED } from './contract';

export { type AuthorizationState, WINDOW_BLOCKED } from './contract';

/** When the provider sends the user back, that page tells its address on this channel: see `public/index.html`. */
const CHANNEL = 'signIn';
const LOOK_EVERY = 500;

const stateOf = (url: string) => new URL(url).searchParams.get('state');

function addressAfter(url: string, page: Window): Promise<string | undefined> {
  return new Promise((resolve) => {
    const channel = new BroadcastChannel(CHANNEL);
    const ownEnd = new BroadcastChannel(CHANNEL);
    const closed = `closed ${stateOf(url)}`;
    let wasClosed = false;
    const end = (address?: string) => {
      clearInterval(looking);
      channel.close();
      ownEnd.close();
      resolve(address);
    };
    // A page that comes back closes itself, while its message may still be on its way. This one arrives after it.
    const looking = setInterval(() => {
      if (page.closed && wasClosed) ownEnd.postMessage(closed);
      wasClosed = page.closed;
    }, LOOK_EVERY);
    // Another tab may sign in at the same time.
    channel.onmessage = ({ data }) => {
      if (data === closed) end();
      else if (URL.canParse(data) && stateOf(data) === stateOf(url)) end(data);
    };
    page.location.href = url;
  });
}

export const authorize: Authorize = async (request) => {
  // This comes before any `await`: a browser only opens a window right after the user has pressed something.
  const page = window.open('', '_blank', 'popup,width=480,height=680');
  if (!page) throw new Error(WINDOW_BLOCKED);
  try {
    const { runCodeFlow } = await import('./codeFlow');
    const redirectUrl = `${location.origin}/oauth/redirect`;
    return await runCodeFlow({ ...request, redirectUrl }, (url) => addressAfter(url, page));
  } finally {
    page.close();
  }
};
