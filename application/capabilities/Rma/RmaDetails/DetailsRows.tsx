import { t } from '../../../../base/texts';
import { Text } from '../../../../components/Text';
import { Fonts, Secondary } from '../../../../components/theme';
import { VantorHeaderLabel } from '../../../../components/VantorHeaderLabel';
import { VantorLabelElement } from '../../../../components/VantorLabelElement';
import { dateNoTime } from '../../../frame/dates/DateTimeFormatter';
import type { Labelled } from '../core/labelled';
import { dayAtPlace } from '../core/placeDates';
import { REQUEST_STATUS } from '../core/rmaConstants';
import type { RmaDetailsData } from './details';

const review = {
  fontFamily: Fonts.Ondrea,
  fontSize: 15,
  lineHeight: 21,
  marginHorizontal: 20,
  marginVertical: 5,
  color: Secondary.TolvaneRed,
};

const shown = ({ label, value }: Labelled) => ({ label: t(label), value });

function StatusRow({ Status, CustomErrorStatus }: RmaDetailsData) {
  const isDeleted = Status.value === REQUEST_STATUS.Deleted;
  const isRefused = !isDeleted && Boolean(CustomErrorStatus.value);
  const value = isRefused ? REQUEST_STATUS.Error : Status.value;
  return <VantorLabelElement item={shown({ ...Status, value })} alert={isDeleted || isRefused} />;
}

function DueDateRow({ Status, DueDate, TimeZone }: RmaDetailsData) {
  // Until the server has accepted an RMA, nothing is due.
  if (Status.value === REQUEST_STATUS.Pending) return <VantorLabelElement item={shown({ ...DueDate, value: '' })} />;
  const isDue = Date.parse(DueDate.value ?? '') <= Date.now();
  const value = dayAtPlace(DueDate.value, TimeZone);
  return <VantorLabelElement item={shown({ ...DueDate, value })} alert={isDue} />;
}

/** Shows all that is known of an RMA, each value beside its name. */
export function DetailsRows({ details }: { readonly details: RmaDetailsData }) {
  const { CustomerPlace, ShipTo, ShipFrom, Po, CustomerRef, Contact, CreatedBy, CreatedDate } = details;
  const created = { ...CreatedDate, value: dateNoTime(CreatedDate.value) };
  const errors = [details.CustomErrorStatus, details.CustomErrorMessage].filter(({ value }) => value);
  return (
    <>
      <VantorHeaderLabel item={shown(details.Number)} />
      {details.ShowGtsProcessedInfo && <Text style={review}>{t('RmaDetails.GtsProcessedInfo')}</Text>}
      <StatusRow {...details} />
      {[CustomerPlace, ShipTo, ShipFrom, Po, CustomerRef, Contact, CreatedBy, created].map((field) => (
        <VantorLabelElement key={field.label} item={shown(field)} />
      ))}
      <DueDateRow {...details} />
      {errors.map((field) => (
        <VantorLabelElement key={field.label} item={shown(field)} alert />
      ))}
    </>
  );
}
