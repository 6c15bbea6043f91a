/** Any work on local data can fail in these ways. Callers tell them apart by `type`. */
export const COMMON_ERROR_TYPES = { UNKNOWN: 'UNKNOWN_ERROR', NO_SPACE: 'NO_SPACE' } as const;

export interface DataErrorFields {
  readonly type?: string;
  readonly message?: string;
  /** When the storage is full: how many bytes did not fit. */
  readonly additional?: unknown;
}

const BYTES_IN_MEGABYTE = 1024 * 1024;

/** What the errors of module databases and of code packages have in common. */
export class DataError extends Error {
  readonly type: string | undefined;
  readonly additional: unknown;

  constructor({ type, message, additional }: DataErrorFields) {
    super(message);
    this.name = 'DataError';
    this.type = type;
    this.additional = additional;
  }

  /** The space that the operation needs, in MB; `undefined` when nobody knows. */
  requiredSpace(): number | undefined {
    const bytes = Number(this.additional);
    return this.type === COMMON_ERROR_TYPES.NO_SPACE && bytes > 0 ? Math.ceil(bytes / BYTES_IN_MEGABYTE) : undefined;
  }
}
