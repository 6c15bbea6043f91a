import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { checkContent, readManifest } from '../../device/codeUpdates/signedPackage';
import { type Sandbox, startSandbox } from '../server';
import { asking } from '../testing/asking';
import { type SignedIn, signIn } from '../testing/signIn';

const PIN_HASH = '$2a$10$kD9nn7QgBRyfXM3k7.0e4uUffmgwqrSSQFEaRU2SEtB4lf5ABhkqe';

let stateFolder: string;
let sandbox: Sandbox;
let engineer: SignedIn;
const ask: ReturnType<typeof asking> = (...given) => asking(sandbox.address, engineer)(...given);

beforeEach(async () => {
  stateFolder = mkdtempSync(join(tmpdir(), 'sandbox-users-'));
  sandbox = await startSandbox({ port: 0, stateFolder });
  engineer = await signIn(sandbox.address, 'ENGINEER');
});
afterEach(async () => {
  await sandbox.stop();
  rmSync(stateFolder, { recursive: true });
});

test('a registered phone gets back its PIN hash and its modules, also after a restart', async () => {
  const path = '/upm-api/api/device/ENGINEER/phone';
  expect((await ask('GET', path)).status).toBe(404);
  await ask('POST', '/upm-api/api/userProfile', { signum: 'ENGINEER', name: 'Field Engineer', email: 'a@example.com' });
  const lastLogInDate = '2026-01-01T00:00:00.000Z';
  await ask('POST', '/upm-api/api/device/ENGINEER', { deviceId: 'phone', pin: PIN_HASH, lastLogInDate, modules: [] });
  const [{ id }] = await (await ask('GET', '/modules-api/api/userModules')).json();
  await ask('POST', '/upm-api/api/moduleInstance/ENGINEER/phone', { modules: [{ module: id }] });
  sandbox.controls.requireNewDatabases('ENGINEER', 'phone', id);
  await sandbox.stop();
  sandbox = await startSandbox({ port: 0, stateFolder });

  const seen = async (isSignIn: boolean) =>
    (await ask('GET', path, undefined, { update_login_time: String(isSignIn) })).json();
  const modules = [{ module: { id }, initRequired: true }];
  expect(await seen(false)).toMatchObject({ pin: PIN_HASH, name: 'Field Engineer', lastLogInDate, modules });
  expect((await seen(true)).lastLogInDate > lastLogInDate).toBe(true);
  await ask('POST', '/upm-api/api/moduleInstance/ENGINEER/phone', { modules: [{ module: id }] });
  expect(await seen(false)).toMatchObject({ modules: [{ module: { id } }] });
  expect((await ask('GET', '/upm-api/api/device/CUSTOMER/phone')).status).toBe(403);
});

test('favourite nodes keep their names, also those with characters that have a meaning in addresses', async () => {
  const path = '/upm-api/api/favoriteNodes/ENGINEER';
  const own = async () => (await ask('GET', `${path}/A%2FB%20Tel/3`)).json();
  await ask('PUT', path, { customer: 'A/B Tel', report: '3', nodes: ['N/1?', 'N2'] });
  await ask('PUT', path, { customer: 'A/B Tel', report: '3', nodes: ['N2', 'N3'] });
  expect(await own()).toEqual(['N/1?', 'N2', 'N3']);

  await ask('DELETE', `${path}/A%2FB%20Tel/3/N%2F1%3F`);

  expect(await own()).toEqual(['N2', 'N3']);
});

test('the app accepts the packages of the update service, unless they are damaged', async () => {
  const key = 'sandbox-emea-android';
  const offered = async () => {
    const headers = { 'expo-channel-name': key, 'expo-runtime-version': '1.0.0' };
    const answer = await fetch(`${sandbox.address}/updates/manifest`, { headers });
    if (answer.status === 204) return undefined;
    const [, signature = ''] = /sig="([^"]*)"/.exec(answer.headers.get('expo-signature') ?? '') ?? [];
    const manifest = await readManifest({ text: await answer.text(), signature }, key);
    await checkContent(manifest, await (await fetch(manifest.launchAsset.url)).arrayBuffer());
    return manifest;
  };

  expect(await offered()).toMatchObject({ runtimeVersion: '1.0.0', extra: { deploymentKey: key, label: 'v1' } });
  sandbox.controls.publishPackage(key, { appVersion: '2.0.0' });
  expect(await offered()).toMatchObject({ runtimeVersion: '2.0.0', extra: { label: 'v2' } });
  sandbox.controls.publishPackage(key, { fault: 'signature' });
  await expect(offered()).rejects.toMatchObject({ reason: 'badPackage' });
  sandbox.controls.publishPackage(key, { fault: 'digest' });
  await expect(offered()).rejects.toMatchObject({ reason: 'badPackage' });
  sandbox.controls.withdrawPackages(key);
  expect(await offered()).toBeUndefined();
});
