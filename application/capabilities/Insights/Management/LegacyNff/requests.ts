import { config } from '../../../../../base/config';
import { BLANK } from '../core/blanks';
import type { SelectedItem } from '../core/nff/state';
import { ask } from '../core/ReportsService';

const NFF_CHART_REPORT_URI = `${config.netScaler.VANTOR_URL}/reporting-mockup/api`;

const get = <Payload>(path: string, values: Readonly<Record<string, unknown>>, blank: Payload, base?: string) =>
  ask({
    operation: path,
    path,
    blank,
    base,
    query: Object.fromEntries(Object.entries(values).map(([key, value]) => [key, encodeURIComponent(String(value))])),
    redirectTo: 'ManagementReports',
  });

/** These addresses of the figures on returned units without a fault are the oldest ones. */
export const fetchCountry = (customer: string) => get('CustomerCountry', { customer }, { code: '' });
export const fetchAreas = (customer: string) => get('NffReport', { customer }, BLANK.nffAreas);
export const fetchPlaces = (customer: string, area: string) =>
  get('NffReportGeo', { customer, area }, BLANK.nffPlaces, NFF_CHART_REPORT_URI);
/** For a selection without a place, the coordinates are sent as "null". */
export const fetchDetails = (customer: string, { area, lat, long }: SelectedItem) =>
  get<readonly object[]>('NffReportDetail', { customer, area, nff: '', latitude: lat, longitude: long }, [{}]);
