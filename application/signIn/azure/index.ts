export * from './azureAuth';
export * from './storedCredentials';
