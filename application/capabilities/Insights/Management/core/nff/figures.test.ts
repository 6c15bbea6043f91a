import { type AppStore, sliceOf } from '../../../../../../base/store';
import { signedInPhone } from '../../../../../../test/phone';
import { install } from '../../../../../../test/screen';
import { InsightsCapability } from '../..';
import * as legacy from '../../LegacyNff/actions';
import { managementSlice } from '../../LegacyNff/slice';
import * as returnVolume from '../../ReturnVolume/actions';
import { returnVolumeSlice } from '../../ReturnVolume/slice';

const sandbox = await vi.hoisted(async () => (await import('../../../../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

let store: AppStore;
beforeAll(async () => {
  store = await signedInPhone(sandbox, 'ENGINEER', install(InsightsCapability));
});

const REPORTS = [
  { report: 'return volume', actions: returnVolume, slice: returnVolumeSlice },
  { report: 'first report', actions: legacy, slice: managementSlice },
] as const;

describe.each(REPORTS)('the $report', ({ actions, slice }) => {
  const figures = () => sliceOf(store.getState(), slice as typeof managementSlice);

  test('tells the returns of each area, and where its places are', async () => {
    await store.dispatch(actions.PopulateCustomer());
    await store.dispatch(actions.PopulateNff());
    const { xAxis, series } = figures().chart;
    const place = xAxis.items.findIndex(({ name }) => name === 'Sweden');
    const returned = series.items.reduce((sum, { values }) => sum + (values[place]?.value ?? 0), 0);
    expect(returned).toBeGreaterThan(0);
    await vi.waitFor(() => expect(Number(JSON.stringify(series.items[0]?.values[place]?.animated))).toBeGreaterThan(0));

    await store.dispatch(actions.PopulateNffMap('Sweden', 300, 200));
    const { items, totalReturnCountsSum, svg, loading } = figures().nffMap;
    expect(totalReturnCountsSum).toBeGreaterThan(0);
    expect(totalReturnCountsSum).toBeLessThanOrEqual(returned);
    expect(items[0]?.totalReturnCounts[0]?.color).toBe(series.items[0]?.color);
    expect(svg?.match(/<circle/g)).toHaveLength(items.length);
    expect(loading).toBe(false);
  });

  test('says why there is no chart or map, and waits no longer', async () => {
    controls.refuseRequests('/NffReport', 500, 'No areas today');
    await store.dispatch(actions.PopulateNff());
    expect(figures()).toMatchObject({ loading: false, errors: ['No areas today'] });
    controls.refuseRequests('/reporting-map', 500, 'No maps today');
    await store.dispatch(actions.PopulateNffMap('Sweden', 300, 200));
    expect(figures().nffMap).toMatchObject({ loading: false, errors: ['No maps today'] });
  });
});

test('the table of the first report follows what is selected', async () => {
  const table = () => sliceOf(store.getState(), managementSlice).table;
  const select = (area: string, lat: number | null = null, long: number | null = null) =>
    store.dispatch(legacy.SetSelectedItem({ area, lat, long, series: [] }));
  await store.dispatch(legacy.PopulateCustomer());
  const all = table().length;
  await select('Svalbard & Jan Mayen, with the research stations along the northern coast');
  const inArea = table().length;
  expect(inArea).toBeGreaterThan(0);
  expect(inArea).toBeLessThan(all);

  const asked = () => controls.calls('/NffReportDetail').length;
  const before = asked();
  await select('Svalbard & Jan Mayen, with the research stations along the northern coast');
  expect(asked(), 'selected again').toBe(before);
});
