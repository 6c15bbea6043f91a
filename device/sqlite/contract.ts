export type SqlValue = string | number | null | Uint8Array;
/** What callers may bind: a boolean is stored as 1 or 0, a missing value as NULL. */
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
  /** The file is encrypted with it. Without one the file is plain. */
  readonly key?: string;
  /** Makes a missing file. Otherwise opening one rejects and makes nothing. */
  readonly create?: boolean;
}

/** An open file. Whatever is asked of it at once runs one after the other, a transaction as one piece. */
export interface Database {
  run(sql: string, parameters?: readonly SqlParameter[]): Promise<SqlResult>;
  /** All statements take effect or none. */
  transaction(statements: readonly Statement[]): Promise<readonly SqlResult[]>;
  /** The same for many statements without parameters, whose results nobody reads. */
  script(statements: readonly string[]): Promise<void>;
  /** Waits for what runs; whatever is asked afterwards rejects. */
  close(): Promise<void>;
}

/** Rejects when the key does not open the file. One path is open once at a time: share the `Database`. */
export type OpenDatabase = (options: OpenOptions) => Promise<Database>;
