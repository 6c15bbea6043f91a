import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { lasting, look, once } from '../control';
import { record } from '../record';
import { refuse, type Service } from '../service';
import { type World, worldPart } from '../world';

const ABOUT = [
  ['RMA', 'Returns'],
  ['SiteAnalytics', 'Site Analytics'],
  ['Insights', 'Insights'],
  ['Other', 'Other'],
] as const;

const categories = ['Feedback', 'Support'].map((name) => ({
  name,
  subCategories: ABOUT.map(([constName, displayName]) => ({
    name: constName,
    id: `${name}-${constName}`.toLowerCase(),
    displayName,
  })),
}));

interface Attachment {
  readonly attachmentId: string;
  readonly signum: string;
  readonly name: string;
  readonly type: string;
  /** The content of a text file. For other files the size is enough. */
  readonly text?: string;
  readonly size: number;
}

interface Report {
  readonly signum: string;
  readonly feedbackId: string;
  /** Missing until somebody at the support desk has looked at the report. */
  readonly requestNumber?: string;
  readonly subject: string;
  readonly subCategoryId: string;
  readonly content: string;
  readonly attachmentsIds: readonly string[];
  readonly additionalProperties: Readonly<Record<string, string>>;
}

const attachments = worldPart<Attachment[]>('attachments', () => []);
const reports = worldPart<Report[]>('reports', () => []);
const plans = worldPart('feedbackPlans', () => ({ losesNext: false, refusesDocuments: false }), { kept: false });

const GUIDE = 'KELT_Connect_IDM_Request_User_Guide.pdf';
/** This guide comes with the app, but any other would do. */
const guide = () =>
  readFileSync(
    join(
      __dirname,
      '../../components/Static/Common/Documents/Kelt_Connect_Authentication_Quick_User_Guide_-_Internal_user.pdf',
    ),
  );

const FIELDS =
  'interfaceType deviceId moduleId moduleName operationSystem subject subCategoryId content attachmentsIds additionalProperties';
const MAY_LACK = ['moduleId', 'moduleName'];

const isText = (value: unknown) => typeof value === 'string' && value !== '';

/** Checks a report as the real service does, and answers what is wrong with it. */
function faultIn(body: Record<string, unknown>, known: ReadonlySet<string>): string | undefined {
  const expected = FIELDS.split(' ').filter((field) => field in body || !MAY_LACK.includes(field));
  if (Object.keys(body).join() !== expected.join()) return `The fields must be ${expected.join(', ')}`;
  const { attachmentsIds, additionalProperties, ...texts } = body;
  const empty = Object.keys(texts).find((field) => !isText(texts[field]));
  if (empty) return `${empty} must not be empty`;
  const isOffered = categories.some(({ subCategories }) => subCategories.some(({ id }) => id === body.subCategoryId));
  if (!isOffered) return 'There is no such sub-category';
  if (!Array.isArray(attachmentsIds) || !attachmentsIds.every((id) => known.has(id))) {
    return 'attachmentsIds must name uploaded files';
  }
  const isRecord = typeof additionalProperties === 'object' && additionalProperties !== null;
  if (!isRecord || !Object.values(additionalProperties).every(isText)) return 'additionalProperties must hold texts';
  return undefined;
}

/** Receives feedback and requests for help, with their files. */
export const feedback: Service = ({ platform }, world) => {
  platform.get('/feedback/api/v3.0/Categories', (call) => call.json({ categories }));

  platform.get(`/feedback/api/v3.0/Documents/${GUIDE}`, (call) => {
    const isRefused = world.read(plans).refusesDocuments;
    if (isRefused) return call.html('<h1>401 - Unauthorized</h1>', 401);
    return call.body(new Uint8Array(guide()), 200, { 'content-type': 'application/pdf' });
  });

  platform.post('/feedback/api/v3/Attachments', async (call) => {
    const parts = Object.entries(await call.req.parseBody({ all: true }));
    const [[name, file] = []] = parts;
    if (parts.length !== 1 || name !== 'file' || !(file instanceof File)) {
      return refuse(call, 400, 'The form must have one part, the file');
    }
    const attachment = {
      attachmentId: randomUUID(),
      signum: call.get('user').signum,
      name: file.name,
      type: file.type,
      text: file.type.startsWith('text/') ? await file.text() : undefined,
      size: file.size,
    };
    world.change(attachments, (all) => record(all, attachment));
    return call.json({ attachmentId: attachment.attachmentId });
  });

  platform.post('/feedback/api/v3.0/Feedbacks', async (call) => {
    const body = await call.req.json();
    const { signum } = call.get('user');
    const own = world.read(attachments).filter((attachment) => attachment.signum === signum);
    const fault = faultIn(body, new Set(own.map(({ attachmentId }) => attachmentId)));
    if (fault) return refuse(call, 400, fault);
    const isLost = world.change(plans, (plan) => {
      const { losesNext } = plan;
      plan.losesNext = false;
      return losesNext;
    });
    if (isLost) return call.json({ message: 'Queued' });
    // Only somebody's first report is numbered at once.
    const isFirst = world.read(reports).every((report) => report.signum !== signum);
    const requestNumber = isFirst ? `REQ${String(100_000 + world.read(reports).length + 1)}` : undefined;
    const feedbackId = randomUUID();
    world.change(reports, (all) => record(all, { ...body, signum, feedbackId, requestNumber }));
    return call.json({ feedbackId, requestNumber });
  });
};

export const feedbackControls = (world: World) => ({
  attachments: look('The files that people attached, oldest first.', [], () => world.read(attachments)),
  reports: look('What people reported, oldest first.', [], () => world.read(reports)),
  refuseDocuments: lasting('Documents are refused, with a page in the place of an answer.', [], () => {
    world.change(plans, (plan) => {
      plan.refusesDocuments = true;
    });
  }),
  loseNextReport: once('The next report is answered as if it had gone well, but it gets no id and is lost.', [], () => {
    world.change(plans, (plan) => {
      plan.losesNext = true;
    });
  }),
});
