export type SqlValue = string | number | null | Uint8Array;
/** The values that callers may bind. A boolean is stored as 1 or 0, a missing value as NULL. */
export type SqlParameter = SqlValue | boolean | undefined;
export type Row = Readonly<Record<string, SqlValue>>;

export interface Statement {
  readonly sql: string;
  readonly parameters?: readonly SqlParameter[];
}

export interface SqlResult {
  readonly rows: readonly Row[];
  /** The row id of the row that an INSERT added. */
  readonly insertId?: number;
  readonly rowsAffected: number;
}

export interface OpenOptions {
  /** Absolute path, in a folder of `device/files`. */
  readonly path: string;
  /** Encrypts the file. Without a key it is plain. */
  readonly key?: string;
  /** Makes the file if it is missing. Without this, opening a missing one rejects and makes nothing. */
  readonly create?: boolean;
}

/** An open file. Calls run one after the other, each transaction as one piece. */
export interface Database {
  run(sql: string, parameters?: readonly SqlParameter[]): Promise<SqlResult>;
  /** Runs all statements or none. */
  transaction(statements: readonly Statement[]): Promise<readonly SqlResult[]>;
  /** The same for many statements without parameters. It answers none of their results. */
  script(statements: readonly string[]): Promise<void>;
  /** Waits for what is running. Later calls reject. */
  close(): Promise<void>;
}

/** Rejects if the key does not open the file. Each path can be open only once: share the `Database`. */
export type OpenDatabase = (options: OpenOptions) => Promise<Database>;
