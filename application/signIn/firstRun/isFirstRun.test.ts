import { mongoStorage } from '../../data/access';
import { removeStoredApplications, saveApplications } from '../../data/modules';
import { isFirstRun } from './isFirstRun';

test('a phone is on its first run only when it surely holds no module', async () => {
  await removeStoredApplications();
  expect(await isFirstRun()).toBe(true);
  await saveApplications([{ id: 'a'.repeat(24) }]);
  expect(await isFirstRun()).toBe(false);

  // A first run would delete the databases, and with them changes that were not sent yet.
  vi.spyOn(mongoStorage, 'count').mockRejectedValue(new Error('The disk is busy'));
  expect(await isFirstRun()).toBe(false);
});
