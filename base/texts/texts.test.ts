import { getTranslations, missingText, t } from '.';

beforeEach(() => void vi.spyOn(missingText, 'noticed').mockReturnValue());

test.each([
  ['a text', 'Commons.Yes', undefined, 'Yes'],
  ['filled slots', 'Commons.FoundOf', { foundRecords: 3, allRecords: 10 }, '3 out of 10 items found'],
  [
    'a value that looks like markup or a slot',
    'Validators.LessThanOrEqualTo',
    { threshold: '<{{a}}>' },
    'Must be less than or equal to <{{a}}>. ',
  ],
  ['a slash in a name', 'SettingsView.Sections.Synchronization.Disabled', undefined, 'Synchronization is disabled'],
  ['an unknown key', 'No such text: at all', undefined, 'No such text: at all'],
  ['an unknown key with a default', 'Nowhere.Here', { defaultValue: 'A title' }, 'A title'],
  ['a section', 'Commons.GlobalNotification', undefined, 'Commons.GlobalNotification'],
])('%s', (_case, key, slots, text) => {
  expect(t(key, slots)).toBe(text);
});

test('the tables of one language form one tree', () => {
  expect(getTranslations('en')).toMatchObject({ Commons: { Yes: 'Yes' }, Header: { MainMenu: 'Main Menu' } });
});
