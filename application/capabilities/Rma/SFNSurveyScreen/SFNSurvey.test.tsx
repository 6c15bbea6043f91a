import { fireEvent, screen } from '@testing-library/react';
import { install, openScreen } from '../../../../test/screen';
import { createStore } from '../../../../test/session';
import { RmaCapability } from '..';
import { type SurveyRecord, sfnSurveySlice } from './slice';

test('the user can type a reason only for the answer "Others", and the text stays when they choose another', async () => {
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

test('a survey that was filled in before can be saved, but not without a description of the fault', async () => {
  const store = createStore(install(RmaCapability));
  const editItem: SurveyRecord = {
    siteVisitReason: '9',
    siteVisitReasonText: 'Passing by',
    faultCategory: '1',
    faultCategoryText: '',
    doaOutOfBoxFailure: 'No',
    faultRemainsAfterPowerOffOn: 'Yes',
    troubleShootingGuidelinesAvaible: 'NULL',
    multipleReplacement: 'No',
    powerSupplyProblem: 'No',
    faultDescriptionFreetext: 'Smokes',
  };
  store.dispatch(sfnSurveySlice.actions.FILL_FORM_BY_DATA({ editItem }));
  openScreen('SFNSurveyScreen');
  const isOff = () => screen.getByText('Save').closest('[role=button]')?.getAttribute('aria-disabled') === 'true';
  expect(await screen.findByTestId('siteVisitReasonText')).toHaveValue('Passing by');
  expect([screen.getByText('Functional Failure').isConnected, isOff()]).toEqual([true, false]);
  fireEvent.change(screen.getByLabelText('faultDescriptionFreetext'), { target: { value: '' } });
  expect(isOff()).toBe(true);
});
