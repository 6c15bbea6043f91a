/** A user's phone as the user-profile service keeps it. */
export interface ProfileDevice {
  readonly deviceId: string;
  /** The PIN hash that opens the databases on this phone. */
  readonly pin: string;
  readonly osVersion: string;
  readonly deviceModel: string;
  readonly lastInitDate: string;
  readonly lastLogInDate: string;
  /** A phone that has none yet may get no list. */
  readonly modules: readonly ModuleInstance[] | null;
  /** The server wants all databases of this phone generated anew. */
  readonly initRequired?: boolean;
  readonly name?: string | null;
  readonly email?: string | null;
}

/** A module for which a device has a database. */
export interface ModuleInstance {
  readonly module?: { readonly id: string };
  /** The server wants this module's database generated anew. */
  readonly initRequired?: boolean;
}

export type VswrOrReturnLossSelection = 'VSWR' | 'ReturnLoss';

export interface LastSubmittedNodes {
  readonly customer: string;
  readonly nodes: readonly string[];
}
