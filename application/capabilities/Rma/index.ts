import { capabilityOf } from '../../../base/capabilities/model';
import { placeholderFeature } from '../../frame/placeholder';

export const RmaCapability = capabilityOf({
  screens: {
    SFNSurveyScreen: placeholderFeature('SFNSurveyScreen', 'SFN survey'),
    NewShipTo: placeholderFeature('newShipTo', 'New delivery address'),
    RmaSearch: placeholderFeature('rmaSearch', 'My RMAs'),
    RmaLineView: placeholderFeature('RmaLineView', 'RMA line details'),
    DetailsRma: placeholderFeature('DetailsRma', 'RMA details'),
    LinesRma: placeholderFeature('LinesRma', 'RMA lines'),
    PlaceSearch: placeholderFeature('placeSearch', 'Customer place search'),
    NewRma: placeholderFeature('newRma', 'New RMA form'),
    ContactSearch: placeholderFeature('contactSearch', 'Contact search'),
    ShipToSearch: placeholderFeature('shipToSearch', 'Delivery address search'),
    NewContact: placeholderFeature('newContact', 'New contact'),
    RmaSearchForPickUp: placeholderFeature('rmaSearchForPickUp', 'RMA selection for pick-up'),
    PartSearch: placeholderFeature('partSearch', 'Part search'),
    NewRmaLine: placeholderFeature('newRmaLine', 'New RMA line form'),
    NewRmaLinesView: placeholderFeature('NewRmaLinesView', 'New RMA lines list'),
    LowestRevisionPartSearch: placeholderFeature('partSearch', 'Lowest-revision part search'),
    MyOutstandingReturns: placeholderFeature('myOutRet', 'My outstanding returns'),
    MyDelivery: placeholderFeature('myDelivery', 'My delivery'),
    PickupRMA: placeholderFeature('pickupRma', 'Pick-up request'),
    RmaLineEditView: placeholderFeature('rmaLineEdit', 'RMA line edit'),
  },
});
