import { fireEvent, render, screen } from '@testing-library/react';
import { lazyScreen, setMissingScreen } from '../../base/lazyScreen';
import { Text } from '../../components/Text';
import { codeUpdates } from '../../device/codeUpdates';
import { fakeNavigation } from '../../test/session';
import { NetInfoWrapper } from '../frame/connectivity';
import { MissingScreen } from './MissingScreen';

test.each([
  { network: 'without a network the screen is asked for again', isOnline: false, seen: 'Your settings' },
  { network: 'with one the page is loaded anew', isOnline: true, seen: 'The new page' },
])('a screen whose code does not come says so, and $network', async ({ isOnline, seen }) => {
  setMissingScreen(MissingScreen);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(NetInfoWrapper, 'checkConnection').mockResolvedValue(isOnline);
  vi.spyOn(codeUpdates, 'restart').mockImplementation(async () => {
    document.body.textContent = 'The new page';
  });
  const load = vi.fn().mockRejectedValueOnce(new Error('Loading module failed'));
  const Shown = lazyScreen(load.mockResolvedValue({ default: () => <Text>Your settings</Text> }));
  render(<Shown navigation={fakeNavigation('Settings', {}) as never} />);

  expect(await screen.findByRole('alert')).toHaveTextContent('This screen could not be loaded.');
  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  await screen.findByText(seen);
});
