import { fireEvent, screen, waitFor } from '@testing-library/react';
import { capabilityOf } from '../../../base/capabilities/model';
import { getStore } from '../../../base/holders/storeHolder';
import { files } from '../../../device/files';
import { openFile } from '../../../device/share';
import { signedInPhone } from '../../../test/phone';
import { install, openScreen } from '../../../test/screen';
import { commonDataStateActions } from '../../frame/session';
import { HowToGetAccessFeature } from '.';
import { guidePath } from './instructions';
// Load the screen's code now, so that no test waits for it.
import './HowToGetAccessView';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

vi.mock('../../../device/share', () => ({ openFile: vi.fn() }));

const MINUTE = 60_000;

async function openHelp(userType: string) {
  const slices = install(capabilityOf({ screens: { HowToGetAccess: HowToGetAccessFeature } }));
  const store = await signedInPhone(sandbox, 'ENGINEER', slices);
  await store.dispatch(commonDataStateActions.setLoggedUser({ signum: 'ENGINEER', userType }));
  return openScreen('HowToGetAccess');
}

/** Stores a guide that is so many minutes old. */
async function keepGuide(minutes: number) {
  const now = Date.now();
  vi.spyOn(Date, 'now').mockReturnValue(now - minutes * MINUTE);
  await files.write(guidePath, 'old guide');
  vi.mocked(Date.now).mockRestore();
}

beforeEach(async () => {
  vi.mocked(openFile).mockReset();
  await controls.startAnew();
  if (await files.exists(guidePath)) await files.remove(guidePath);
});

test.each([
  ['a guide of the last hour is opened as it is', 59, () => {}, /^old guide/],
  ['an older one is replaced', 61, () => {}, /^%PDF/],
  ['when the server refuses, the old one is opened', 61, () => controls.refuseDocuments(), /^old guide/],
  ["the gateway's page does not replace the guide", 61, () => controls.endGatewaySession(), /^old guide/],
  ['without network the old one is opened', 61, () => controls.dropRequests('/Documents/'), /^old guide/],
])('%s', async (_case, minutes, accident, found) => {
  await openHelp('internal');
  await keepGuide(minutes);
  accident();
  fireEvent.click(await screen.findByText('Get instruction'));
  await waitFor(() => expect(openFile).toHaveBeenCalledWith(guidePath, 'application/pdf'));
  expect(await files.readText(guidePath)).toMatch(found);
});

test('a user who can get no guide reads so', async () => {
  await openHelp('internal');
  controls.endGatewaySession();
  fireEvent.click(await screen.findByText('Get instruction'));
  await screen.findByText('Unable to download instructions file');
  expect(await files.exists(guidePath)).toBe(false);
});

test('a guide that comes when its screen is not in front any more opens at the next press', async () => {
  const { leave, comeBack } = await openHelp('internal');
  controls.delayAnswers('/Documents/', 500);
  fireEvent.click(await screen.findByText('Get instruction'));
  await leave();
  await waitFor(async () => expect(await files.exists(guidePath)).toBe(true));
  await waitFor(() => expect(getStore()?.getState().HowToGetAccess).toEqual({ loading: 0 }));
  expect(openFile).not.toHaveBeenCalled();

  await comeBack();
  fireEvent.click(screen.getByText('Get instruction'));
  await waitFor(() => expect(openFile).toHaveBeenCalledOnce());
});

test("a customer's user reads whom to ask", async () => {
  await openHelp('external');
  expect(await screen.findByText('Please contact your SDM')).toBeVisible();
  expect(screen.queryByText('Get instruction')).toBeNull();
});
