import { deviceInformation } from '../../device/info';

const setting = (given: string | undefined, otherwise: string) => given || otherwise;

// A phone's development build has one too: that of the bundler.
declare const location: { readonly origin: string };

const HERE = deviceInformation.platform === 'web' ? location.origin : 'http://localhost:8080';
const address = (value: string) => (value.startsWith('/') ? HERE + value : value);

/**
 * What each build is given from outside. One build serves one environment, so every value has one name. The build writes
 * them into the bundle, where anybody can read them.
 *
 * An address may be a path: a browser then takes the host that served the page, a phone the sandbox on this machine
 * (`adb reverse tcp:8080 tcp:8080` lets an Android phone or emulator reach it).
 */
export const buildSettings = {
  VANTOR_URL: address(setting(process.env.EXPO_PUBLIC_VANTOR_URL, '/platform')),
  NETSCALER_URL: address(setting(process.env.EXPO_PUBLIC_NETSCALER_URL, '/gateway')),
  ACCOUNT_MANAGEMENT_URL: address(setting(process.env.EXPO_PUBLIC_ACCOUNT_MANAGEMENT_URL, '/account')),
  AZURE_AUTHORITY: address(setting(process.env.EXPO_PUBLIC_AZURE_AUTHORITY, '/directory')),
  AZURE_TENANT_ID: setting(process.env.EXPO_PUBLIC_AZURE_TENANT_ID, '00000000-0000-4000-8000-000000000001'),
  AZURE_CLIENT_ID: setting(process.env.EXPO_PUBLIC_AZURE_CLIENT_ID, '00000000-0000-4000-8000-000000000002'),
  IDENTITY_CLIENT_ID: setting(process.env.EXPO_PUBLIC_IDENTITY_CLIENT_ID, 'sandbox-apps-vantor-mobile'),
  CLIENT_SECRET: setting(process.env.EXPO_PUBLIC_CLIENT_SECRET, ''),
  SLACK_WEBHOOK_URL: address(setting(process.env.EXPO_PUBLIC_SLACK_WEBHOOK_URL, '')),
  /** Completes the e-mail address of a user whose identity token has none. */
  MAIL_DOMAIN: setting(process.env.EXPO_PUBLIC_MAIL_DOMAIN, 'example.com'),
  /** A public page that answers HEAD with 200. iPhones ask it every minute to learn whether the internet is there. */
  REACHABILITY_URL: setting(process.env.EXPO_PUBLIC_REACHABILITY_URL, 'https://www.example.com/'),
  /** The companion apps on the home screen, as JSON: `[{"id":"…","title":"…","idmGroups":["…"]}]`. */
  COMPANION_APPS: setting(process.env.EXPO_PUBLIC_COMPANION_APPS, ''),
  /** The name by which the app introduces itself to the portal of the site-integration apps. */
  PORTAL_ACCOUNT: setting(process.env.EXPO_PUBLIC_PORTAL_ACCOUNT, 'vokra'),
  /** Here a user who cannot sign in finds help. */
  TOLVANE_MULTIFACTOR_ENROLLMENT_URL: setting(
    process.env.EXPO_PUBLIC_MULTIFACTOR_ENROLLMENT_URL,
    'https://www.example.com/multi-factor-enrolment.pdf',
  ),
  TOLVANE_SUPPORT_URL: setting(process.env.EXPO_PUBLIC_SUPPORT_URL, 'https://www.example.com/extranet-support'),
  SUPPORT_PHONE_GLOBAL: setting(process.env.EXPO_PUBLIC_SUPPORT_PHONE_GLOBAL, '+46 8 465 004 00'),
  SUPPORT_PHONE_NORTH_AMERICA: setting(process.env.EXPO_PUBLIC_SUPPORT_PHONE_NORTH_AMERICA, '+1 202 555 0143'),
};
