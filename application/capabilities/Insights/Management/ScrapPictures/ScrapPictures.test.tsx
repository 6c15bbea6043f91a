import { fireEvent, screen, waitFor } from '@testing-library/react';
import type { Routes } from '../../../../../base/navigation';
import { signedInPhone } from '../../../../../test/phone';
import { install, openScreen } from '../../../../../test/screen';
import { InsightsCapability } from '..';
// The tests load this first, so that none of them has to wait for it.
import './ScrapPicturesView';
import '../PicturesList/PicturesListView';

const sandbox = await vi.hoisted(async () => (await import('../../../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

beforeAll(async () => {
  await signedInPhone(sandbox, 'ENGINEER', install(InsightsCapability));
});

const asked = () => controls.calls('/ScrapPictures').length;

/** Finds units of one product that have pictures, through the list that the user sees. */
async function photographed(): Promise<string[]> {
  const { navigation, close } = openScreen('HWReturnInsightsPicturesList', {
    customer: 'FJELLVIK MOBIL',
    productNo: 'KRU 901 110/3',
  });
  await screen.findByText(/^[1-9]\d* out of/);
  for (const camera of screen.getAllByRole<HTMLButtonElement>('button', { name: /^Pictures of/, hidden: true })) {
    if (!camera.disabled) fireEvent.click(camera);
  }
  close();
  return navigation.navigate.mock.calls.map(([, params]) => (params as Routes['ManagementScrapPictures']).complaintId);
}

test('each picture is loaded once, when it comes into view', async () => {
  const units = await photographed();
  let total = 0;
  for (const complaintId of units) {
    const { close } = openScreen('ManagementScrapPictures', { complaintId });
    total = Number((await screen.findByText(/^1 \/ \d$/)).textContent?.slice(-1));
    if (total > 1) break;
    close();
  }
  expect(total).toBeGreaterThan(1);
  expect(screen.getAllByRole('img', { hidden: true })).toHaveLength(1);
  const before = asked();
  fireEvent.click(screen.getByRole('button', { name: 'Next picture' }));
  await screen.findByLabelText('Picture 2');
  fireEvent.click(screen.getByRole('button', { name: 'Previous picture' }));
  expect(screen.getByText(`1 / ${total}`)).toBeVisible();
  expect(asked()).toBe(before + 1);
});

test('late pictures are not shown for another unit, and after a failure the next try shows them', async () => {
  const [first, second] = await photographed();
  controls.delayAnswers('/ScrapPictures', 300);
  openScreen('ManagementScrapPictures', { complaintId: first }).close();
  controls.refuseRequests('/ScrapPictures', 500, 'No pictures today');
  openScreen('ManagementScrapPictures', { complaintId: second });
  await screen.findByText('No pictures today');
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(screen.getByText('No pictures today')).toBeVisible();
  fireEvent.click(screen.getByRole('button', { name: 'Refresh' }));
  await waitFor(() => expect(screen.getByLabelText('Picture 1')).toBeVisible());
});
