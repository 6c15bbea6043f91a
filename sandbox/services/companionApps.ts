import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import { GROUPS } from '../people';
import type { Env, Service } from '../service';
import { page } from './page';

const companionApp = (number: number, nameShort: string, nameLong: string, details: object) => ({
  id: `5c0000000000000000000a${String(number).padStart(2, '0')}`,
  platform: 'android',
  nameShort,
  nameLong,
  description: `${nameLong} for the maker's equipment.`,
  version: '1.0.0',
  packageName: `com.tolvane.sandbox.app${number}`,
  apkFileDownloadUrl: '',
  apkFileName: '',
  requiredSpaceToInstall: '',
  cookiesPermission: false,
  tokenPermission: false,
  sendRequesterBundleId: true,
  sendOfflineModeFlag: true,
  sendUserSignum: true,
  requiredIdmGroups: [],
  customConfig: { googlePlayStoreSource: 'true' },
  ...details,
});

const catalogue = [
  companionApp(1, 'Site photos', 'Pictures of a site visit', { cookiesPermission: true, tokenPermission: true }),
  companionApp(2, 'Cable check', 'Measurements of antenna cables', { requiredIdmGroups: [GROUPS.engineers] }),
];

/** The integration manager: which other field apps the maker offers. */
export const companionApps: Service = ({ cookieOnly }) => {
  cookieOnly.get('/emam-api/api/externalMobileApps', (call) => call.json(catalogue));
};

// What came along stands behind the "#", which a browser sends nowhere.
const SHOW_EXTRAS = `
  const extras = JSON.parse(decodeURIComponent(location.hash.slice(1)) || '{}');
  const shown = (name, value) => /token|cookie/.test(name) && value ? 'received' : String(value);
  document.querySelector('pre').textContent =
    Object.entries(extras).map(([name, value]) => name + ': ' + shown(name, value)).join('\\n') || 'nothing';`;

/** In a browser no other app can be started: this page takes its place and tells what it was started with. */
export const launchPage = () =>
  new Hono<Env>().get('/:packageName', (call) => {
    const app = catalogue.find(({ packageName }) => packageName === call.req.param('packageName'));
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
