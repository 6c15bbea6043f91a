import { joinParts, type Labelled, withLabels } from '../core/labelled';
import type { Rma } from '../core/RmaManager';
import type { PickupRules, RmaStatus } from '../core/RmaStatus';
import { REQUEST_STATUS } from '../core/rmaConstants';

type Text = string | null;

const LABELS = {
  Number: 'RmaDetails.RmaNumberColumn',
  Status: 'RmaDetails.StatusColumn',
  CustomerPlace: 'RmaDetails.CustomerPlaceColumn',
  ShipTo: 'RmaDetails.ShipToColumn',
  ShipFrom: 'RmaDetails.ShipFromColumn',
  Po: 'RmaDetails.PoNumberColumn',
  CustomerRef: 'RmaDetails.CustomerRef',
  Contact: 'RmaDetails.Contact',
  CreatedBy: 'RmaDetails.CreatedBy',
  CreatedDate: 'RmaDetails.CreatedDate',
  DueDate: 'RmaDetails.DueDate',
  CustomErrorStatus: 'RmaDetails.CustomErrorStatus',
  CustomErrorMessage: 'RmaDetails.CustomErrorMessage',
} as const;

type Field = keyof typeof LABELS;

/** What the details show of an RMA. The form to order a refused one again is filled from this, too. */
export interface RmaDetailsData extends PickupRules, Readonly<Record<Field, Labelled<Text>>> {
  /** The time zone of the place. */
  readonly TimeZone: Text;
  readonly UserDef7: Text;
  readonly UserDef9: Text;
  /** The maker still reviews the RMA. */
  readonly ShowGtsProcessedInfo: boolean;
  /** A technician waits at the site for one of the parts. */
  readonly HasAnyWaitService: boolean;
  readonly AllPartsShipped: boolean;
  readonly MCorrelationId: Text;
  readonly RmaStatusObject?: RmaStatus;
}

const nothing = Object.fromEntries(Object.keys(LABELS).map((name) => [name, ''])) as Readonly<Record<Field, Text>>;

export const noDetails: RmaDetailsData = {
  ...withLabels(LABELS, nothing),
  TimeZone: '',
  UserDef7: '',
  UserDef9: '',
  ShowGtsProcessedInfo: false,
  HasAnyWaitService: false,
  AllPartsShipped: false,
  MCorrelationId: '',
  PlaceGroup: '',
  PlacePickup: '',
};

const FREE = 'A';
const isUnderReview = ({ UserDef7, UserDef9 }: Rma) =>
  Boolean(UserDef7) && (UserDef7 !== FREE || (Boolean(UserDef9) && UserDef9 !== FREE));

const placeText = (rma: Rma) =>
  joinParts(
    '\n',
    joinParts(', ', rma.CustomerPlace, rma.CustomerPlaceName),
    rma.CustomerPlaceStreet,
    joinParts(' ', rma.CustomerPlaceCity, rma.CustomerPlaceZippost),
    rma.CustomerPlaceCountry,
  );

const shipFromText = (rma: Rma) =>
  joinParts(
    '\n',
    rma.ShipFromName,
    rma.ShipFromCity,
    rma.ShipFromPostalCode,
    rma.ShipFromAddress,
    rma.ShipFromCountryDesc,
    rma.ShipFromState,
  ) || rma.ShipFrom;

const contactText = (rma: Rma) =>
  joinParts('\n', joinParts(' ', rma.ContactFirstName, rma.ContactLastName), rma.ContactPhone, rma.ContactEmail);

/** A deleted RMA only reads "DELETED", whatever else has happened to it. */
const statusText = ({ Status, RmaStatusObject }: Rma) =>
  RmaStatusObject?.rma.Status === REQUEST_STATUS.Deleted ? REQUEST_STATUS.Deleted : (Status ?? '');

interface Found {
  readonly rma: Rma;
  readonly shipTo: string;
  readonly lines: Pick<RmaDetailsData, 'HasAnyWaitService' | 'AllPartsShipped'>;
}

export const detailsOf = ({ rma, shipTo, lines }: Found): RmaDetailsData => ({
  ...withLabels(LABELS, {
    Number: rma.RequestId ?? '',
    Status: statusText(rma),
    CustomerPlace: placeText(rma),
    ShipTo: shipTo,
    ShipFrom: shipFromText(rma),
    Po: rma.Po,
    CustomerRef: rma.CustomerRef,
    Contact: contactText(rma),
    CreatedBy: rma.CreatedBy,
    CreatedDate: rma.CreatedDate,
    DueDate: rma.DueDate,
    CustomErrorStatus: rma.CustomErrorStatus ?? '',
    CustomErrorMessage: rma.CustomErrorMessage ?? '',
  }),
  ...lines,
  TimeZone: rma.TimeZone,
  UserDef7: rma.UserDef7,
  UserDef9: rma.UserDef9,
  ShowGtsProcessedInfo: isUnderReview(rma),
  MCorrelationId: rma.MCorrelationId,
  RmaStatusObject: rma.RmaStatusObject,
  PlaceGroup: rma.PlaceGroup,
  PlacePickup: rma.PlacePickup,
});

/** Whether the server has refused the order. The user can then delete it, or correct it and order again. */
export const isRefusedOrder = ({ CustomErrorStatus, RmaStatusObject, Status }: RmaDetailsData): boolean =>
  Boolean(CustomErrorStatus.value) && (RmaStatusObject?.rma.Status ?? Status.value) === REQUEST_STATUS.Pending;

/** Until the server knows an RMA, it has a negative number from the phone. */
export const isUnknownToServer = (requestId: Text): boolean => !(Number.parseInt(requestId ?? '', 10) > 0);
