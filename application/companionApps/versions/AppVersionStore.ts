import { DataAccess } from '../../data/access';

const keyOf = (id: string) => `${id}_app_version`;

/** The version of each companion app that this app last installed, by the app's id in the catalogue. */
export const AppVersionStore = {
  getAppVersion: async (id: string): Promise<string | undefined> =>
    (await DataAccess.async.getGlobalItem<string>(keyOf(id))) || undefined,

  storeAppVersion: async (id: string, version: string): Promise<void> => {
    if (id && version) await DataAccess.async.setGlobalItem(keyOf(id), version);
  },

  removeAppVersion: (id: string): Promise<void> => DataAccess.async.removeGlobalItem(keyOf(id)),
};
