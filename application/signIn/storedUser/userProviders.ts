import type { SavedLoggedUser } from './lastLoggedUser';

/** Tells what a capability knows about a user, for instance from its tables in the module database. */
export type UserProvider = (signum: string) => Promise<Partial<SavedLoggedUser> | undefined>;

export const userProviderRegistry = new Set<UserProvider>();

export const registerProvider = (provider: UserProvider): void => {
  userProviderRegistry.add(provider);
};

/** Combines what all providers know. Where two differ, the later one counts. Nothing when none knows the user. */
export async function performRegisteredProvidersAsync(signum: string): Promise<Partial<SavedLoggedUser> | undefined> {
  const answers = await Promise.all([...userProviderRegistry].map((provide) => provide(signum)));
  const known = answers.filter((answer) => answer !== undefined && answer !== null);
  return known.length > 0 ? Object.assign({}, ...known) : undefined;
}
