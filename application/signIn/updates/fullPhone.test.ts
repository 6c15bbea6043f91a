import { X509Certificate } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { DownloadedPackage } from '../../data/modules';

const sandbox = await vi.hoisted(async () => {
  const started = await (await import('../../../test/phone')).startOwnSandbox();
  process.env.EXPO_PUBLIC_UPDATES_URL = `${started.address}/updates/manifest`;
  return started;
});
afterAll(() => sandbox.stop());

test('a package that is published after a start on a full phone is found by the next download', async () => {
  const { publicKey } = new X509Certificate(readFileSync('device/codeUpdates/sandbox-certificate.pem'));
  vi.stubEnv('EXPO_PUBLIC_UPDATES_PUBLIC_KEY', publicKey.export({ type: 'spki', format: 'der' }).toString('base64'));
  const { deviceInformation } = await import('../../../device/info');
  const { createStore } = await import('../../../test/session');
  const { CodePushService } = await import('../../data/modules');
  const { checkForUpdate } = await import('.');

  vi.spyOn(deviceInformation, 'freeDiskStorage').mockResolvedValue(0);
  const answers = vi.spyOn(globalThis, 'fetch');
  await CodePushService.lookForUpdate();
  await vi.waitFor(() => expect(answers.mock.settledResults).toMatchObject([{ type: 'fulfilled' }]));
  const say = () => ({ type: 'said' });
  await checkForUpdate(createStore().dispatch, () => {}, say, say);

  sandbox.controls.publishPackage('sandbox-default');
  const downloaded = await new Promise<readonly DownloadedPackage[]>((resolve) => {
    const finishedCallback = (_: unknown, packages: readonly DownloadedPackage[]) => resolve(packages);
    void CodePushService.downloadDeployments({ deployments: [], addDefault: true, finishedCallback });
  });
  expect(downloaded.map(({ label }) => label)).toEqual(['v1']);
});
