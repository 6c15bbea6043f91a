import type { ModuleDeployment } from '../../../base/session';

export const applicationConstants = {
  TYPE: 'AVAILABLE_APPLICATION',
  /** The module that is always there and needs no grant. */
  DEFAULT_APPLICATION_ID: '000000000000000000000000',
} as const;

/** An application module as the module manager grants it to a user. */
export interface AvailableApplication {
  readonly id: string;
  readonly name?: string;
  readonly description?: string;
  readonly suffix?: string;
  readonly createdBy?: string;
  readonly modifiedBy?: string;
  readonly createdDttm?: string;
  readonly modifiedDttm?: string;
  readonly deployments?: readonly ModuleDeployment[];
  /** The modules that this one turns off for the user. */
  readonly disable?: readonly string[];
  /** Another module turns this one off. */
  readonly disabled?: boolean;
  readonly region?: string;
  /** Whatever else the server sends is kept as it comes. */
  readonly [more: string]: unknown;
}

export interface StoredApplication extends AvailableApplication {
  readonly _id: string;
  readonly _object_type: typeof applicationConstants.TYPE;
}
