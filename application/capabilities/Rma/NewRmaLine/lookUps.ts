import { Logger } from '../../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { DataAccess } from '../../../data/access';
import { countedBy } from '../../../frame/actions/counted';
import { newRmaSlice } from '../NewRma/slice';
import { offersTimedDelivery } from './chosenPart';
import type { LineValues } from './inputs';
import { changeInput, newRmaLineSlice } from './slice';
import { ticketValidators } from './validation';

const logger = new Logger('NewRmaLine');

type Text = string | null;

const GET_SITE_ID_AND_CUSTOMER_TICKET_DATA = `SELECT user_def18 AS ShowSiteId, user_def19 AS TimedDelivery,
  user_def_num3 AS CustomerTicketMinLength FROM contract WHERE contract_id = ?`;
const GET_DELIVERY_FLOW_AND_TIME = `SELECT cust_cal AS CustCal, part_note AS PartNote
  FROM tolva_csul_parts WHERE part_id = ? AND contract_id = ?`;
const GET_NEXT_BUS_DAY_DELIVERY_TIME = 'SELECT user_def_dttm1 AS NextBusDayDeliveryTime FROM place WHERE place_id = ?';

/** Reads more about the chosen part. Answers `false` if that fails or if the user has chosen another part meanwhile. */
const lookUp =
  <Row>(
    sql: string,
    keys: readonly string[],
    valuesOf: (row: Row) => Partial<LineValues>,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const chosen = sliceOf(getState(), newRmaLineSlice).inputs.partId;
    try {
      const [row] = await DataAccess.sql.fetchDataFromLocalStorage<Row>(sql, keys);
      if (sliceOf(getState(), newRmaLineSlice).inputs.partId !== chosen) return false;
      if (row) dispatch(newRmaLineSlice.actions.LOOKED_UP(valuesOf(row)));
      return true;
    } catch (error) {
      logger.error(error);
      return false;
    }
  };

interface Contract {
  readonly ShowSiteId: Text;
  readonly TimedDelivery: Text;
  readonly CustomerTicketMinLength: number | null;
}

const getSiteIdAndCustomerTicketData =
  (contractId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // If a line that is edited has these two already, they stay visible, so that the user can correct them.
    const { showSiteId, showCustomerTicket } = sliceOf(getState(), newRmaLineSlice).inputs;
    const contract = lookUp<Contract>(GET_SITE_ID_AND_CUSTOMER_TICKET_DATA, [contractId], (row) => ({
      showSiteId: showSiteId.value || row.ShowSiteId === 'Y',
      timedDelivery: row.TimedDelivery ?? '',
      showCustomerTicket: showCustomerTicket.value || Boolean(row.CustomerTicketMinLength),
      customerTicketMinLength: String(row.CustomerTicketMinLength ?? 0),
    }));
    if (!(await dispatch(contract))) return;
    // The ticket may have been entered for another part. Now the rules of this one apply.
    const { inputs } = sliceOf(getState(), newRmaLineSlice);
    dispatch(changeInput('customerTicket', inputs.customerTicket.value, ticketValidators(inputs)));
    if (!offersTimedDelivery(inputs)) dispatch(changeInput('desiredDeliveryDate', ''));
  };

const getDeliveryFlowAndTime = (partId: string, contractId: string) =>
  lookUp<Readonly<Record<'CustCal' | 'PartNote', Text>>>(GET_DELIVERY_FLOW_AND_TIME, [partId, contractId], (row) => ({
    custCal: row.CustCal ?? '',
    partNote: row.PartNote ?? '',
  }));

const getNextBusDayDeliveryTime = (placeId: string) =>
  lookUp<{ readonly NextBusDayDeliveryTime: Text }>(GET_NEXT_BUS_DAY_DELIVERY_TIME, [placeId], (row) => ({
    nextBusDayDeliveryTime: row.NextBusDayDeliveryTime ?? '',
  }));

const readTerms = (): AppThunk<Promise<unknown>> => (dispatch, getState) => {
  const { partId, parentContract } = sliceOf(getState(), newRmaLineSlice).inputs;
  const contractId = parentContract.value ?? '';
  return Promise.all([
    dispatch(getSiteIdAndCustomerTicketData(contractId)),
    dispatch(getDeliveryFlowAndTime(partId.value, contractId)),
    dispatch(getNextBusDayDeliveryTime(sliceOf(getState(), newRmaSlice).inputs.placeId.value)),
  ]);
};

const counted = countedBy(newRmaLineSlice, (result) => newRmaLineSlice.actions.LOADING({ result }), logger);

/** Reads the other terms for the chosen part. Until they are there, nobody knows what the line needs. */
export const lookUpTerms = () => counted(readTerms());
