import { COMMON_ERROR_TYPES, DataError, type DataErrorFields } from './DataError';

export const ErrorTypes = {
  ...COMMON_ERROR_TYPES,
  /** A downloaded file failed its check. */
  VALIDATION: 'VALIDATION_ERROR',
  /** The server refused to make a database. */
  INIT_FAILED: 'INIT_FAILED',
} as const;

export class DatabaseError extends DataError {
  readonly applicationId: string | undefined;

  constructor({ applicationId, ...fields }: DataErrorFields & { readonly applicationId?: string }) {
    super(fields);
    this.name = 'DatabaseError';
    this.applicationId = applicationId;
  }

  override toString(): string {
    return (
      this.message ||
      `Application database error, type: ${this.type ?? ErrorTypes.UNKNOWN}, applicationId: ${this.applicationId ?? ''}`
    );
  }
}

/** File systems and the database engine say it in different words. */
const isStorageFull = (error: unknown): boolean => /ENOSPC|disk is full/i.test(String(error));

const OUT_OF_ORDER =
  /\bEIO\b|disk I\/O error|(unable to|could not) open database|database (table )?is locked|out of memory/i;

/** Whether the storage failed and not the request: the same work may succeed another time. */
export const isStorageFailure = (error: unknown): boolean => isStorageFull(error) || OUT_OF_ORDER.test(String(error));

function messageOf(error: unknown, message: string): string {
  if (!error || message !== '[object Object]') return message;
  return String((error as { message?: unknown }).message || '') || JSON.stringify(error);
}

/** Turns whatever went wrong with a module's database into the error that screens understand. */
export function createError(
  error: unknown,
  applicationId?: string,
  type: string = ErrorTypes.UNKNOWN,
  message: string = String(error),
): DatabaseError {
  if (isStorageFull(message)) {
    const additional = (error as { 'Content-Length'?: unknown } | undefined)?.['Content-Length'];
    return new DatabaseError({ applicationId, type: ErrorTypes.NO_SPACE, additional });
  }
  return new DatabaseError({ applicationId, type, message: messageOf(error, message) });
}
