import { buildSettings } from '../../../base/config/buildSettings';

/** Where a user comes from, as the identity token tells it. */
export const USER_TYPE = { both: 'both', internal: 'internal', external: 'external' } as const;

export const LOG_IN_BTN_CONTENT_DESCRIPTION = 'loginBtn';

/** One field of the form, described as the gateway describes its own forms: each element is a list of itself. */
export interface Requirement {
  readonly Credential: readonly { readonly ID: readonly string[]; readonly [more: string]: readonly string[] }[];
  readonly Label: readonly { readonly [name: string]: readonly string[] }[];
  readonly Input: readonly { readonly [name: string]: readonly unknown[] }[];
}

export const PUBLIC_INTERNET_CONTROLS: readonly Requirement[] = [
  {
    Credential: [{ ID: [LOG_IN_BTN_CONTENT_DESCRIPTION], Type: ['none'] }],
    Label: [{ Type: ['none'] }],
    Input: [{ Button: ['Log On'] }],
  },
];

export const OFFLINE_CONTROLS: readonly Requirement[] = [
  {
    Credential: [{ ID: ['pin'], SaveID: ['ExplicitForms-Password'], Type: ['password'] }],
    Label: [{ Text: ['Pin'], Type: ['plain'] }],
    Input: [{ Text: [{ Secret: ['true'], ReadOnly: ['false'], InitialValue: [''], Constraint: ['.+'] }] }],
  },
];

export const { TOLVANE_MULTIFACTOR_ENROLLMENT_URL, TOLVANE_SUPPORT_URL } = buildSettings;

export const TOLVANE_SUPPORT_PHONE_NUMBERS = {
  GLOBAL: buildSettings.SUPPORT_PHONE_GLOBAL,
  NORTH_AMERICA: buildSettings.SUPPORT_PHONE_NORTH_AMERICA,
};
