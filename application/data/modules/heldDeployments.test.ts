import type { ModuleDeployment } from '../../../base/session';
import type { AppStore } from '../../../base/store';
import { codeUpdates } from '../../../device/codeUpdates';
import { createStore } from '../../../test/session';
import { refreshStoredApplications, saveApplications, updateDownloadedStatus } from '.';

let store: AppStore;
const held = () =>
  store.getState().commonDataState.codePushDeployments.map(({ key, name, downloaded }) => [key, name, downloaded]);

beforeEach(() => {
  store = createStore();
  vi.spyOn(codeUpdates, 'stored').mockImplementation(async (key) => (key === 'B' ? ({} as never) : undefined));
});

test('deployments are each held once, the default one first, with what is on the phone', async () => {
  const news: (ModuleDeployment | undefined)[] = [
    { key: 'B', name: 'b' },
    { key: 'A', name: 'a' },
    { key: 'B', name: 'again' },
    { name: 'without a key' },
    undefined,
    { key: 'S', name: 'z', static: true },
    { default: true, name: 'default' },
  ];
  await store.dispatch(updateDownloadedStatus(news, true));
  expect(held()).toEqual([
    [undefined, 'default', true],
    ['S', 'z', false],
    ['A', 'a', false],
    ['B', 'b', true],
  ]);

  await store.dispatch(
    updateDownloadedStatus([
      { key: 'A', name: 'newer' },
      { key: 'C', name: 'c' },
    ]),
  );
  expect(held().map(([key, name]) => key ?? name)).toEqual(['default', 'S', 'A', 'B', 'C']);
  expect(held()[2]).toEqual(['A', 'a', false]);
});

test('deployments of the stored modules go by the name of their module', async () => {
  await saveApplications([
    {
      id: 'b'.repeat(24),
      name: 'Beta',
      deployments: [
        { key: 'B', name: 'stage' },
        { key: 'B2', name: 'test' },
      ],
    },
    { id: 'c'.repeat(24), name: 'Without' },
  ]);
  await store.dispatch(refreshStoredApplications());
  expect(held()).toEqual([
    ['B', 'Beta', true],
    ['B2', 'Beta', false],
  ]);
});
