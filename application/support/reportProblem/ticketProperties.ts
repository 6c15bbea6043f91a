import type { Validator } from '../../../components/Validators';
import { MARKET_AREAS } from '../marketAreas';
import { required } from '../reportForm/validation';
import { getTimeZoneCode } from './timeZoneCode';

interface Choice {
  readonly value: string;
  /** The text in the list, when the value is only a code. */
  readonly name?: string;
  readonly description?: string;
  /** The constant name of the sub-category that this choice is for. */
  readonly category?: string;
}

/** The support desk sorts requests by these. The name of a property is also its label. */
export interface TicketProperty {
  readonly value: string;
  readonly values?: readonly Choice[];
  readonly validators?: readonly Validator[];
  readonly hidden?: boolean;
  readonly description?: string;
  readonly category?: string;
  readonly errorText?: string;
}

const choices = (...values: string[]): readonly Choice[] => values.map((value) => ({ value }));
const asked: TicketProperty = { value: '', validators: [required] };

const ISSUE_TYPES = `Service Request - A request from a user for information, advice, a standard change, or access to a service.

Incident - All incidents wherein end user services are impacted (Failures or Outages of apps, functionality etc.).`;

export const ticketProperties = {
  'Issue Type': {
    ...asked,
    value: 'SR',
    values: [
      { value: 'SR', name: 'Service Request' },
      { value: 'INC', name: 'Incident' },
    ],
    description: ISSUE_TYPES,
  },
  'Application Issue Type': { ...asked, hidden: true },
  'Service Request Type': asked,
  'Customer Name': { ...asked, description: 'Specify the operator for which you are facing issue with.' },
  'Is this a Security Incident?': {
    ...asked,
    value: 'No',
    values: choices('Yes', 'No'),
    description:
      'A security incident is a warning that there may be or already has occurred a threat to information or computer security.',
  },
  'Impacted Country': asked,
  'Impacted Market Area': { ...asked, values: MARKET_AREAS },
  Region: { ...asked, values: choices('AMER', 'APAC', 'EMEA'), hidden: true },
  'Site Analytics Organization': { ...asked, value: 'CS', values: choices('CS', 'NRO'), hidden: true },
  'Current Location': asked,
  'Office Hours': { value: '08:00-16:00' },
} as const satisfies Readonly<Record<string, TicketProperty>>;

export type PropertyName = keyof typeof ticketProperties;
export type TicketProperties = Readonly<Record<PropertyName, TicketProperty>>;

/** The properties are shown and sent in this order. */
export const FIXED_PROPERTIES_ORDER = Object.keys(ticketProperties) as readonly PropertyName[];

const ofReturns = (...values: string[]): readonly Choice[] => values.map((value) => ({ value, category: 'RMA' }));

export const APPLICATION_ISSUE_TYPES = ofReturns('Login issue', 'Create RMA', 'My RMAs', 'RMA Pick-up');

export const SERVICE_REQUEST_TYPES = ofReturns(
  'Email Subscription',
  'Ad-Hoc Report',
  'Change in Data',
  'User Permissions',
  'User Account',
  'Other',
  'User ID - Add/Delete/Update',
);

/** The properties that are sent, in their order: all that have a value, also hidden ones. */
export function buildTicketProperties(properties: TicketProperties): Readonly<Record<string, string>> {
  const filled = FIXED_PROPERTIES_ORDER.filter((name) => properties[name].value);
  return Object.fromEntries(
    filled.map((name) => {
      const { value } = properties[name];
      return [name, name === 'Office Hours' ? `${value} ${getTimeZoneCode()}` : value];
    }),
  );
}
