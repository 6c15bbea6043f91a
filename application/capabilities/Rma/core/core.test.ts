import { injectLocale, registerLocales } from '../../../../base/texts';
import { RmaCapability } from '..';
import { getButtonsSettings, type RmaEvent, RmaStatus } from './RmaStatus';
import {
  calculateContractualDeliveryTime,
  getDeliveryFlowTitle,
  getDeliveryWindowLabel,
  getInStockDesc,
  getInStockValue,
} from './rmaLineHelpers';

for (const locale of RmaCapability.locales) injectLocale(locale, true);
registerLocales();

const event = (event_type: string, sequence: number): RmaEvent => ({ event_type, sequence });

const OPEN_TO_ALL = [true, true, true];
const CLOSED = [false, false, false];

test.each<[string, string, readonly RmaEvent[], readonly boolean[]]>([
  ['OPEN', 'OPEN', [], OPEN_TO_ALL],
  ['PENDING', 'PENDING', [], CLOSED],
  ['OPEN (Change requested)', 'OPEN', [event('WCHANGE', 5)], [true, false, true]],
  ['Change pending', 'OPEN', [event('WCHANGE', -5)], CLOSED],
  ['Change pending', 'OPEN', [event('WCHANGE', -5), event('WCHANGE', 4)], CLOSED],
  ['OPEN (Pickup requested)', 'OPEN', [event('WPICKUP_LOCAL', -9), event('WPICKUP', 9)], [false, true, true]],
  [
    'OPEN (Cancellation requested, Change requested)',
    'OPEN',
    [event('WCANCEL', 7), event('OTHER', 6), event('WCHANGE', 5)],
    [true, false, false],
  ],
  ['CHANGE PENDING', 'CHANGE PENDING', [], OPEN_TO_ALL],
  ['Cancellation pending', 'CHANGE PENDING', [event('WCANCEL', -5)], [true, true, false]],
])('an RMA reads "%s", and the user can ask for what is not under way', (text, Status, events, enabled) => {
  const status = new RmaStatus({ Status, RequestId: '1' }, events);
  expect(status.toString()).toBe(text);
  expect(Object.values(getButtonsSettings({ PlacePickup: 'Y' }, status))).toEqual(enabled);
});

test('a refused RMA reads "ERROR" unless a request is pending, and the user can ask for nothing', () => {
  const refused = { Status: 'PENDING', CustomErrorMessage: 'Place is blocked' };
  expect(new RmaStatus(refused, [event('WCHANGE', 5)]).toString()).toBe('ERROR');
  const cancelling = new RmaStatus(refused, [event('WCANCEL', -1)]);
  expect(cancelling.toString()).toBe('Cancellation pending');
  expect(Object.values(getButtonsSettings({}, cancelling))).toEqual(CLOSED);
});

test.each([
  ['NONE', false],
  ['', false],
  ['SCHEDULED', false],
  [null, true],
  ['WEEKLY', true],
])('without mailers, a place of the group %j takes requests for pick-ups: %j', (PlaceGroup, isAllowed) => {
  const settings = getButtonsSettings({ PlacePickup: 'N', PlaceGroup }, new RmaStatus({ Status: 'OPEN' }, []));
  expect(settings).toEqual({ pickupButtonEnabled: isAllowed, changeButtonEnabled: true, cancelButtonEnabled: true });
});

test.each([
  ['Y', 9, 'EMEA', '9 hours'],
  ['Y', 15, undefined, '1.5 business days'],
  ['Y', 48, 'AMERICAS', '2 calendar days'],
  ['N', 23, 'EMEA', '23 hours'],
  [undefined, '48', '', '2 calendar days'],
  ['N', 20, 'AMERICAS', '2 business days'],
])('with the calendar %j, %j hours in the region %j read "%s"', (calendar, hours, region, expected) => {
  expect(calculateContractualDeliveryTime(calendar, hours, region)).toBe(expected);
  expect(calculateContractualDeliveryTime(calendar, hours, region, true)).toBe('Next business day');
});

test('the user reads what the codes of a line mean', () => {
  const flows = [['ADV', 'OVR'], ['ADV', 'XXX'], ['QRS', 'XXX'], ['RCO'], ['XXX']] as const;
  expect(flows.map(([service, type]) => getDeliveryFlowTitle(service, type))).toEqual([
    'Advance',
    undefined,
    'Advance',
    'Receive only',
    undefined,
  ]);
  expect([getInStockValue(2, 5), getInStockValue(0, 5), getInStockValue(0, 0), getInStockValue(null, 0)]).toEqual([
    'Yes',
    'No',
    'In Progress',
    '-',
  ]);
  expect([getInStockDesc(0, 0), getInStockDesc(null, 0)]).toEqual([expect.stringContaining('in progress'), undefined]);
  expect([getDeliveryWindowLabel('7'), getDeliveryWindowLabel(''), getDeliveryWindowLabel('24')]).toEqual([
    '07:00-07:59',
    '',
    '',
  ]);
});
