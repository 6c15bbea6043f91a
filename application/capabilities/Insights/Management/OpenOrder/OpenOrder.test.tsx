import { fireEvent, screen } from '@testing-library/react';
import { install, openScreen } from '../../../../../test/screen';
import { createStore } from '../../../../../test/session';
import { InsightsCapability } from '..';

test('a period shows its figures while a finger rests on it', async () => {
  createStore(install(InsightsCapability));
  openScreen('ManagementOpenOrder');
  const period = await screen.findByText('17 02 (FEB)');
  expect(screen.queryByText('70%')).toBeNull();
  fireEvent.mouseDown(period);
  expect(await screen.findByText('70%')).toBeVisible();
  fireEvent.mouseUp(period);
  expect(screen.queryByText('70%')).toBeNull();
});
