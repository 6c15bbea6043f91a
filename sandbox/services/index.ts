import type { OpenService, Service } from '../service';
import { carriers, parcelPage } from './carriers';
import { chat } from './chat';
import { companionApps, companionPlaces } from './companion';
import { databases } from './databases';
import { dispatcher } from './dispatcher';
import { feedback } from './feedback';
import { gateway, gatewaySession } from './gateway';
import { hub, hubNegotiation } from './hub';
import { identity } from './identity';
import { matomo } from './matomo';
import { modules } from './modules';
import { notifications } from './notifications';
import { cookieExchange, ISSUER_PATH, identityProvider } from './oidc';
import { onDemandSync } from './onDemandSync';
import { permissions } from './permissions';
import { userPreferences } from './preferences';
import { userProfiles } from './profiles';
import { reporting } from './reporting';
import { siteAnalytics } from './siteAnalytics';
import { syncPackages } from './syncPackages';
import { updates } from './updates';

/** All services of the platform, behind the gateway. If two know a path, the first one answers. */
export const services: readonly Service[] = [
  gatewaySession,
  identity,
  hubNegotiation,
  notifications,
  permissions,
  companionApps,
  matomo,
  modules,
  userProfiles,
  userPreferences,
  databases,
  dispatcher,
  syncPackages,
  onDemandSync,
  carriers,
  siteAnalytics,
  feedback,
  reporting,
];

/** Services that are open to everybody, with their paths. */
export const openServices: readonly (readonly [path: string, service: OpenService])[] = [
  ['/platform', cookieExchange],
  ['/gateway', gateway],
  [ISSUER_PATH, identityProvider],
  ['/hub', hub],
  ['/chat', chat],
  ...companionPlaces,
  ['/parcels', parcelPage],
  ['/updates', updates],
];
