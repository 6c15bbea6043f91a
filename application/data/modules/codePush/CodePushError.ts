import { CodeUpdateFailure } from '../../../../device/codeUpdates';
import { COMMON_ERROR_TYPES, DataError, type DataErrorFields } from '../../databases/DataError';

export const ErrorTypes = {
  ...COMMON_ERROR_TYPES,
  /** The update service does not answer. */
  UNREACHABLE: 'UNREACHABLE',
  /** The signature or the content of a package is wrong. */
  BAD_PACKAGE: 'BAD_PACKAGE',
} as const;

export class CodePushError extends DataError {
  readonly deploymentKey: string | undefined;

  constructor({ deploymentKey, ...fields }: DataErrorFields & { readonly deploymentKey?: string }) {
    super(fields);
    this.name = 'CodePushError';
    this.deploymentKey = deploymentKey;
  }
}

const typeOf = {
  unreachable: ErrorTypes.UNREACHABLE,
  badPackage: ErrorTypes.BAD_PACKAGE,
  noSpace: ErrorTypes.NO_SPACE,
  noPackage: ErrorTypes.UNKNOWN,
} as const;

export function asCodePushError(error: unknown, deploymentKey?: string): CodePushError {
  if (error instanceof CodePushError) return error;
  const message = error instanceof Error ? error.message : String(error);
  if (!(error instanceof CodeUpdateFailure)) {
    return new CodePushError({ type: ErrorTypes.UNKNOWN, message, deploymentKey });
  }
  return new CodePushError({ type: typeOf[error.reason], message, additional: error.size, deploymentKey });
}
