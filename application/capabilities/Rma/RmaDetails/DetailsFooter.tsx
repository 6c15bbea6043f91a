import type { Navigation } from '../../../../base/navigation';
import type { AppDispatch, AppThunk } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { askUser } from '../../../../components/ModalWindow/askUser';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { getButtonsSettings } from '../core/RmaStatus';
import { REQUEST_STATUS, RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import { deleteRequest, pickUpRequest, resubmitRequest } from './actions';
import { cancelRequestEvent, changeRequestEvent } from './askServer';
import { isRefusedOrder, isUnknownToServer, type RmaDetailsData } from './details';

interface DetailsFooterProps {
  readonly details: RmaDetailsData;
  readonly isBusy: boolean;
  readonly navigation: Navigation;
  readonly dispatch: AppDispatch;
}

interface Button {
  readonly row: 0 | 1;
  readonly name: string;
  readonly isOff?: boolean;
  readonly isCounted?: boolean;
  readonly press: () => unknown;
}

/** The buttons for what the user can do with this RMA at present. */
function buttonsFor({ details, navigation, dispatch }: DetailsFooterProps): readonly Button[] {
  const { RmaStatusObject, CustomErrorStatus } = details;
  const requestId = details.Number.value ?? '';
  if (details.Status.value === REQUEST_STATUS.Deleted) return [];

  const asking = (name: string, row: 0 | 1, run: () => AppThunk<unknown>, isOff?: boolean): Button => ({
    row,
    name,
    isOff,
    isCounted: true,
    press: () => askUser({ title: name, content: 'Commons.ConfirmModalContent', onYes: () => dispatch(run()) }),
  });
  const lines: Button = {
    row: 0,
    name: 'RmaDetails.RmaLines',
    press: () => navigation.navigate('LinesRma', { requestId }),
  };
  if (isRefusedOrder(details)) {
    return [
      lines,
      asking('RmaDetails.Delete', 0, () => deleteRequest(requestId, navigation)),
      {
        row: 1,
        name: 'RmaDetails.RmaResubmit',
        isCounted: true,
        press: () => dispatch(resubmitRequest(requestId, navigation)),
      },
    ];
  }
  if (CustomErrorStatus.value) return [lines];

  const allowed = RmaStatusObject && getButtonsSettings(details, RmaStatusObject);
  const isTooLate = details.AllPartsShipped || isUnknownToServer(requestId);
  return [
    lines,
    {
      row: 0,
      name: 'RmaDetails.RmaPickUp',
      isOff: details.HasAnyWaitService || details.ShowGtsProcessedInfo || allowed?.pickupButtonEnabled === false,
      press: () => dispatch(pickUpRequest(requestId, navigation)),
    },
    asking(
      'RmaDetails.RequestRMAChange',
      1,
      () => changeRequestEvent(requestId, navigation),
      isTooLate || allowed?.changeButtonEnabled === false,
    ),
    asking(
      'RmaDetails.RequestRMACancellation',
      1,
      () => cancelRequestEvent(requestId, navigation),
      isTooLate || allowed?.cancelButtonEnabled === false,
    ),
  ];
}

export function DetailsFooter(props: DetailsFooterProps) {
  const buttons = buttonsFor(props);
  if (buttons.length === 0) return null;
  return (
    <VantorStyledFooter>
      {buttons.map(({ row, name, isOff = false, isCounted, press }) => (
        <VantorFooterButton
          key={name}
          primary
          row={row}
          text={t(name)}
          disabled={props.isBusy || isOff}
          trackingCategory={isCounted ? RMA_EVENT_CATEGORY : undefined}
          action={press}
        />
      ))}
    </VantorStyledFooter>
  );
}
