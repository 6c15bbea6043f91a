import { act, screen, waitFor } from '@testing-library/react';
import { getStore } from '../../../../base/holders/storeHolder';
import { ENGINEER_ID, phoneWithModule } from '../../../../test/phone';
import { openScreen } from '../../../../test/screen';
import { DataAccess } from '../../../data/access';
import { RmaCapability } from '..';
import { renderLines } from '../RmaLines/actions';

const sandbox = await vi.hoisted(async () => (await import('../../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());
afterEach(() => vi.unstubAllEnvs());

const { fetchDataFromLocalStorage: read, modifyDataInLocalStorage: write } = DataAccess.sql;

test.each(['America/Chicago', 'Europe/Berlin', 'Asia/Tokyo'])(
  'a phone in %s names the day that a site in Chicago has to keep, on every screen',
  async (phoneZone) => {
    vi.stubEnv('TZ', phoneZone);
    await phoneWithModule(sandbox, RmaCapability);
    await write("UPDATE place SET time_zone = '(UTC-06:00) Central Time (US & Canada)'");
    const evening = '2031-12-26T02:00:00.000Z';
    await write('UPDATE request_line SET schedule_due_dttm = ?, schedule_ship_dttm = ?', [evening, evening]);
    const [line] = await read<{ requestLineId: number; requestId: string }>(
      `SELECT line.rowid AS requestLineId, request_id AS requestId FROM request_line AS line
       JOIN request USING (request_id) WHERE req_status = 'OPEN' AND request.created_by = ${ENGINEER_ID}`,
    );
    const requestId = line?.requestId ?? '';

    const days = async (route: string, params = {}) => {
      const { close } = openScreen(route, params);
      if (route === 'LinesRma')
        await act(async () => void (await getStore()?.dispatch(renderLines(requestId) as never)));
      await waitFor(() => expect(screen.queryAllByText(/December 2\d, 2031/)).not.toHaveLength(0));
      const shown = screen.getAllByText(/December 2\d, 2031/).map(({ textContent }) => textContent.slice(0, 17));
      close();
      return [...new Set(shown)];
    };
    const screens = {
      RmaSearch: {},
      RmaSearchForPickUp: {},
      DetailsRma: { requestId },
      LinesRma: { requestId },
      RmaLineView: line,
      MyOutstandingReturns: {},
      MyDelivery: {},
    };
    for (const [route, params] of Object.entries(screens)) {
      expect([route, ...(await days(route, params))]).toEqual([route, 'December 25, 2031']);
    }
  },
);
