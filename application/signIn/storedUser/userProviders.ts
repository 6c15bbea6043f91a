import type { SavedLoggedUser } from './lastLoggedUser';

/** Tells what a capability knows of a user, for instance from its tables of the module database. */
export type UserProvider = (signum: string) => Promise<Partial<SavedLoggedUser> | undefined>;

export const userProviderRegistry = new Set<UserProvider>();

export const registerProvider = (provider: UserProvider): void => {
  userProviderRegistry.add(provider);
};

/** What all providers know together, a later one's word over an earlier one's; nothing when nobody knows anything. */
export async function performRegisteredProvidersAsync(signum: string): Promise<Partial<SavedLoggedUser> | undefined> {
  const answers = await Promise.all([...userProviderRegistry].map((provide) => provide(signum)));
  const known = answers.filter((answer) => answer !== undefined && answer !== null);
  return known.length > 0 ? Object.assign({}, ...known) : undefined;
}
