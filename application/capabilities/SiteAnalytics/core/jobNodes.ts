import type { OnDemandJob } from './records';

type Nodes = Pick<OnDemandJob, 'enodeB' | 'enodeBs'>;

const nodesOf = ({ enodeB, enodeBs }: Nodes): readonly string[] => enodeBs ?? (enodeB ? [enodeB] : []);

/** The names of a job's nodes in one line. */
export const nodeLabel = (job: Nodes): string => nodesOf(job).join(', ');

export const hasManyNodes = (job: Nodes): boolean => nodesOf(job).length > 1;
