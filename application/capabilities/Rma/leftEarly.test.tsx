/** What somebody finds who has pressed a button and goes back before the phone has written the change. */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { getStore } from '../../../base/holders/storeHolder';
import { busyDatabase, busyQueue } from '../../../test/busyStorage';
import { form, LINE, myRmas, NEXT_DAY, openNew, placeShown, press, take } from '../../../test/newRma';
import { anotherPhoneWithModule, ENGINEER_ID } from '../../../test/phone';
import { buttonNamed, openScreen } from '../../../test/screen';
import { handedTo } from '../../../test/session';
import { DataAccess } from '../../data/access';
import { RmaCapability } from '.';
import { ordered } from './NewRma/unfinished';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());
beforeEach(async () => {
  ordered.clear();
  await anotherPhoneWithModule(sandbox, RmaCapability);
});

type Screen = ReturnType<typeof openScreen>;

async function find(id: string, rows: string): Promise<string> {
  const [row] = await DataAccess.sql.fetchDataFromLocalStorage(`SELECT ${id} AS id FROM ${rows}`);
  return String(row?.id);
}

const findRefused = () =>
  find(
    'request_id',
    `request WHERE created_by = ${ENGINEER_ID} AND req_status = 'PENDING' AND cust_error_message IS NOT NULL`,
  );

const canPress = (name: string) => waitFor(() => expect(buttonNamed(name)).toBeEnabled());

async function pressAgain(requestId: string): Promise<Screen> {
  const details = openScreen('DetailsRma', { requestId });
  await canPress('Re-Submit RMA');
  press('Re-Submit RMA');
  return details;
}

async function openAgain(requestId: string): Promise<Screen> {
  const details = await pressAgain(requestId);
  details.close();
  const again = openScreen('NewRma', handedTo('NewRma', details.navigation));
  await placeShown();
  return again;
}

/** Presses the button of a form, and goes back to the screen below before anything is written. */
async function pressAndLeave(name: string, form: Screen, below?: Screen): Promise<() => void> {
  const letGo = busyQueue();
  press(name);
  await act(async () => {});
  await form.leave();
  form.close();
  await below?.comeBack();
  return letGo;
}

test('a new order is in the list', async () => {
  const list = openScreen('RmaSearch');
  await screen.findByText('476000059');
  await list.leave();
  const form = await openNew();
  take([LINE]);
  const letGo = await pressAndLeave('Order RMA', form, list);
  letGo();
  expect(await screen.findByText(/^-\d{13}$/)).toBeVisible();
});

test('a refused RMA is not made twice, but once more if its new order has failed', async () => {
  const before = (await myRmas()).length;
  const requestId = await findRefused();
  const failing = await openAgain(requestId);
  vi.spyOn(DataAccess.mongo, 'insert').mockRejectedValueOnce(new Error('ENOSPC'));
  press('Order RMA');
  await screen.findByText('The RMA was not ordered');
  press('Close');
  failing.close();

  const letGo = await pressAndLeave('Order RMA', await openAgain(requestId));
  const { navigation } = await pressAgain(requestId);
  await screen.findByText(/^You have already ordered this RMA again/);
  expect(navigation.navigate).not.toHaveBeenCalled();
  press('Close');
  letGo();
  await waitFor(() => expect(screen.queryByText('Re-Submit RMA')).toBeNull());
  expect(await myRmas()).toHaveLength(before + 1);
});

test('whoever orders a refused RMA again is not asked meanwhile whether to go on with earlier corrections', async () => {
  const requestId = await findRefused();
  const earlier = await openAgain(requestId);
  fireEvent.change(screen.getByLabelText('Comments:'), { target: { value: 'Smokes' } });
  earlier.close();

  let letGo = () => {};
  const stop = getStore()?.subscribe(() => {
    if (form().rmaLines.length === 0) return;
    stop?.();
    letGo = busyDatabase();
  });
  const { navigation } = await openAgain(requestId);
  press('Order RMA');
  letGo();
  await waitFor(() => expect(navigation.reset).toHaveBeenCalled());
  expect(screen.queryByText('Not finished yet')).toBeNull();
});

test('an order from the list of lines leaves the lines of the next RMA alone', async () => {
  const before = (await myRmas()).length;
  const begin = async (line: typeof LINE) => {
    const form = await openNew();
    take([line]);
    press('Add Line');
    const lines = openScreen('NewRmaLinesView', handedTo('NewRmaLinesView', form.navigation));
    await screen.findByText(line.SerialId);
    return { form, lines };
  };
  const { form, lines } = await begin(LINE);
  const letGo = await pressAndLeave('Order RMA', lines);
  form.close();
  await begin(NEXT_DAY);
  letGo();
  await waitFor(async () => expect(await myRmas()).toHaveLength(before + 1));
  await act(async () => {});
  expect(screen.getByText(NEXT_DAY.SerialId)).toBeVisible();
});

test('an order is not made twice because an earlier one has ended meanwhile', async () => {
  const before = (await myRmas()).length;
  const first = await openNew();
  take([LINE]);
  const endFirst = await pressAndLeave('Order RMA', first);
  const { navigation } = await openNew();
  take([NEXT_DAY]);
  const endSecond = busyQueue();
  press('Order RMA');
  endFirst();
  await canPress('Add Line');
  press('Add Line');
  openScreen('NewRmaLinesView', handedTo('NewRmaLinesView', navigation));
  await screen.findByText(NEXT_DAY.SerialId);
  press('Order RMA');
  await waitFor(async () => expect(await myRmas()).toHaveLength(before + 1));
  endSecond();
  await waitFor(() => expect(navigation.reset).toHaveBeenCalled());
  expect(await myRmas()).toHaveLength(before + 2);
});

test('a refused RMA that was deleted is no longer in the list', async () => {
  const requestId = await findRefused();
  const list = openScreen('RmaSearch');
  await screen.findByText(requestId);
  await list.leave();
  const details = openScreen('DetailsRma', { requestId });
  await canPress('Delete RMA');
  press('Delete RMA');
  await screen.findAllByText('Yes');
  press('Yes');
  await details.leave();
  details.close();
  await list.comeBack();
  await waitFor(() => expect(screen.queryByText(requestId)).toBeNull());
});

test('whoever has asked for a change is not offered another one', async () => {
  const requestId = await find(
    'request_id',
    `request WHERE created_by = ${ENGINEER_ID} AND req_status = 'OPEN' AND cust_error_message IS NULL
       AND user_def7 IS NULL AND request_id NOT IN
       (SELECT request_id FROM shipment UNION ALL SELECT request_id FROM request_event)`,
  );
  const details = openScreen('DetailsRma', { requestId });
  await canPress('Request Change');
  press('Request Change');
  await screen.findByText('Yes');
  const letGo = await pressAndLeave('Yes', details);
  openScreen('DetailsRma', { requestId });
  await canPress('Request Change');
  letGo();
  await screen.findByText('Change pending');
  expect(buttonNamed('Request Change')).toBeDisabled();
});

test('a corrected line shows its new number', async () => {
  const requestLineId = await find(
    'line.rowid',
    `request_line AS line JOIN request USING (request_id) JOIN place USING (place_id)
     WHERE line.status = 'OP' AND qty_received = 0 AND usable = 'N' AND place.user_def7 = 'N'`,
  );
  const line = openScreen('RmaLineView', { requestLineId, editable: true });
  fireEvent.click(await screen.findByText('Edit Line'));
  await line.leave();
  const form = openScreen('RmaLineEditView', handedTo('RmaLineEditView', line.navigation));
  await screen.findByDisplayValue(/./);
  fireEvent.change(screen.getByLabelText('Serial ID faulty part'), { target: { value: 'K 7' } });
  const letGo = await pressAndLeave('Save', form, line);
  letGo();
  expect(await screen.findByText('K 7')).toBeVisible();
});
