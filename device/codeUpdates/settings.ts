/** Where packages come from, and whose signature they must have. An address needs its own key. */
const given = {
  address: process.env.EXPO_PUBLIC_UPDATES_URL,
  deployment: process.env.EXPO_PUBLIC_DEPLOYMENT_KEY,
  publicKey: process.env.EXPO_PUBLIC_UPDATES_PUBLIC_KEY,
};

// The public half of the sandbox's key.
const SANDBOX_KEY =
  'MIIBIjANBgkqhkiG9w0BAQEFAAOCAQ8AMIIBCgKCAQEArb+4mIGyKq/HDHOu7l5IH0SwpI75Zy22eMBcv6fZ4XxhyWS/NP6XfAn3ThRqmkcsmKMW/b9l+Z6qhghO+6wewojBkav7Z/U5mudKwvcWigz1KOnumtvaWEmWgjiA1+nnkMtv8NVDl9VSUb9/6rCcP+1fULxcsKRe9mNlckCnYxzrW1Zp1liXwLHjc5bh5F3lA7+j3Lap3CcxF5D7tpG+/bCxQs6eapn963eAaV3t8JUM6P2UhfxghD+bnI49cb84PJsus/PBqgUtIoz/PKrsAdJhVKUUzSTPWjf+ra58Mi8k0CSSMAR54iyvdM0wo3+nS2gCWEz2Vpbf7WsD4KHXMQIDAQAB';

export const settings = {
  address: given.address || '/updates/manifest',
  defaultDeploymentKey: given.deployment || 'sandbox-default',
  /** SPKI in base64. */
  publicKey: given.publicKey || (given.address ? '' : SANDBOX_KEY),
};
