import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { config } from '../../../base/config';
import { t } from '../../../base/texts';
import { phonePlatform } from '../../data/modules';

const GUID = 'b7a3c1de-4f0a-4d0e-9a55-1c6f6f2f6b0d';

/** The maker's other apps. They exist for Android only. */
export function companionAppsSection(): readonly MenuItem[] {
  const apps = config.companionApps;
  if (phonePlatform() !== 'android' || !apps.length) return [];
  return [
    {
      VantorGuid: GUID,
      sectionName: 'Apps',
      sectionTitle: t('Menu.Apps'),
      sectionDescription: t('Menu.AppsDescription'),
      sectionIcon: 'app-launcher1',
      sectionAccentColor: '#01a9d4',
      routeName: 'MenuSubsection',
      params: { vantorGuid: GUID },
      subsections: apps.map(({ id, title, idmGroups }) => ({ title, routeType: 'APP', app: id, idmGroups })),
      modules: 'business',
    },
  ];
}
