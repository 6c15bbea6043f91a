import { config } from '../../../../base/config';
import { Logger } from '../../../../base/log/Logger';
import { callService } from '../../../frame/requests/callService';
import { ServiceError, ServiceResponse } from '../../../frame/requests/ServiceResponse';
import type {
  CustomerNode,
  JobStatusesResponse,
  NodeAudit,
  NodeAuditDetails,
  NodeReportDetails,
  OnDemandJob,
  OnDemandLimits,
  SiteAnalyticsCustomer,
} from './records';

const logger = new Logger('SiteAnalyticsService');

const SITE_ANALYTICS_URI = `${config.netScaler.VANTOR_URL}/siteanalytics/api`;
const JSON_BOTH_WAYS = { Accept: 'application/json', 'Content-Type': 'application/json' };

interface AnalyticsCall {
  /** What follows the version. Each part may hold any letter: names of nodes and dates do. */
  readonly path: readonly (string | number)[];
  readonly version?: number;
  /** Sent as JSON. A call with a body is an order. */
  readonly body?: unknown;
}

/** The first version has no name in an address. */
const versionIn = (version: number) => (version === 1 ? [] : [`v${version}`]);

const call = <Payload>({ path, version = 2, body }: AnalyticsCall) =>
  callService<Payload>({
    logger,
    url: [SITE_ANALYTICS_URI, ...versionIn(version), ...path.map(encodeURIComponent)].join('/'),
    requestParams: {
      method: body === undefined ? 'GET' : 'POST',
      headers: JSON_BOTH_WAYS,
      body: body === undefined ? undefined : JSON.stringify(body),
    },
  });

/** The reports of an audit, by the names that the service gives them. */
export type ReportName =
  | 'alarmstatus'
  | 'cprifault'
  | 'cellplmn'
  | 'cellltetraffic'
  | 'cellnrtraffic'
  | 'rssi'
  | 'vswr'
  | 'rl'
  | 'retanu'
  | 'sau'
  | 'hw'
  | 'connectivitydiagram';

/** The service that diagnoses radio nodes. Customers go by their ids, nodes by their names, audits by their dates. */
export const SiteAnalyticsService = {
  fetchUserCustomers: (version?: number) =>
    call<readonly SiteAnalyticsCustomer[]>({ version, path: ['enodeb', 'sources'] }),

  /** The service has no list of all nodes. */
  fetchENodeBsAsync: () => new ServiceResponse<never>(false, undefined, new ServiceError(undefined, 'Not implemented')),

  fetchCustomerENodeBsAsync: (sourceId: string, version?: number) =>
    call<readonly CustomerNode[]>({ version, path: ['enodeb', 'enodes', 'sourceid', sourceId] }),

  /** The names of the nodes for which that kind of collection can be ordered. */
  fetchReportENodeBsAsync: (sourceId: string, report: string) =>
    call<readonly string[]>({ path: ['enodeb', 'enodes', 'sourceid', sourceId, report] }),

  fetchOnDemandRequestLimits: (sourceId: string, report: string, version?: number) =>
    call<OnDemandLimits | null>({ version, path: ['enodeb', 'limits', sourceId, report] }),

  submitOnDemandJobRequest: (enodeBs: readonly string[], typeOfCollection: string, sourceId: string, version = 3) =>
    call<OnDemandJob>({
      version,
      path: ['ondemand', 'jobs', 'manyEnodeBs'],
      body: { enodeBs, typeOfCollection, sourceId },
    }),

  /** From a comparison. */
  createJobDetailsAsync: (eNodeB: string, typeOfCollection: string, sourceId: string, version?: number) =>
    call<OnDemandJob>({ version, path: ['ondemand', 'jobs'], body: { eNodeB, typeOfCollection, sourceId } }),

  /** From a node or a job. The service knows the node of these by another name. */
  reSubmitJobAsync: (enodeB: string, typeOfCollection: string, sourceId: string) =>
    call<OnDemandJob>({ path: ['ondemand', 'jobs'], body: { enodeB, typeOfCollection, sourceId } }),

  /** The user's newest jobs. */
  fetchJobsAsync: (count = 50, version?: number) =>
    call<JobStatusesResponse>({ version, path: ['ondemand', 'jobs', 'statuses', 'count', count] }),

  fetchJobDetailsAsync: (sourceId: string, jobId: string, eNodeB: string, version?: number) =>
    call<OnDemandJob>({ version, path: ['ondemand', 'jobdetails', sourceId, jobId, eNodeB] }),

  /** Nothing for a node without any audit. */
  fetchENodeBDetailsAsync: (sourceId: string, eNodeB: string) =>
    call<NodeReportDetails | null>({ path: ['report', 'details', sourceId, eNodeB] }),

  /** The node's audits, newest first. */
  fetchJobsStatusesAsync: (sourceId: string, eNodeB: string, version?: number) =>
    call<readonly NodeAudit[]>({ version, path: ['enodeb', 'jobs', 'sourceid', sourceId, eNodeB] }),

  /** Nothing for an audit of which there is no record. */
  fetchJobsDetailsAuditAsync: (sourceId: string, auditDate: string, eNodeB: string, version?: number) =>
    call<NodeAuditDetails | null>({ version, path: ['enodeb', 'jobs', 'sourceid', sourceId, eNodeB, auditDate] }),

  /** One report of one audit; without a date, of the newest one. */
  fetchReportAsync: <Report>(
    report: ReportName,
    sourceId: string,
    eNodeB: string,
    auditDate?: string,
    version?: number,
  ) =>
    call<Report>({
      version,
      path: ['report', report, sourceId, eNodeB, ...(auditDate === undefined ? [] : [auditDate])],
    }),
};
