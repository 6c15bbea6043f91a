import type { LoggedUser } from '../../../base/session';
import { keyValue } from '../../../device/keyValue';
import { DataAccess } from '../../data/access';

const IDM_GROUPS_LOCAL = 'IDM_GROUPS_LOCAL';
const USER_TYPE_LOCAL = 'USER_TYPE_LOCAL';

const items = DataAccess.async;

/** The groups that open parts of the app to the user, kept for a sign-in without network. */
export const idmGroupsStore = {
  /** Without the field the stored groups stay; an empty list replaces them. */
  storeLocally: async (user?: Partial<Pick<LoggedUser, 'idmGroups'>>): Promise<void> => {
    if (user?.idmGroups) await items.setGlobalItem(IDM_GROUPS_LOCAL, user.idmGroups);
  },
  retrieveFromStorage: async (): Promise<readonly string[]> =>
    (await items.getGlobalItem<readonly string[]>(IDM_GROUPS_LOCAL)) || [],
  removeFromStorage: (): Promise<void> => items.removeGlobalItem(IDM_GROUPS_LOCAL),
};

export const userTypeStore = {
  storeLocally: async (user?: Partial<Pick<LoggedUser, 'userType'>>): Promise<void> => {
    if (user?.userType) await keyValue.set(USER_TYPE_LOCAL, user.userType);
  },
  retrieveFromStorage: async (): Promise<string | null> => (await keyValue.get(USER_TYPE_LOCAL)) || null,
  removeFromStorage: (): Promise<void> => keyValue.remove(USER_TYPE_LOCAL),
};
