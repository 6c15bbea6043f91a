import { getSelectedSection, type MenuSubsectionParams } from './selectSection';

const SUPPORT = '84a3538d-a554-4d14-99de-6c176da04d91';

test.each<[MenuSubsectionParams, string | undefined]>([
  [{ vantorGuid: SUPPORT }, 'Support'],
  [{ sectionName: 'Support' }, 'Support'],
  [{ vantorGuid: SUPPORT, submenuIndex: 1 }, 'How to get access?'],
  [{ menuIndex: 1 }, 'Modules'],
  [{ vantorGuid: SUPPORT, submenuIndex: 99 }, undefined],
  [{ vantorGuid: 'unknown' }, undefined],
  [{}, undefined],
])('%j names the section "%s"', (params, title) => {
  expect(getSelectedSection(params)?.title).toBe(title);
});
