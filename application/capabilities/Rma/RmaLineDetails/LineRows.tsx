import { t } from '../../../../base/texts';
import { Text } from '../../../../components/Text';
import { useTheme } from '../../../../components/theme';
import { VantorHeaderLabel } from '../../../../components/VantorHeaderLabel';
import { VantorLabelElement } from '../../../../components/VantorLabelElement';
import { VantorLabelUrlElement } from '../../../../components/VantorLabelUrlElement';
import { getListStyles } from '../../../../components/VantorList';
import { REQUEST_STATUS } from '../core/rmaConstants';
import type { LineField, RmaLineDetailsData } from './details';

/** The fields that the screen shows, in this order. Some depend on the status of the RMA. */
function fieldsOf({ RequestStatus, given, ...details }: RmaLineDetailsData): readonly LineField[] {
  const isPending = RequestStatus === REQUEST_STATUS.Pending;
  const isOpen = RequestStatus === REQUEST_STATUS.Open;
  const when = (isTold: boolean, ...fields: readonly LineField[]) => (isTold ? fields : []);
  const ifGiven = (...fields: readonly LineField[]) => fields.filter((field) => given.includes(field));
  return [
    'UpdateStatus',
    'RequestLine',
    'RequestId',
    'ShipTo',
    'RequestLineStatus',
    'SerialId',
    'SupplierPartID',
    'Description',
    'Reference1',
    'Reference2',
    ...when(isPending, 'Quantity'),
    'Carrier',
    'AWB',
    ...when(isOpen && details.ShipmentInventoryAdjusted, 'QuantityShipped'),
    ...when(isOpen && details.ReceivingInventoryAdjusted, 'QuantityReceived'),
    ...when(isOpen, 'Customs', 'DueDate'),
    ...ifGiven('CustomerTicket', 'SiteId'),
    'OversizedPart',
    ...ifGiven('DeliveryWindowRequested', 'DeliveryWindowConfirmed'),
    'ExpectedDeliveryDateTime',
    ...when(isOpen, 'InStock'),
    'DeliveryFlowTitle',
  ];
}

interface RowProps {
  readonly field: LineField;
  readonly details: RmaLineDetailsData;
}

function Row({ field, details }: RowProps) {
  const styles = getListStyles(useTheme());
  const item = { ...details[field], label: t(details[field].label) };
  switch (field) {
    case 'AWB':
      return details.AWB.url ? <VantorLabelUrlElement item={item} /> : <VantorLabelElement item={item} />;
    case 'DeliveryFlowTitle':
      return <VantorLabelElement item={item} description={details.DeliveryFlowDesc} />;
    case 'InStock':
      return (
        <>
          <VantorLabelElement item={item} />
          {details.InStockDesc && <Text style={styles.formTextWithoutLabel}>{details.InStockDesc}</Text>}
        </>
      );
    default:
      return <VantorLabelElement item={item} />;
  }
}

export const LineRows = ({ details }: Pick<RowProps, 'details'>) => (
  <>
    <VantorHeaderLabel item={{ ...details.PartId, label: t(details.PartId.label) }} />
    {fieldsOf(details).map((field) => (
      <Row key={field} field={field} details={details} />
    ))}
  </>
);
