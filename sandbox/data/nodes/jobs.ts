import { Chance } from '../chance';
import { NETWORKS, REMARKABLE } from './networks';

/** An order to collect data from nodes, and what became of it. */
export interface Job {
  /** Empty for the nightly ones, which nobody ordered. */
  readonly jobId: string;
  readonly signum: string;
  readonly sourceId: string;
  readonly nodes: readonly string[];
  readonly typeOfCollection: string;
  /** Ordered through the way for several nodes, even if it names one. */
  readonly isForMany: boolean;
  /** Of the request that ordered it. */
  readonly transactionId?: string;
  readonly submitted: number;
  readonly started: number;
  readonly ended: number;
}

export const REFRESH = 'Refresh node list';
/** The number of the first job that is ordered in the sandbox. */
export const FIRST_NEW_JOB = 700_000;
export const COLLECTIONS = ['CPRI', 'Quick Node Check', `${REFRESH} OSS`, `${REFRESH} Vexor`] as const;

/** Nothing that somebody orders reaches this node any more; by night it was reached once. */
export const isReached = (node: string, { jobId }: Job) => node !== REMARKABLE.unreachable || !jobId;

export function statusOf(job: Job, now = Date.now()) {
  if (now < job.started) return 'Submitted';
  if (now < job.ended) return 'Collection Started';
  return job.nodes.every((node) => isReached(node, job)) ? 'Complete' : 'Collection Issue';
}

/** Dates without fractions of a second, always in UTC. */
export const dateText = (time: number) => `${new Date(time).toISOString().slice(0, 19)}Z`;

/** A job as the phone is told of it. */
export function tell(job: Job) {
  const jobStatus = statusOf(job);
  const hasFailed = jobStatus === 'Collection Issue';
  const [only] = job.nodes;
  return {
    jobId: job.jobId,
    sourceId: job.sourceId,
    customerName: NETWORKS.find(({ id }) => id === job.sourceId)?.name,
    enodeB: job.nodes.length === 1 ? only : null,
    ...(job.isForMany ? { enodeBs: job.nodes } : {}),
    typeOfCollection: job.typeOfCollection,
    jobStatus,
    submitDate: dateText(job.submitted),
    dataReadyDate: jobStatus === 'Complete' ? dateText(job.ended) : null,
    errorDescription: hasFailed ? 'The node does not answer.' : '',
    enodeBErrorDescription: hasFailed
      ? `${REMARKABLE.unreachable}: connection timed out after 3 attempts (10.20.30.40:22). The node may be without power or its transport link may be down.`
      : '',
  };
}

const HOUR = 3_600_000;
const PAST_JOBS: Readonly<Record<string, number>> = {
  [REMARKABLE.wellKnown]: 12,
  [REMARKABLE.unreachable]: 3,
  [REMARKABLE.brandNew]: 0,
  [REMARKABLE.taciturn]: 3,
};

/** What was collected before the sandbox began, newest first: some by order of a person, the rest by night. */
export function pastJobs(today: number): readonly Job[] {
  const chance = new Chance('jobs');
  const jobs = NETWORKS.flatMap(({ id, nodes }) =>
    nodes.flatMap((node) =>
      Array.from({ length: PAST_JOBS[node] ?? 1 + chance.below(3) }, (_, index) => {
        const submitted = today - (index * 60 + 1 + chance.below(50)) * HOUR;
        return {
          isNightly: index % 3 === 2,
          signum: chance.oneOf(['ENGINEER', 'ENGINEER', 'SUPPORT', 'CUSTOMER', 'COLLEAGUE', 'COLLEAGUE']),
          sourceId: id,
          nodes: [node],
          typeOfCollection: chance.below(3) ? 'CPRI' : 'Quick Node Check',
          isForMany: chance.below(2) === 0,
          submitted,
          started: submitted + 40_000,
          ended: submitted + 200_000,
        };
      }),
    ),
  );
  jobs.sort((a, b) => b.submitted - a.submitted);
  return jobs.map(({ isNightly, signum, ...job }, index) =>
    isNightly ? { ...job, jobId: '', signum: '' } : { ...job, jobId: String(FIRST_NEW_JOB - index - 1), signum },
  );
}
