import { config } from '../../../../base/config';
import { Logger } from '../../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { DataAccess } from '../../../data/access';
import { countedBy } from '../../../frame/actions/counted';
import { callService } from '../../../frame/requests/callService';
import { readDeliveryAddress } from '../core/deliveryAddress';
import { isLine } from '../core/lineIdentity';
import { lineDetailsOf, type StoredLineDetails } from './details';
import { lineQuery } from './queries';
import { rmaLineDetailsSlice } from './slice';

const logger = new Logger('RmaLineView');
const types = rmaLineDetailsSlice.actions;
const counted = countedBy(rmaLineDetailsSlice, (result) => types.loading({ result }), logger);

/** Asks the carrier for the page that tracks the shipment. The line can be read meanwhile. */
const getCarrierStatusUrl =
  ({ Carrier, AWB }: StoredLineDetails): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!Carrier || !AWB) return;
    const shipment = [Carrier, AWB].map(encodeURIComponent).join('/');
    const { payload } = await callService<{ readonly statusUrl?: string }>({
      logger,
      url: `${config.CARRIER_STATUS_URI}/carrier/${shipment}`,
      askedBy: 'app',
    });
    if (payload?.statusUrl) dispatch(types.GET_CARRIER_STATUS_URL_SUCCESS({ statusUrl: payload.statusUrl }));
  };

export const getRmaLineDetails = (requestLineId: number): AppThunk<Promise<unknown>> =>
  counted(async (dispatch, getState) => {
    const shown = sliceOf(getState(), rmaLineDetailsSlice).Data;
    // The line has gone, and another one may have its row id by now.
    if (shown === null) return;
    const { where, parameters } = shown ? isLine(shown) : { where: 'line.rowid = ?', parameters: [requestLineId] };
    const rows = await DataAccess.sql.fetchDataFromLocalStorage<StoredLineDetails>(lineQuery(where), parameters);
    const line = rows.at(-1);
    if (!line) {
      dispatch(types.GET_RMA_LINE_DETAILS_SUCCESS({ rmaLineDetails: null }));
      return;
    }
    const shipTo = await readDeliveryAddress(line.RequestId ?? '');
    const rmaLineDetails = lineDetailsOf(line, shipTo);
    const followed = shown?.AWB.url && shown.AWB.value === rmaLineDetails.AWB.value ? shown.AWB : undefined;
    dispatch(
      types.GET_RMA_LINE_DETAILS_SUCCESS({
        rmaLineDetails: { ...rmaLineDetails, AWB: followed ?? rmaLineDetails.AWB },
      }),
    );
    if (!followed) void dispatch(getCarrierStatusUrl(line));
  });
