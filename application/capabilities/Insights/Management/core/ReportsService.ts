import { config } from '../../../../../base/config';
import { Logger } from '../../../../../base/log/Logger';
import { callService } from '../../../../frame/requests/callService';
import type { RequestParams } from '../../../../frame/requests/Request';
import { ServiceResponse } from '../../../../frame/requests/ServiceResponse';
import { BLANK } from './blanks';
import type { MapItem } from './nff/map';
import type {
  HwReturnInsightsQuery,
  HwReturnRateInsightsQuery,
  NetworkHwReplacementHistoryRequest,
  SiteIdReplacementHistoryQuery,
} from './reportRecords';
import { whole } from './whole';

const NFF_REPORT_URI = `${config.netScaler.VANTOR_URL}/reporting/api`;
const NFF_MAP_URI = `${config.netScaler.VANTOR_URL}/reporting-map/api`;

const logger = new Logger('ReportsService');

/** The first version of an operation has no number in its name. */
const versionedEndpointName = (name: string, version: number) => (version === 1 ? name : `${name}${version}`);

interface Question<Payload> {
  readonly operation: string;
  /** The service's address, if it is not the usual one. */
  readonly base?: string;
  readonly path: string;
  /** The parameters in the order in which they are sent. Their values are already encoded. */
  readonly query: Readonly<Record<string, string | number | boolean>>;
  readonly requestParams?: RequestParams;
  /** The route to open if the user has to sign in for this question. */
  readonly redirectTo?: string;
  /** An empty answer, which fills the gaps of the real one. */
  readonly blank: Payload;
}

export async function ask<Payload>(question: Question<Payload>) {
  const { operation, base = NFF_REPORT_URI, path, query, requestParams, redirectTo, blank } = question;
  logger.debug(`${operation}: making request to API`);
  const pairs = Object.entries(query).map(([key, value]) => `${key}=${value}`);
  const url = `${base}/${path}${pairs.length ? `?${pairs.join('&')}` : ''}`;
  const answer = await callService<Payload>({ url, requestParams, redirectTo, isQuestion: true, logger });
  return answer.ok ? new ServiceResponse(true, whole(blank, answer.payload)) : answer;
}

const JSON_CONTENT = { 'Content-Type': 'application/json' };

const post = (body: object): RequestParams => ({
  method: 'POST',
  headers: JSON_CONTENT,
  body: JSON.stringify(body),
});

/** The client of the data warehouse, which knows what customers have returned. */
export const ReportsService = {
  fetchCustomerAsync: (signum: string, version = 2) =>
    ask({
      operation: 'fetchCustomerAsync',
      blank: BLANK.customers,
      path: versionedEndpointName('Customer', version),
      query: { 'api-version': version, signum, GetDictData: true, GetLocations: true },
    }),

  fetchNffReportCustomerDictAsync: (customer = '', version = 1) =>
    ask({
      operation: 'fetchNffReportCustomerDictAsync',
      blank: BLANK.filters,
      path: versionedEndpointName('NffReportCustomerDict', version),
      query: { 'api-version': version },
      requestParams: post({ customer, GetLocations: true }),
    }),

  fetchNffReportAsync: (customer = '', version = 1) =>
    ask({
      operation: 'fetchNffReportAsync',
      blank: BLANK.nffAreas,
      path: versionedEndpointName('NffReport', version),
      query: { 'api-version': version },
      requestParams: post({ customer }),
    }),

  fetchNffReportGeoAsync: (customer: string, area: string, version = 1) =>
    ask({
      operation: 'fetchNffReportGeoAsync',
      blank: BLANK.nffPlaces,
      path: versionedEndpointName('NffReportGeo', version),
      query: { 'api-version': version },
      requestParams: post({ customer, area }),
    }),

  /** Draws a map of a country with these places, as an SVG. */
  fetchMapAsync: (width: number, height: number, region: string, places: readonly MapItem[]) => {
    const points = places.map(({ id, geoCodeLatM, geoCodeLongM }) => `&p=${geoCodeLatM}:${geoCodeLongM}:${id}`);
    return callService({
      url: `${NFF_MAP_URI}/map?width=${width}&height=${height}&region=${encodeURIComponent(region)}${points.join('')}`,
      redirectTo: 'ManagementReports',
      read: (answer) => answer.text(),
      logger,
    });
  },

  fetchNffReportHwReturnInsightsAsync: (filter: HwReturnInsightsQuery, version = 3) =>
    ask({
      operation: 'fetchNffReportHwReturnInsightsAsync',
      blank: BLANK.returnVolume,
      path: versionedEndpointName('NffReportHwReturnInsights', version),
      query: {
        'api-version': version,
        customer: filter.customer,
        productName: filter.productName,
        productNo: filter.productNumber,
        country: filter.countries,
        cities: filter.cities,
        level4Type: filter.productGroup,
        nffStatus: filter.repairAction,
        province: filter.province,
      },
    }),

  fetchNffReportReturnRateCustomerDictAsync: (customer: string, version = 5) =>
    ask({
      operation: 'fetchNffReportReturnRateCustomerDictAsync',
      blank: BLANK.returnRateFilters,
      path: 'NffReportReturnRateCustomerMetadata',
      query: { customer: encodeURIComponent(customer), 'api-version': version },
      requestParams: { headers: JSON_CONTENT },
    }),

  fetchNffReportHwReturnRateInsightsAsync: (filter: HwReturnRateInsightsQuery, version = 5) =>
    ask({
      operation: 'fetchNffReportHwReturnRateInsightsAsync',
      blank: BLANK.returnRates,
      path: 'NffReportRate',
      query: {
        'api-version': version,
        customer: filter.customer,
        productName: filter.productName,
        productNo: filter.productNumber,
        countries: filter.countries,
        filterHistory: encodeURIComponent(filter.processedTimeFrame),
        level4Type: filter.productGroup.replaceAll(';', '%2C'),
      },
    }),

  fetchSiteIdsAsync: (customer: string) =>
    ask({
      operation: 'fetchSiteIdsAsync',
      blank: BLANK.siteIds,
      path: 'NffReportSiteId',
      query: {},
      requestParams: { ...post({ customer }), headers: { Accept: 'text/plain', ...JSON_CONTENT } },
    }),

  fetchNffReportSiteIdReplacementHistoryAsync: (filter: SiteIdReplacementHistoryQuery, version = 5) => {
    const { customer, siteIds = '', expression = '', province = '', cities = '', countries = '', eventDate } = filter;
    return ask({
      operation: 'fetchNffReportSiteIdReplacementHistoryAsync',
      blank: BLANK.siteHistory,
      path: versionedEndpointName('NffReportSiteIdReplacementHistory', version),
      query: {
        customer: encodeURIComponent(customer),
        siteIds: encodeURIComponent(siteIds),
        expression: encodeURIComponent(expression),
        province: encodeURIComponent(province),
        cities,
        countries,
        'api-version': version,
        ...(eventDate && { eventDate }),
      },
      requestParams: { headers: { Accept: 'application/json', ...JSON_CONTENT } },
    });
  },

  fetchPicturesListAsync: (customer: string, productNo: string, version = 5) =>
    ask({
      operation: 'fetchPicturesListAsync',
      blank: BLANK.complaints,
      path: 'ComplaintsForProduct',
      query: { Customer: customer, ProductNo: productNo, 'api-version': version },
    }),

  /** Answers only the names. */
  fetchCustomersAsync: (signum: string) =>
    ask({
      operation: 'fetchCustomersAsync',
      blank: BLANK.names,
      path: 'Customer',
      query: { signum },
      redirectTo: 'ManagementReports',
    }),

  fetchNetworkHistoryAsync: (filter: NetworkHwReplacementHistoryRequest) =>
    ask({
      operation: 'fetchNetworkHistoryAsync',
      blank: BLANK.networkHistory,
      path: 'NffReportNetworkSiteIdHwReplacementHistory2',
      query: { 'api-version': 2 },
      requestParams: { ...post(filter), headers: { Accept: 'application/json', ...JSON_CONTENT } },
    }),

  /** Lists all pictures of a returned unit. Only the one with this number, counted from 1, has its content. */
  fetchPicturesPreviewUrlsAsync: (complaintId: string, pictureIndex: number, version = 5) =>
    ask({
      operation: 'fetchPicturesPreviewUrlsAsync',
      blank: BLANK.pictures,
      path: 'ScrapPictures',
      query: { ComplaintId: complaintId, PictureIndex: pictureIndex, 'api-version': version },
    }),
};
