import { capabilityOf } from '../../../base/capabilities/model';
import { menuSection } from '../../shell/menu';
import { ContactSearchFeature } from './ContactSearch';
import { registerRmaUserProvider } from './core/rmaUserProvider';
import { rmaTexts } from './core/texts';
import { faultSurveyTexts } from './FaultSurvey/texts';
import { LowestRevisionPartSearchFeature } from './LowestRevisionPartSearch';
import { RmaSearchFeature } from './MyRmas';
import { NewContactFeature } from './NewContact';
import { NewRmaFeature } from './NewRma';
import { NewRmaLineFeature } from './NewRmaLine';
import { NewRmaLinesFeature } from './NewRmaLines';
import { NewShipToFeature } from './NewShipTo';
import { MyDeliveryFeature, MyOutstandingReturnsFeature, openLinesTexts } from './OpenLines';
import { onDemandSyncTexts } from './onDemandSync/texts';
import { PartSearchFeature } from './PartSearch';
import { RmaSearchForPickUpFeature } from './PickUpSelection';
import { PickupRmaFeature } from './PickupRma';
import { PlaceSearchFeature } from './PlaceSearch';
import { RmaDetailsFeature } from './RmaDetails';
import { RmaLineDetailsFeature } from './RmaLineDetails';
import { RmaLineEditFeature } from './RmaLineEdit';
import { RmaLinesFeature } from './RmaLines';
import { SFNSurveyFeature } from './SFNSurveyScreen';
import { ShipToSearchFeature } from './ShipToSearch';

registerRmaUserProvider();

export const RmaCapability = capabilityOf({
  screens: {
    SFNSurveyScreen: SFNSurveyFeature,
    NewShipTo: NewShipToFeature,
    RmaSearch: RmaSearchFeature,
    RmaLineView: RmaLineDetailsFeature,
    PlaceSearch: PlaceSearchFeature,
    DetailsRma: RmaDetailsFeature,
    LinesRma: RmaLinesFeature,
    NewRma: NewRmaFeature,
    ContactSearch: ContactSearchFeature,
    ShipToSearch: ShipToSearchFeature,
    NewContact: NewContactFeature,
    RmaSearchForPickUp: RmaSearchForPickUpFeature,
    PartSearch: PartSearchFeature,
    NewRmaLine: NewRmaLineFeature,
    NewRmaLinesView: NewRmaLinesFeature,
    LowestRevisionPartSearch: LowestRevisionPartSearchFeature,
    MyOutstandingReturns: MyOutstandingReturnsFeature,
    MyDelivery: MyDeliveryFeature,
    PickupRMA: PickupRmaFeature,
    RmaLineEditView: RmaLineEditFeature,
  },
  texts: [rmaTexts, onDemandSyncTexts, faultSurveyTexts, openLinesTexts],
  menu: menuSection({
    VantorGuid: '6f1c1c52-6a0e-4b55-9d2e-3f0f6f6f0a11',
    sectionName: 'RMA',
    title: 'Menu.Rma.Title',
    description: 'Menu.Rma.Description',
    icon: 'returns1',
    color: '#0082f0',
    entries: ['RmaSearch', 'RmaSearchForPickUp', 'MyOutstandingReturns', 'MyDelivery'],
  }),
});
