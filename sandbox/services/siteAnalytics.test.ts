import { type Sandbox, startSandbox } from '../server';
import { asking } from '../testing/asking';
import { signIn } from '../testing/signIn';

const NODE = encodeURIComponent('FJM/12 "Dom" #3?');

let sandbox: Sandbox;
let ask: ReturnType<typeof asking>;
const read = async (path: string) => (await ask('GET', `/siteanalytics/api/v2/${path}`)).json();

beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 });
  ask = asking(sandbox.address, await signIn(sandbox.address, 'ENGINEER'));
});
afterAll(() => sandbox.stop());

test('an ordered job runs to its end, and then its node has a new first audit', async () => {
  const order = { eNodeB: 'FJM/12 "Dom" #3?', typeOfCollection: 'Quick Node Check', sourceId: '4101' };
  const [before] = await read(`enodeb/jobs/sourceid/4101/${NODE}`);
  const job = await (await ask('POST', '/siteanalytics/api/v2/ondemand/jobs', order)).json();
  expect(job).toMatchObject({ jobStatus: 'Submitted', enodeB: order.eNodeB, customerName: 'Fjellvik Mobil' });
  expect(await read(`report/details/4101/${NODE}`)).toMatchObject({ jobStatus: 'Submitted', jobId: before.jobId });

  sandbox.controls.finishJobs();

  const [audit] = await read(`enodeb/jobs/sourceid/4101/${NODE}`);
  expect(audit).toMatchObject({ jobId: job.jobId, note: expect.stringContaining('Sub set') });
  const details = await read(`report/details/4101/${NODE}`);
  expect(details).toMatchObject({ jobStatus: 'Complete', lastAudit: audit.auditDate, hw: 'N/A' });
  const { jobStatuses, forbiddenCustomers } = await read('ondemand/jobs/statuses/count/50');
  expect(jobStatuses[0]).toMatchObject({ jobId: job.jobId, jobStatus: 'Complete' });
  expect(forbiddenCustomers).toEqual(['4103']);
  const cells = await read(`report/cellplmn/4101/${NODE}/${encodeURIComponent(audit.auditDate)}`);
  expect(cells.length).toBeGreaterThan(2);
});

test('an audit keeps its name when others follow', async () => {
  const path = 'enodeb/jobs/sourceid/4101/FJM0007_CATHEDRAL';
  const before = await read(path);
  const order = { eNodeB: 'FJM0007_CATHEDRAL', typeOfCollection: 'CPRI', sourceId: '4101' };
  await ask('POST', '/siteanalytics/api/v2/ondemand/jobs', order);
  sandbox.controls.finishJobs();
  expect((await read(path)).slice(1)).toEqual(before);
});

test('an order that is sent again after a lost answer makes no second job', async () => {
  const order = { enodeBs: ['FJM1001_QUARRY'], typeOfCollection: 'CPRI', sourceId: '4101' };
  const send = async (transactionId: string) =>
    (await ask('POST', '/siteanalytics/api/v3/ondemand/jobs/manyEnodeBs', order, { transactionId })).json();
  const { jobId } = await send('first');
  expect(await send('first')).toMatchObject({ jobId });
  expect((await send('second')).jobId).not.toBe(jobId);
});

test('users learn nothing about customers whose data they may not see, nor about what does not exist', async () => {
  const statuses = await Promise.all(
    ['enodeb/enodes/sourceid/4103', 'report/details/4101/NOWHERE', `report/hw/4101/${NODE}/yesterday`].map(
      async (path) => (await ask('GET', `/siteanalytics/api/v2/${path}`)).status,
    ),
  );
  expect(statuses).toEqual([403, 404, 404]);
  sandbox.controls.refuseRequests('/ondemand/jobs', 500, 'Out of order', 1, 'POST');
  expect(await read('ondemand/jobs/statuses/count/1')).toHaveProperty('jobStatuses');
  const refused = await ask('POST', '/siteanalytics/api/v2/ondemand/jobs', {});
  expect(await refused.json()).toEqual({ Code: 500, Message: 'Out of order' });
});
