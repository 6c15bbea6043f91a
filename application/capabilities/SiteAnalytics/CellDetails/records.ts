type Shown = string | number | boolean | null;

/** What the service says of one cell: its state, and parameters that only the details show. */
export interface CellRow {
  readonly cell?: string;
  readonly technology?: string;
  readonly sector?: Shown;
  readonly sectorPower?: Shown;
  readonly adminState?: string;
  readonly operState?: string;
  readonly cellBarred?: string;
  readonly plmnReserved?: Shown;
  readonly plmnStatus?: string;
  readonly cellType?: string;
  readonly [parameter: string]: Shown | undefined;
}
