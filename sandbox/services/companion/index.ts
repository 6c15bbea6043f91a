import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import type { Env, OpenService, Service } from '../../service';
import type { World } from '../../world';
import { page } from '../page';
import { catalogueAt, findApp } from './catalogue';
import { packageControls } from './packages';
import { batteries, packages, portal, portalControls } from './portal';
import { behindOwnGateway, samlControls } from './saml';

/** The integration manager: which other field apps the maker offers. */
export const companionApps: Service = ({ cookieOnly }, world) => {
  cookieOnly.get('/emam-api/api/externalMobileApps', (call) =>
    call.json(catalogueAt(world, new URL(call.req.url).origin)),
  );
};

// What came along stands behind the "#", which a browser sends nowhere.
const SHOW_EXTRAS = `
  const extras = JSON.parse(decodeURIComponent(location.hash.slice(1)) || '{}');
  history.replaceState(null, '', location.pathname);
  const shown = (name, value) => /token|cookie/.test(name) && value ? 'received' : String(value);
  document.querySelector('pre').textContent =
    Object.entries(extras).map(([name, value]) => name + ': ' + shown(name, value)).join('\\n') || 'nothing';`;

/** In a browser no other app can be started: this page takes its place and tells what it was started with. */
const launchPage = (world: World) =>
  new Hono<Env>().get('/:packageName', (call) => {
    const app = findApp(world, call.req.param('packageName'));
    if (!app) return call.notFound();
    return call.html(
      page(
        app.nameShort,
        html`<h1>${app.nameShort}</h1>
        <p>This app was started with:</p>
        <pre></pre>
        <script>${raw(SHOW_EXTRAS)}</script>`,
      ),
    );
  });

/** What the companion apps have outside the platform. */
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
