import { type Capability, type Locale, Reducer } from '../../base/capabilities/model';
import { injectReducer } from '../../base/capabilities/reducerRegistry';
import { injectRoute } from '../../base/capabilities/routeRegistry';
import { injectLocale, registerLocales } from '../../base/texts';
import { forOneUser } from './forOneUser';
import { WayIn } from './WayIn';

/** Registers texts, slices and routes. The texts come first, since slices and routes use them. */
export function registerCapabilities(capabilities: readonly Capability[], sharedLocales: readonly Locale[] = []): void {
  for (const locale of capabilities.flatMap(({ locales }) => locales)) injectLocale(locale, true);
  for (const locale of sharedLocales) injectLocale(locale);
  registerLocales();
  for (const { name, content } of capabilities.flatMap(({ reducers }) => reducers)) {
    injectReducer(new Reducer(name, content && forOneUser(name, content)));
  }
  for (const route of capabilities.flatMap(({ routes }) => routes)) injectRoute(route);
}

let isWayInRegistered = false;

/** Registers what the sign-in needs. Right after this, store and navigator are created. */
export function registerWayIn(): void {
  if (isWayInRegistered) return;
  isWayInRegistered = true;
  registerCapabilities([WayIn]);
}
