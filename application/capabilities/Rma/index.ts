import { placeholderCapability } from '../../frame/placeholder';

const slices = [
  'SFNSurveyScreen',
  'newShipTo',
  'rmaSearch',
  'DetailsRma',
  'LinesRma',
  'RmaLineView',
  'placeSearch',
  'newRma',
  'contactSearch',
  'shipToSearch',
  'newContact',
  'rmaSearchForPickUp',
  'partSearch',
  'newRmaLine',
  'NewRmaLinesView',
  'partSearch',
  'myOutRet',
  'myDelivery',
  'pickupRma',
  'rmaLineEdit',
];

const screens = [
  ['SFNSurveyScreen', 'SFN survey'],
  ['NewShipTo', 'New delivery address'],
  ['RmaSearch', 'My RMAs'],
  ['RmaLineView', 'RMA line details'],
  ['DetailsRma', 'RMA details'],
  ['LinesRma', 'RMA lines'],
  ['PlaceSearch', 'Customer place search'],
  ['NewRma', 'New RMA form'],
  ['ContactSearch', 'Contact search'],
  ['ShipToSearch', 'Delivery address search'],
  ['NewContact', 'New contact'],
  ['RmaSearchForPickUp', 'RMA selection for pick-up'],
  ['PartSearch', 'Part search'],
  ['NewRmaLine', 'New RMA line form'],
  ['NewRmaLinesView', 'New RMA lines list'],
  ['LowestRevisionPartSearch', 'Lowest-revision part search'],
  ['MyOutstandingReturns', 'My outstanding returns'],
  ['MyDelivery', 'My delivery'],
  ['PickupRMA', 'Pick-up request'],
  ['RmaLineEditView', 'RMA line edit'],
] as const;

export const RmaCapability = placeholderCapability(slices, screens);
