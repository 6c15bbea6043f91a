let load = async (): Promise<unknown> => undefined;

/** Start-up says how the capabilities are loaded that only a signed-in user meets. */
export const setCapabilityLoader = (loader: typeof load): void => {
  load = loader;
};

/** Each sign-in waits for them. So the start stays as quick as it is, whatever number of screens there are. */
export const capabilitiesLoaded = (): Promise<unknown> => load();
