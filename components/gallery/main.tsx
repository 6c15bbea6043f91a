import { registerRootComponent } from 'expo';
import { coreLocales } from '../../application/frame/texts';
import { injectLocale, registerLocales } from '../../base/texts';
import { Gallery } from './Gallery';

for (const locale of coreLocales) injectLocale(locale, true);
registerLocales();
registerRootComponent(Gallery);
