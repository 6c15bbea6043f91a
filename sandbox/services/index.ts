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

/** Every service of the platform, behind the gateway. The first one that knows a path answers it. */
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

/** What anybody may ask, each under its own path. */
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
