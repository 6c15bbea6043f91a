import { fireEvent, screen } from '@testing-library/react';
import { install, openScreen } from '../../../../test/screen';
import { createStore } from '../../../../test/session';
import { RmaCapability } from '..';

test('only "Others" asks what the reason was, and the text outlives another choice', async () => {
  createStore(install(RmaCapability));
  openScreen('SFNSurveyScreen');
  const choose = async (answer: string) => {
    fireEvent.click(await screen.findByTestId('siteVisitReason'));
    fireEvent.click((await screen.findAllByText(answer)).at(-1) as HTMLElement);
  };
  const text = () => screen.getByTestId('siteVisitReasonText');
  await choose('KPI Degradation (Define)');
  expect(text()).toHaveAttribute('readonly');
  await choose('Others (Define)');
  expect(text()).not.toHaveAttribute('readonly');
  fireEvent.change(text(), { target: { value: 'Water' } });
  await choose('Cyclic Restart');
  expect(text()).toHaveAttribute('readonly');
  expect(text()).toHaveValue('Water');
  fireEvent.click(screen.getByText('Clear'));
  expect(text()).toHaveValue('');
});
