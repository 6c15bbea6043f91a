import { fireEvent, screen } from '@testing-library/react';
import { install, openScreen } from '../../../../../test/screen';
import { createStore } from '../../../../../test/session';
import { InsightsCapability } from '..';
// The tests load this first, so that none of them has to wait for it.
import './CustomerLocationSearchView';

const country = (name: string, ...cities: string[]) => ({
  locationLevel: 'COUNTRY',
  name,
  children: cities.map((city) => ({ name: city })),
});
const allLocations = [
  { locationLevel: 'REGION', name: 'North', children: [{ name: 'Nowhere' }] },
  country('Germany', 'Köln', 'Neustadt'),
  country('Norway', 'Bergen', 'Oslo'),
];

async function openPicker(...selected: string[]) {
  createStore(install(InsightsCapability));
  const setSelectedLocations = vi.fn();
  const alreadySelectedLocations = selected.map((name) => ({ name, checked: true }));
  const { navigation } = openScreen('CustomerLocationSearchView', {
    allLocations,
    alreadySelectedLocations,
    setSelectedLocations,
  });
  await screen.findByText('Germany');
  return {
    /** Presses the first button of that name, which is the one beside the filter. Each country has another one. */
    press: (name: string) => fireEvent.click(screen.getAllByRole('button', { name })[0] as HTMLElement),
    check: (name: string) => fireEvent.click(screen.getByRole('checkbox', { name })),
    filter: (text: string) => fireEvent.change(screen.getByLabelText('Location filter'), { target: { value: text } }),
    choice: () => {
      fireEvent.click(screen.getByRole('button', { name: 'Submit' }));
      expect(navigation.goBack).toHaveBeenCalledOnce();
      return setSelectedLocations.mock.calls[0]?.[0].map(({ name }: { name: string }) => name).join();
    },
  };
}
type Picker = Awaited<ReturnType<typeof openPicker>>;

test.each<[string, string[], (picker: Picker) => void, string]>([
  ['a city takes its country along', [], ({ check }) => check('Oslo'), 'Norway,Oslo'],
  ['a city leaves alone', ['Norway', 'Oslo'], ({ check }) => check('Oslo'), 'Norway'],
  [
    'a country takes its cities along, also hidden ones',
    ['Norway', 'Oslo', 'Bergen', 'Köln'],
    ({ filter, check }) => {
      filter('oslo');
      check('Norway');
    },
    'Köln',
  ],
  [
    'all that the filter shows',
    ['Köln'],
    ({ filter, press }) => {
      filter('BERG');
      press('Select All');
    },
    'Köln,Norway,Bergen',
  ],
  ['nothing', ['Germany', 'Köln', 'Neustadt', 'Norway', 'Bergen', 'Oslo'], ({ press }) => press('Deselect All'), ''],
])('%s', async (_case, selected, act, names) => {
  const picker = await openPicker(...selected);
  act(picker);
  expect(picker.choice()).toBe(names);
});

test('a whole country is chosen at once', async () => {
  const picker = await openPicker();
  fireEvent.click(screen.getAllByRole('button', { name: 'Select All' })[2] as HTMLElement);
  expect(picker.choice()).toBe('Norway,Bergen,Oslo');
});
