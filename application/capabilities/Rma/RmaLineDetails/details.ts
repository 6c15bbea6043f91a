import { type Labelled, withLabels } from '../core/labelled';
import { dayAtPlace, timeAtPlace } from '../core/placeDates';
import {
  getDeliveryFlowDesc,
  getDeliveryFlowTitle,
  getDeliveryWindowLabel,
  getInStockDesc,
  getInStockValue,
} from '../core/rmaLineHelpers';

type Text = string | null;

type TextColumn =
  | 'RequestStatus'
  | 'RequestLineStatus'
  | 'PartId'
  | 'SerialId'
  | 'Usable'
  | 'SupplierPartID'
  | 'Description'
  | 'Reference1'
  | 'Reference2'
  | 'Country'
  | 'RequestId'
  | 'CorrelationId'
  | 'ServiceType'
  | 'ReturnType'
  | 'Carrier'
  | 'AWB'
  | 'ShipmentInventoryAdjusted'
  | 'ReceivingInventoryAdjusted'
  | 'ExpectedDeliveryDateTime'
  | 'DueDate'
  | 'TimeZone'
  | 'SfnEnabled'
  | 'GlobalName'
  | 'RequestedDeliveryWindow'
  | 'ConfirmedDeliveryWindow'
  | 'CustomerTicket'
  | 'SiteId'
  | 'UpdateStatus'
  | 'RmaCorrelationId';

type NumberColumn =
  | 'RequestLine'
  | 'Quantity'
  | 'QuantityShipped'
  | 'QuantityReceived'
  | 'Customs'
  | 'QuantityAllocated'
  | 'QuantityBackord';

/** A line as it is read from the database. */
export type StoredLineDetails = Readonly<Record<TextColumn, Text> & Record<NumberColumn, number | null>>;

const LABELS = {
  PartId: 'RmaLines.LinesList.PartIdColumn',
  UpdateStatus: 'RmaLines.LinesList.UpdateStatus',
  SerialId: 'RmaLines.LinesList.SerialIdColumn',
  SupplierPartID: 'RmaLines.LinesList.SupplierPartID',
  Description: 'RmaLines.LinesList.Description',
  Reference1: 'RmaLines.LinesList.Reference1Column',
  Reference2: 'RmaLines.LinesList.Reference2Column',
  Quantity: 'RmaLines.LinesList.QuantityColumn',
  Carrier: 'RmaLines.LinesList.Carrier',
  AWB: 'RmaLines.LinesList.AWB',
  QuantityShipped: 'RmaLines.LinesList.QuantityShipped',
  QuantityReceived: 'RmaLines.LinesList.QuantityReceived',
  Customs: 'RmaLines.LinesList.Customs',
  InStock: 'RmaLines.LinesList.InStock',
  DueDate: 'RmaLines.LinesList.DueDate',
  CustomerTicket: 'RmaLines.LinesList.CustomerTicket',
  SiteId: 'RmaLines.LinesList.SiteId',
  OversizedPart: 'RmaLines.LinesList.OversizedPart',
  DeliveryWindowRequested: 'RmaLines.LinesList.DeliveryWindowRequested',
  DeliveryWindowConfirmed: 'RmaLines.LinesList.DeliveryWindowConfirmed',
  ExpectedDeliveryDateTime: 'RmaLines.LinesList.TurnAroundTime',
  DeliveryFlowTitle: 'RmaLines.LinesList.DeliveryFlow',
  RequestLineStatus: 'RmaLines.LinesList.RequestLineStatus',
  ShipTo: 'RmaLines.LinesList.ShipTo',
  RequestId: 'RmaLines.LinesList.RequestId',
  RequestLine: 'RmaLines.LinesList.RequestLine',
  // No screen shows these, but the form that corrects the line needs them.
  SfnEnabled: '',
  Country: '',
  CorrelationId: '',
  GlobalName: '',
} as const;

export type LineField = keyof typeof LABELS;

export interface RmaLineDetailsData extends Readonly<Record<LineField, Labelled>> {
  /** `url` is the carrier's page that tracks the shipment. */
  readonly AWB: Labelled & { readonly url: string };
  readonly RequestStatus: Text;
  /** The id that the RMA has had from the start. */
  readonly RmaCorrelationId: Text;
  readonly Usable: Text;
  readonly ShipmentInventoryAdjusted: boolean;
  readonly ReceivingInventoryAdjusted: boolean;
  readonly InStockDesc?: string;
  readonly DeliveryFlowDesc?: string;
  /** Only some contracts ask for these fields. The list names those that the line has. */
  readonly given: readonly LineField[];
}

const OVERSIZED: Readonly<Record<string, string>> = { OVR: 'Oversized', SUP: 'Supersized' };

const oversizedPart = ({ ServiceType, ReturnType }: StoredLineDetails) =>
  (ServiceType === 'ADV' && OVERSIZED[ReturnType ?? '']) || 'No';

export function lineDetailsOf(line: StoredLineDetails, shipTo: string): RmaLineDetailsData {
  const { ServiceType, ReturnType, QuantityAllocated, QuantityBackord } = line;
  const optional: Partial<Record<LineField, Text>> = {
    CustomerTicket: line.CustomerTicket,
    SiteId: line.SiteId,
    DeliveryWindowRequested: line.RequestedDeliveryWindow,
    DeliveryWindowConfirmed: line.ConfirmedDeliveryWindow,
  };
  const fields = withLabels(LABELS, {
    ...line,
    ShipTo: shipTo,
    InStock: getInStockValue(QuantityAllocated, QuantityBackord),
    OversizedPart: oversizedPart(line),
    DeliveryWindowRequested: getDeliveryWindowLabel(line.RequestedDeliveryWindow),
    DeliveryWindowConfirmed: getDeliveryWindowLabel(line.ConfirmedDeliveryWindow),
    ExpectedDeliveryDateTime: timeAtPlace(line.ExpectedDeliveryDateTime, line.TimeZone),
    DueDate: dayAtPlace(line.DueDate, line.TimeZone),
    DeliveryFlowTitle: getDeliveryFlowTitle(ServiceType, ReturnType),
  });
  return {
    ...fields,
    AWB: { ...fields.AWB, url: '' },
    RequestStatus: line.RequestStatus,
    RmaCorrelationId: line.RmaCorrelationId,
    Usable: line.Usable,
    ShipmentInventoryAdjusted: line.ShipmentInventoryAdjusted === 'Y',
    ReceivingInventoryAdjusted: line.ReceivingInventoryAdjusted === 'Y',
    InStockDesc: getInStockDesc(QuantityAllocated, QuantityBackord),
    DeliveryFlowDesc: getDeliveryFlowDesc(ServiceType, ReturnType),
    given: (Object.keys(optional) as LineField[]).filter((field) => optional[field]),
  };
}
