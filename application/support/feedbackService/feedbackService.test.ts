import type { FeedbackReport } from '.';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

const CATEGORIES = '/feedback/api/v3.0/Categories';
const REPORTS = '/feedback/api/v3.0/Feedbacks';

/** Starts the app anew, and gives its service. */
async function start() {
  vi.resetModules();
  const phone = await import('../../../test/phone');
  await phone.signedInPhone(sandbox);
  return (await import('.')).FeedbackService;
}

beforeEach(async () => {
  localStorage.clear();
  await controls.startAnew();
});

const file = (name: string) => ({ uri: `data:text/plain,${name}`, name, type: 'text/plain' });
const report: Omit<FeedbackReport, 'subCategoryId'> = {
  subject: 'Fan',
  content: 'Broken',
  attachmentsIds: [],
  additionalProperties: {},
};

test('the categories are asked for once in each run, and the copy helps when the service fails', async () => {
  const service = await start();
  const names = async (force?: boolean) => (await service.fetchSubCategories('Feedback', force)).payload?.subCategories;
  expect(await names()).toHaveLength(4);
  expect(await names()).toHaveLength(4);
  expect(controls.calls(CATEGORIES)).toHaveLength(1);

  const next = await start();
  controls.refuseRequests(CATEGORIES, 503, 'Maintenance');
  expect(await next.fetchSubCategories('Feedback')).toMatchObject({ ok: false, error: { message: 'Maintenance' } });
  expect((await next.fetchSubCategories('Feedback', false)).ok).toBe(true);
  expect((await next.fetchSubCategories('feedback', false)).error?.message).toBe('Sub categories cannot be retrieved');
});

test('an upload ends with the first file that fails, and every other file arrives unchanged', async () => {
  const { uploadAttachments } = await start();
  expect(await uploadAttachments([])).toMatchObject({ ok: true, payload: [] });
  const { payload } = await uploadAttachments([file('one.txt'), file('two.txt')]);
  expect(controls.attachments().map(({ attachmentId }) => attachmentId)).toEqual(payload);
  expect(controls.attachments()[1]).toMatchObject({ name: 'two.txt', type: 'text/plain', text: 'two.txt' });

  controls.refuseRequests('/v3/Attachments', 503, 'Busy');
  expect((await uploadAttachments([file('three.txt'), file('four.txt')])).error).toEqual({
    status: 503,
    message: '503 Service Unavailable.',
  });
  expect(controls.attachments()).toHaveLength(2);
});

test('a report has only arrived when the service gave it an id', async () => {
  const { sendReport } = await start();
  expect((await sendReport({ ...report, subCategoryId: 'feedback-rma' })).payload?.requestNumber).toMatch(/^REQ/);
  expect(controls.reports()).toMatchObject([{ signum: 'ENGINEER', subject: 'Fan', interfaceType: 'Mobile' }]);

  controls.loseNextReport();
  const lost = await sendReport({ ...report, subCategoryId: 'feedback-rma' });
  expect(lost).toMatchObject({ ok: false, payload: { message: 'Queued' }, error: { message: 'Queued' } });

  const refused = await sendReport({ ...report, subCategoryId: '' });
  expect(refused).toMatchObject({ ok: false, statusCode: 400, error: { message: 'subCategoryId must not be empty' } });
  controls.dropRequests(REPORTS, 2);
  expect(await sendReport({ ...report, subCategoryId: 'feedback-rma' })).toMatchObject({ ok: false });
  expect(refused.payload).toBeUndefined();
});
