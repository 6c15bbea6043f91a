type Shown = string | number | null | undefined;

/** A cable of the node, with what was measured at its two ends. The service calls them 1 and 2. */
export interface CpriFaultRow {
  readonly riLink?: Shown;
  readonly issueType?: Shown;
  readonly issueSubType?: Shown;
  readonly cpriStatus?: string;
  readonly cpriStatusColor?: unknown;
  readonly auditDate?: string | null;
  readonly cellImpact?: Shown;
  readonly board1?: Shown;
  readonly board1MO?: Shown;
  readonly board1Port?: Shown;
  readonly board2?: Shown;
  readonly board2MO?: Shown;
  readonly board2Port?: Shown;
  readonly issueDetails?: Shown;
  readonly recommendedActions?: Shown;
  readonly alarmContext?: Shown;
  readonly alarmContextDetails?: Shown;
  readonly tXdBm1?: Shown;
  readonly tXdBm2?: Shown;
  readonly rXdBm1?: Shown;
  readonly rXdBm2?: Shown;
  readonly beR1?: Shown;
  readonly beR2?: Shown;
  readonly temP1?: Shown;
  readonly temP2?: Shown;
  readonly wL1?: Shown;
  readonly wL2?: Shown;
  readonly admOpMode?: Shown;
  readonly operationalSpeed?: Shown;
}
