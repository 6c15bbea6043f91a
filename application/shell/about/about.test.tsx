import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { ModalWindowHost, modalWindowSlice } from '../../../components/ModalWindow';
import { createStore, fakeNavigation } from '../../../test/session';
import { getActiveModule } from '../../data/modules';
import AboutView from './AboutView';
import { aboutSlice } from './slice';

vi.mock('../../data/modules', async (original) => ({ ...(await original<object>()), getActiveModule: vi.fn() }));

const description = 'Returns and replacements for Europe';

function show(codePushPkg?: object) {
  vi.mocked(getActiveModule).mockResolvedValue({ activeModule: { name: 'RMA', description }, codePushPkg } as never);
  const store = createStore({
    [aboutSlice.name]: aboutSlice.reducer,
    [modalWindowSlice.NAME]: modalWindowSlice.reducer,
  });
  render(
    <Provider store={store}>
      <ModalWindowHost />
      <AboutView navigation={fakeNavigation('About')} />
    </Provider>,
  );
}

test('the About screen shows the package with its release date, and its whole description on a press', async () => {
  const times = { binaryModifiedTime: '1714979289010', binaryDownloadTime: 1715065689010 };
  show({ label: 'v12', appVersion: '2', description: 'Mends the list', ...times });
  expect(await screen.findByText('Module version: 2.0.0.12')).toBeVisible();
  expect(screen.getByText(`Module release date: ${new Date(1714979289010).toLocaleDateString()}`)).toBeVisible();
  expect(screen.queryByText(/Module download date/)).toBeNull();
  fireEvent.click(screen.getByText('Description: Returns and ... for Europe'));
  expect(
    await screen.findByText(/Description: Returns and replacements for Europe\s+Update: Mends the list/),
  ).toBeVisible();
});

test('without a package the About screen shows only the module', async () => {
  show();
  expect(await screen.findByText('Name: RMA')).toBeVisible();
  expect(screen.getByText('Module version:')).toBeVisible();
  expect(screen.queryByText(/ date/)).toBeNull();
});
