import { fireEvent, screen, waitFor } from '@testing-library/react';
import { capabilityOf } from '../../../base/capabilities/model';
import { files } from '../../../device/files';
import { choosePicture } from '../../../device/pictures';
import { signedInPhone } from '../../../test/phone';
import { buttonNamed, install, openScreen } from '../../../test/screen';
import { ReportProblemFeature } from '.';
// Load the screen's code now, so that no test waits for it.
import './ReportProblemView';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

vi.mock('../../../device/pictures', () => ({ choosePicture: vi.fn() }));

const press = async (name: string) => {
  // Wait as long as a user needs to read the answer to the last press.
  await new Promise((resolve) => setTimeout(resolve, 350));
  fireEvent.click(buttonNamed(name));
};
const write = async (label: string, text: string) =>
  fireEvent.change(await screen.findByLabelText(label), { target: { value: text } });

async function fillIn() {
  await screen.findByRole('button', { name: 'Capability, Other' });
  await write('Summary:', 'Fan');
  await write('Description:', 'Broken');
  await write('Impacted Country', 'Norway');
  await write('Current Location', 'Oslo');
  await press('Impacted Market Area, Select');
  fireEvent.click(screen.getByText('Market Area Europe (MEUR)'));
}

beforeEach(async () => {
  localStorage.clear();
  await controls.startAnew();
  await signedInPhone(sandbox, 'ENGINEER', install(capabilityOf({ screens: { ReportProblem: ReportProblemFeature } })));
  vi.mocked(choosePicture).mockResolvedValue({ uri: 'data:image/png;base64,AAAA', name: 'fan.png', type: 'image/png' });
});

test('a request that was sent gets its number, and the next one begins with the same pictures', async () => {
  openScreen('ReportProblem', { sectionName: 'ReportProblem', submenuIndex: 0 });
  await fillIn();
  fireEvent.click(screen.getByRole('checkbox', { name: 'Attach logs:' }));
  await press('Send');
  await screen.findByText('You have to provide at least one attachment');
  await press('Close');
  await press('Attach files');
  await screen.findByText('fan.png');

  controls.loseNextReport();
  await press('Send');
  await screen.findByText(/^We are unable to send your error report/);
  await press('Try again');
  await screen.findByText(/^Sent successfully. Your request number is REQ/);
  const [report] = controls.reports();
  expect(report).toMatchObject({ subCategoryId: 'support-other', attachmentsIds: [expect.any(String)] });
  expect(Object.keys(report?.additionalProperties ?? {})).toEqual([
    'Issue Type',
    'Service Request Type',
    'Customer Name',
    'Is this a Security Incident?',
    'Impacted Country',
    'Impacted Market Area',
    'Current Location',
    'Office Hours',
  ]);
  expect(screen.getByLabelText('Summary:')).toHaveValue('');
  expect(screen.getByText('fan.png')).toBeVisible();

  await press('Close');
  await write('Summary:', 'Another fan');
  await write('Description:', 'Broken, too');
  await press('Send');
  expect(await screen.findByText(/^Sent successfully/)).not.toHaveTextContent('number');
});

test('another capability has its own questions, also when the request is opened again', async () => {
  const first = openScreen('ReportProblem');
  await screen.findByRole('button', { name: 'Capability, Other' });
  await write('Summary:', 'Fan');
  await press('Capability, Other');
  fireEvent.click(screen.getByText('Returns'));
  first.close();

  openScreen('ReportProblem');
  await screen.findByRole('button', { name: 'Capability, Returns' });
  expect(screen.getByLabelText('Customer Name')).toHaveValue('');
  expect(buttonNamed('Service Request Type, Select')).toBeVisible();
});

test('the pictures of a request that was closed before it arrived go as well', async () => {
  const { close } = openScreen('ReportProblem');
  await fillIn();
  await press('Attach files');
  await screen.findByText('fan.png');
  const pictures = () => files.list(`${files.folders.documents}/unsentReports`);
  const kept = await pictures();
  controls.delayAnswers('/v3.0/Feedbacks', 1000);
  await press('Send');
  close();
  await waitFor(() => expect(controls.reports()).toHaveLength(1));
  await waitFor(async () => expect(await pictures()).toHaveLength(kept.length - 1));
});

test('a request that was not sent is back with all its answers', async () => {
  const first = openScreen('ReportProblem');
  await fillIn();
  controls.refuseRequests('/v3.0/Feedbacks', 503, 'Busy');
  await press('Send');
  await screen.findByText(/^An error occurred when sending your error report/);
  first.close();

  openScreen('ReportProblem');
  await screen.findByRole('button', { name: 'Impacted Market Area, MEUR' });
  await waitFor(() => expect(screen.getByLabelText('Impacted Country')).toHaveValue('Norway'));
  expect(screen.getByLabelText('Description:')).toHaveValue('Broken');
});
