import { DataAccess } from '../../data/access';

const keyOf = (id: string) => `${id}_app_version`;

/** The version of a companion app that was last installed from here, by the app's id in the catalogue. */
export const AppVersionStore = {
  getAppVersion: async (id: string): Promise<string | undefined> =>
    (await DataAccess.async.getGlobalItem<string>(keyOf(id))) || undefined,

  storeAppVersion: async (id: string, version: string): Promise<void> => {
    if (id && version) await DataAccess.async.setGlobalItem(keyOf(id), version);
  },

  removeAppVersion: (id: string): Promise<void> => DataAccess.async.removeGlobalItem(keyOf(id)),
};
