const { join, relative, resolve } = require('node:path');

const PROJECT = join(__dirname, '../..');
const SANDBOX_CERTIFICATE = './device/codeUpdates/sandbox-certificate.pem';

function updatesOf(environment) {
  const { EXPO_PUBLIC_UPDATES_URL: url, UPDATES_CERTIFICATE: certificate, EXPO_PUBLIC_DEPLOYMENT_KEY } = process.env;
  if (Boolean(url) !== Boolean(certificate)) {
    throw new Error('EXPO_PUBLIC_UPDATES_URL and UPDATES_CERTIFICATE go together');
  }
  if (!url && environment !== 'debug') return { enabled: false };
  return {
    url: url || 'http://localhost:8080/updates/manifest',
    // Expo takes every path for one within the project.
    codeSigningCertificate: relative(PROJECT, resolve(PROJECT, certificate || SANDBOX_CERTIFICATE)),
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    // The app asks by itself; after a module switch it names another deployment here.
    checkAutomatically: 'ON_ERROR_RECOVERY',
    requestHeaders: { 'expo-channel-name': EXPO_PUBLIC_DEPLOYMENT_KEY || 'sandbox-default' },
  };
}

/**
 * Tells a phone's build where code packages come from and whose signature they must carry. Only a debug build trusts
 * the sandbox; a build that nobody set up for updates keeps the code that it was installed with.
 */
module.exports = (config, environment) => ({
  ...config,
  runtimeVersion: config.version,
  updates: updatesOf(environment),
});
