import { Reducer } from '../../base/capabilities/model';
import { injectReducer } from '../../base/capabilities/reducerRegistry';
import { injectRoute } from '../../base/capabilities/routeRegistry';
import { injectLocale, registerLocales } from '../../base/texts';
import { contributeToMenu } from '../shell/menu/mainMenu';
import { CoreCapability } from './CoreCapability';
import { capabilityList, sharedLocales } from './capabilityList';
import { forOneUser } from './forOneUser';

let loaded = false;

/** Fills the registries, the core first. The store and the navigator are built from them right after. */
export function loadCapabilities(): true {
  if (loaded) return true;
  loaded = true;
  const capabilities = [CoreCapability, ...capabilityList];
  for (const locale of capabilities.flatMap(({ locales }) => locales)) injectLocale(locale, true);
  for (const locale of sharedLocales) injectLocale(locale);
  registerLocales();
  for (const { name, content } of capabilities.flatMap(({ reducers }) => reducers)) {
    injectReducer(new Reducer(name, content && forOneUser(name, content)));
  }
  for (const route of capabilities.flatMap(({ routes }) => routes)) injectRoute(route);
  for (const { menu } of capabilities) contributeToMenu(menu);
  return true;
}
