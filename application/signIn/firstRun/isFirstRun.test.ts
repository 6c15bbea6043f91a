import { mongoStorage } from '../../data/access';
import { removeStoredApplications, saveApplications } from '../../data/modules';
import { isFirstRun } from './isFirstRun';

test('only a phone that surely holds no module is on its first run', async () => {
  await removeStoredApplications();
  expect(await isFirstRun()).toBe(true);
  await saveApplications([{ id: 'a'.repeat(24) }]);
  expect(await isFirstRun()).toBe(false);

  // A first run clears the databases, with what was not sent yet.
  vi.spyOn(mongoStorage, 'count').mockRejectedValue(new Error('The disk is busy'));
  expect(await isFirstRun()).toBe(false);
});
