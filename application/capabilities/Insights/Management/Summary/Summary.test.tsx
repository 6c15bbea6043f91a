import { screen } from '@testing-library/react';
import { install, openScreen } from '../../../../../test/screen';
import { createStore } from '../../../../../test/session';
import { InsightsCapability } from '..';

test('the figures end at their values, with as many decimals as they have', async () => {
  createStore(install(InsightsCapability));
  openScreen('ManagementSummary');
  expect(await screen.findByText('175')).toBeVisible();
  expect(await screen.findByText('0.8')).toBeVisible();
});
