import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import type { Env, OpenService, Service } from '../../service';
import type { World } from '../../world';
import { page } from '../page';
import { catalogueAt, findApp } from './catalogue';
import { packageControls } from './packages';
import { batteries, packages, portal, portalControls } from './portal';
import { behindOwnGateway, samlControls } from './saml';

/** Answers which other field apps the maker offers. */
export const companionApps: Service = ({ cookieOnly }, world) => {
  cookieOnly.get('/emam-api/api/externalMobileApps', (call) =>
    call.json(catalogueAt(world, new URL(call.req.url).origin)),
  );
};

// The app puts this data after the "#", which a browser does not send.
const SCRIPT = `
  const shown = (name, value) => /token|cookie/.test(name) && value ? 'received' : String(value);
  const show = (extras) => {
    document.querySelector('pre').textContent =
    Object.entries(extras).map(([name, value]) => name + ': ' + shown(name, value)).join('\\n') || 'nothing';
  };
  show(JSON.parse(decodeURIComponent(location.hash.slice(1)) || '{}'));
  history.replaceState(null, '', location.pathname + location.search);

  const caller = location.pathname.split('/').pop();
  const claimed = new URLSearchParams(location.search).get('as') || caller;
  new BroadcastChannel('companionAppAnswers').onmessage = ({ data }) => show(data.extras);
  document.getElementById('renew').onclick = () => {
    const extras = { requester_bundle_id: claimed, renew_cookies: true, renew_token: true };
    localStorage.setItem('companionAppRequest', JSON.stringify({ caller, extras }));
    window.open('/');
  };
  document.getElementById('ended').onclick = () => {
    const event = { AUTHORIZE_AGAIN_REQUEST_KEY: String(Date.now()), APP_BUNDLE_NAME_KEY: claimed };
    localStorage.setItem('companionAppEvent', JSON.stringify(event));
    localStorage.removeItem('companionAppEvent');
  };`;

/**
 * A browser cannot start another app, so this page replaces it. It shows what it was started with, and can ask for
 * more. With "?as=" and the package of another app, it pretends to be that one.
 */
const launchPage = (world: World) =>
  new Hono<Env>().get('/:packageName', (call) => {
    const app = findApp(world, call.req.param('packageName'));
    if (!app) return call.notFound();
    return call.html(
      page(
        app.nameShort,
        html`<h1>${app.nameShort}</h1>
        <p>This app has got:</p>
        <pre></pre>
        <button id="renew">Ask for fresh session data<small>Close the app first, as a browser runs it once</small></button>
        <button id="ended">Say that the session has ended</button>
        <script>${raw(SCRIPT)}</script>`,
      ),
    );
  });

/** The companion apps' own services, outside the platform. */
export const companionPlaces: readonly (readonly [path: string, service: OpenService])[] = [
  ['/companion', launchPage],
  ['/packages', packages],
  ['/portal', (world, address) => behindOwnGateway(world, '/portal', portal(world, address))],
  ['/batteries', (world) => behindOwnGateway(world, '/batteries', batteries(world))],
];

export const companionControls = (world: World) => ({
  ...packageControls(world),
  ...portalControls(world),
  ...samlControls(world),
});
