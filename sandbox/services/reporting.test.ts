import { type Sandbox, startSandbox } from '../server';
import { asking } from '../testing/asking';
import { signIn } from '../testing/signIn';

let sandbox: Sandbox;
let ask: ReturnType<typeof asking>;
const get = (path: string) => ask('GET', `/reporting/api/${path}`);
const volume = async (filter: string) => {
  const answer = await get(`NffReportHwReturnInsights3?api-version=3&customer=${filter}`);
  return answer.ok ? answer.json() : answer.status;
};

beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 });
  ask = asking(sandbox.address, await signIn(sandbox.address, 'ENGINEER'));
});
afterAll(() => sandbox.stop());

type Products = { productNo: string; pqatLevel2Type: string; events: { totalReturn: number; scrap: number }[] }[];
const total = (products: Products) =>
  products.flatMap(({ events }) => events).reduce((sum, { totalReturn }) => sum + totalReturn, 0);

test('each filter keeps what it names, and the parts add up to the whole', async () => {
  const fjellvik = 'FJELLVIK%20MOBIL';
  const all: Products = await volume(fjellvik);
  expect(all.length).toBeGreaterThan(200);
  const byAction = ['No%20Info', 'No%20Fault%20Found,Repaired', 'Scrap'].map((one) =>
    volume(`${fjellvik}&nffStatus=${one}`),
  );
  expect((await Promise.all(byAction)).reduce((sum, part) => sum + total(part), 0)).toBe(total(all));

  const power: Products = await volume(`${fjellvik}&level4Type=Power;Climate&productNo=kpw`);
  expect(new Set(power.map(({ pqatLevel2Type }) => pqatLevel2Type))).toEqual(new Set(['Power']));

  const kiruna = total(await volume(`${fjellvik}&country=Sweden&cities=Kiruna%3B%20Lappland`));
  const sweden = total(await volume(`${fjellvik}&country=Sweden`));
  expect(kiruna).toBeGreaterThan(0);
  expect(sweden).toBeGreaterThan(kiruna);
  expect(total(all)).toBeGreaterThan(sweden);
  // All of one country, and one city of another.
  expect(total(await volume(`${fjellvik}&country=Sweden;Norway&cities=Oslo`))).toBeGreaterThan(sweden);
});

test('the return rate is given for every month since the chosen one, the newest first', async () => {
  const since = new Date().getUTCFullYear() * 100 + 1;
  const filter = `customer=TALBLICK%20FUNK&countries=Germany;Austria&level4Type=Power%2CClimate&filterHistory=${since}`;
  const { items } = await (await get(`NffReportRate?api-version=5&${filter}`)).json();
  expect(new Set(items.map(({ level2Type }: { level2Type: string }) => level2Type))).toEqual(
    new Set(['Power', 'Climate']),
  );
  const { productNo } = items[0];
  const months = items
    .filter((row: (typeof items)[0]) => row.productNo === productNo)
    .map((row: (typeof items)[0]) => row.yearAndMonth);
  expect(months).toEqual([...months].sort().reverse());
  expect(Number(months.at(-1))).toBe(since);
});

test('the history of sites accepts a number of returns, and no other expression', async () => {
  const history = async (expression: string, more = '') => {
    const filter = `customer=TALBLICK%20FUNK&expression=${encodeURIComponent(expression)}${more}`;
    const answer = await get(`NffReportSiteIdReplacementHistory5?${filter}&api-version=5`);
    if (!answer.ok) return answer.status;
    const { items }: { items: { siteId: string; productEvents: unknown[] }[] } = await answer.json();
    return items;
  };
  const all = await history('x => true');
  if (typeof all === 'number') throw new Error(String(all));
  const most = Math.max(...all.map(({ productEvents }) => productEvents.length));
  const busiest = all.filter(({ productEvents }) => productEvents.length === most);
  expect(await history(`x => x.TotalReturn >= ${most}`)).toEqual(busiest);
  expect(await history('x => true', `&siteIds=${all[3]?.siteId}%3B${all[5]?.siteId}`)).toEqual([all[3], all[5]]);
  expect(await history('x => x.TotalReturn >= 1 || true')).toBe(400);
});

test("some customers' data cannot be read", async () => {
  const customers = ['AURORA%20DO%20SUL', 'MINATO%20AIR%20NETWORKS', 'PRAIRIE%20RIDGE%20WIRELESS', 'NOBODY'];
  expect(await Promise.all(customers.map(volume))).toEqual([403, 500, 504, 403]);
  expect((await get('Customer2?api-version=2&signum=support')).status).toBe(403);
});
