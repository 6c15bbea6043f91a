import { Chance } from '../chance';
import { alarms } from './alarms';
import { returnLosses, standingWaves, tilts, uplinkNoise } from './antennas';
import { cellStates, lteTraffic, nrTraffic } from './cells';
import { connections } from './diagram';
import { equipmentOf } from './equipment';
import { dateText, isReached, type Job, REFRESH } from './jobs';
import { REMARKABLE } from './networks';
import { worstOf } from './statuses';
import { hardware, links, siteAlarms } from './units';

/** What a completed job found at one node. */
export interface Audit {
  readonly node: string;
  readonly job: Job;
  /** Names the audit in requests, which must repeat it exactly. Empty when the audit has no name. */
  readonly auditDate: string;
  /** Set when only part of the data was collected. Answers leave it out otherwise. */
  readonly note?: string;
  /** False for an audit that is listed, but whose findings are missing. */
  readonly hasRecord: boolean;
}

/** Depends only on earlier audits, so that an audit keeps its name when others follow. */
function nameOf(job: Job, node: string, count: number): string {
  if (node === REMARKABLE.taciturn && count === 3) return '';
  const date = dateText(job.ended).replace('T', ' ').replace('Z', ' +00:00');
  return `${date}${node === REMARKABLE.wellKnown && count === 7 ? ' Completed' : ''}`;
}

/** The newest audit comes first, as in `jobs`. */
export function auditsOf(jobs: readonly Job[], sourceId: string, node: string): readonly Audit[] {
  const now = Date.now();
  const found = jobs.filter(
    (job) =>
      job.ended <= now &&
      job.sourceId === sourceId &&
      job.nodes.includes(node) &&
      !job.typeOfCollection.startsWith(REFRESH) &&
      isReached(node, job),
  );
  return found.map((job, index) => ({
    node,
    job,
    auditDate: nameOf(job, node, found.length - index),
    note: job.typeOfCollection === 'Quick Node Check' ? 'Sub set: without antenna tilts and hardware' : undefined,
    hasRecord: node !== REMARKABLE.taciturn || found.length - index !== 2,
  }));
}

const REPORTS = {
  alarmstatus: alarms,
  cprifault: links,
  cellplmn: cellStates,
  rssi: uplinkNoise,
  vswr: standingWaves,
  rl: returnLosses,
  retanu: tilts,
  sau: siteAlarms,
  hw: hardware,
} as const;

type Report = keyof typeof REPORTS;

const LEFT_OUT: readonly Report[] = ['retanu', 'hw'];
const isCollected = ({ note }: Audit, report: Report) => !note || !LEFT_OUT.includes(report);

function look(audit: Audit, report: Report) {
  if (!isCollected(audit, report)) return [];
  // Both reports measure the same antennas, each in its own way.
  const subject = report === 'rl' ? 'vswr' : report;
  const chance = new Chance(`${audit.node} ${audit.auditDate} ${subject}`);
  return REPORTS[report](equipmentOf(audit.node), chance, new Date(audit.job.ended));
}

const TABLES = { cellltetraffic: lteTraffic, cellnrtraffic: nrTraffic, connectivitydiagram: connections } as const;

const isReport = (name: string): name is Report => Object.hasOwn(REPORTS, name);
const isTable = (name: string): name is keyof typeof TABLES => Object.hasOwn(TABLES, name);

/** A report of one audit. Nothing when there is no report with that name. */
export function reportOf(audit: Audit, name: string): unknown {
  if (isReport(name)) return look(audit, name).map(({ row }) => row);
  if (isTable(name)) return TABLES[name](equipmentOf(audit.node), new Chance(`${audit.node} ${audit.auditDate}`));
  return undefined;
}

function summaryOf(audit: Audit, report: Report): string {
  if (!isCollected(audit, report)) return 'N/A';
  return worstOf(look(audit, report).map(({ status }) => status));
}

/** The state of every report, for the overview. */
export function summarise(audit: Audit) {
  const isBrief = audit.node === REMARKABLE.taciturn;
  const { cells } = equipmentOf(audit.node);
  const has = (technology: string) => (cells.some((cell) => cell.technology === technology) ? 'Yes' : 'No');
  return {
    jobId: audit.job.jobId,
    swVersion: isBrief ? null : 'TSW 26.Q2',
    swNumber: isBrief ? null : 'TSP 118 204/7',
    alarmStatus: summaryOf(audit, 'alarmstatus'),
    cpri: summaryOf(audit, 'cprifault'),
    cellPLMNStatus: summaryOf(audit, 'cellplmn'),
    rssi: summaryOf(audit, 'rssi'),
    vswr: summaryOf(audit, 'vswr'),
    retanu: summaryOf(audit, 'retanu'),
    sau: isBrief ? undefined : summaryOf(audit, 'sau'),
    hw: summaryOf(audit, 'hw'),
    cellTrafficLTE: has('LTE'),
    cellTrafficNR: has('NR'),
    cellTrafficDate: audit.auditDate.slice(0, 10),
    cellTrafficInterval: '15 min',
  };
}
