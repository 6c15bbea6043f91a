import { fireEvent, screen } from '@testing-library/react';
import { holdDown, install, openScreen } from '../../../../../test/screen';
import { createStore } from '../../../../../test/session';
import { InsightsCapability } from '..';

test('a period shows its figures while a finger rests on it', async () => {
  createStore(install(InsightsCapability));
  openScreen('ManagementOpenOrder');
  const period = await screen.findByText('17 04 (APR)');
  expect(screen.getByLabelText('CLOSED IN TIME 20%, OPEN >60 DAYS 20%, CLOSED NOT IN TIME 60%')).toHaveTextContent('');
  await holdDown(period);
  expect(await screen.findByText('60%')).toBeVisible();
  fireEvent.mouseUp(period);
  expect(screen.queryByText('60%')).toBeNull();
});
