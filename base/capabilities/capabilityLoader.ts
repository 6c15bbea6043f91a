let load = async (): Promise<unknown> => undefined;

/** Start-up says here how to load the capabilities that only a signed-in user meets. */
export const setCapabilityLoader = (loader: typeof load): void => {
  load = loader;
};

/** Every sign-in waits for these. The start does not, and so stays quick, however many screens there are. */
export const capabilitiesLoaded = (): Promise<unknown> => load();
