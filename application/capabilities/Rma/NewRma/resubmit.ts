import dayjs from 'dayjs';
import type { AppThunk } from '../../../../base/store';
import { DataAccess } from '../../../data/access';
import { getFullDescriptionForReturnReason } from '../core/rmaLineHelpers';
import type { CreateRMADispatcherFrame } from '../createRma/frame';
import { heldIn } from '../createRma/lineColumns';
import type { HEADER } from '../createRma/rows';
import { findSentOrder } from '../createRma/sentOrder';
import type { RmaLine, SurveyAnswers } from '../NewRmaLine/RmaLine';
import { counted } from './actions';
import { userAsContact } from './places';
import { BASE_REQUEST_LINES_QUERY, BASE_REQUEST_QUERY, CONTRACT_TERMS_QUERY } from './queries';
import { type HeaderName, newRmaSlice } from './slice';

const { fetchDataFromLocalStorage: read } = DataAccess.sql;

type Text = string | null;
type Labelled = { readonly value?: Text };

/** What the details of the refused RMA show. */
export type BaseRequestObject = Readonly<Record<'CustomerPlace' | 'ShipTo' | 'Contact', Labelled>>;

interface BaseRequest extends Readonly<Record<keyof typeof HEADER, Text>> {
  readonly placeId: string;
  readonly shipTo: number | null;
  readonly poRequired: Text;
  readonly correlationId: Text;
  readonly SfnEnabled: Text;
  readonly RequiredDescriptionCharactersCount: number | null;
  readonly CountryId: Text;
}

type StoredLine = Parameters<typeof heldIn>[0] &
  Readonly<Record<'return_type' | 'user_def22' | 'user_def_dttm1', Text>>;

type ContractTerms = Readonly<
  Record<
    | 'ReturnType'
    | 'CustCal'
    | 'DeliveryWindow'
    | 'ParentContract'
    | 'AllowExpedite'
    | 'EnableNbdByDefault'
    | 'SiteId'
    | 'NextBusDayDeliveryTime'
    | 'SprsReturnType'
    | 'SprsSplitRma',
    Text
  >
> & {
  readonly PartId: string;
  readonly TurnAroundTime: number | null;
  readonly CustomerTicketMinLength: number | null;
};

type SentLine = CreateRMADispatcherFrame['content']['requestLines'][number];

const textOf = (value: string | number | null | undefined) => String(value ?? '');

/** The rows of an order do not hold these answers, so they are taken from what was sent. */
const answersOf = (sent: SentLine | undefined): Required<SurveyAnswers> => ({
  SiteVisitReason: textOf(sent?.siteVisitReason),
  SiteVisitReasonText: textOf(sent?.siteVisitReasonText),
  FaultCategory: textOf(sent?.faultCategory),
  FaultCategoryText: textOf(sent?.faultCategoryText),
  DoaOutOfBoxFailiure: textOf(sent?.doaOutOfBoxFailure),
  FaultRemainsAfterPowerOffOn: textOf(sent?.faultRemainsAfterPowerOffOn),
  TroubleShootingGuidelinesAvailable: textOf(sent?.troubleShootingGuidelinesAvailable),
  MultipleReplacement: textOf(sent?.multipleReplacement),
  PowerSupplyProblem: textOf(sent?.powerSupplyProblem),
  FaultDescriptionFreeText: textOf(sent?.faultDescriptionFreeText),
});

/** Restores a line as the user entered it, with the present terms of the contract. */
function lineOf(row: StoredLine, terms: ContractTerms | undefined, sent: SentLine | undefined, Id: string): RmaLine {
  const held = heldIn(row);
  // "NBD" in the row comes from the contract or from the user. If the contract says something else, it was the user.
  const NextBusinessDay = row.return_type === 'NBD' && Boolean(terms) && terms?.ReturnType !== 'NBD';
  const TurnAroundTimeForEdit = textOf(terms?.TurnAroundTime);
  const answers = answersOf(sent);
  return {
    ...held,
    RequestId: '',
    Id,
    CustCal: textOf(terms?.CustCal),
    NextBusDayDeliveryTime: textOf(terms?.NextBusDayDeliveryTime),
    DesiredDeliveryDate: row.user_def_dttm1 ? dayjs(row.user_def_dttm1).format('YYYY-MM-DDT00:00') : '',
    ServiceTypeDesc: getFullDescriptionForReturnReason(NextBusinessDay ? 'NBD' : held.ServiceType),
    TurnAroundTime: NextBusinessDay ? '' : TurnAroundTimeForEdit,
    TurnAroundTimeForEdit,
    ServiceTypeOptions: '',
    ReturnType: textOf(NextBusinessDay ? terms?.ReturnType : row.return_type),
    NextBusinessDay,
    NextBusinessDayReason: textOf(sent?.downgradeReason),
    EnableNbdByDefault: terms?.EnableNbdByDefault === 'Y',
    AllowExpedite: textOf(terms?.AllowExpedite),
    Oversized: '',
    ShowDeliveryWindow: terms?.DeliveryWindow === 'Y' || Boolean(held.DeliveryWindow),
    ShowOversized: false,
    ShowSiteId: terms?.SiteId === 'Y' || Boolean(held.SiteId),
    CustomerTicketMinLength: textOf(terms?.CustomerTicketMinLength ?? 0),
    ShowCustomerTicket: Boolean(terms?.CustomerTicketMinLength || held.CustomerTicket),
    ParentContract: terms?.ParentContract ?? undefined,
    SprsReturnType: terms?.SprsReturnType ?? undefined,
    SprsSplitRma: terms?.SprsSplitRma ?? undefined,
    FillInSFNSurvey: Object.values(answers).some(Boolean),
    ...answers,
  };
}

async function readLines(requestId: string, placeId: string, sent: readonly SentLine[]): Promise<RmaLine[]> {
  const lines = await read<StoredLine>(BASE_REQUEST_LINES_QUERY, [requestId]);
  const parts = JSON.stringify(lines.map(({ item_id_to_rcv }) => item_id_to_rcv));
  const terms = await read<ContractTerms>(CONTRACT_TERMS_QUERY, [placeId, parts]);
  const now = Date.now();
  return lines.map((line, index) =>
    lineOf(
      line,
      terms.find(({ PartId }) => PartId === line.item_id_to_rcv),
      sent.find(({ correlationId }) => correlationId === line.user_def22),
      String(now + index),
    ),
  );
}

/** Fills the form with a refused RMA, which the user can correct and order again. */
export const loadBaseRequest = (requestId: string, details: BaseRequestObject): AppThunk<Promise<unknown>> =>
  counted(async (dispatch) => {
    const [base] = await read<BaseRequest>(BASE_REQUEST_QUERY, [requestId]);
    if (!base) throw new Error(`There is no request ${requestId}`);
    const { correlationId, SfnEnabled, RequiredDescriptionCharactersCount, CountryId, ...header } = base;
    const sent = (await findSentOrder(correlationId))?.content;
    const newRequestRmaLines = await readLines(requestId, header.placeId, sent?.requestLines ?? []);

    const contactLabel = details.Contact.value;
    dispatch(
      newRmaSlice.actions.LOAD_BASE_REQUEST({
        newRequest: {
          ...header,
          placeLabel: details.CustomerPlace.value,
          shipTo: textOf(header.shipTo),
          shipToLabel: details.ShipTo.value,
          poRequired: header.poRequired === 'Y',
          notaFiscal: sent?.notaFiscal,
          sfnEnabled: SfnEnabled === 'Y',
          requiredDescriptionCharactersCount: textOf(RequiredDescriptionCharactersCount),
          // If the RMA names no contact, the user becomes the contact, and the form shows that.
          ...(contactLabel ? { contactLabel } : dispatch(userAsContact())),
        } satisfies Readonly<Record<Exclude<HeaderName, 'contact' | 'contactPerson' | 'notificationText'>, unknown>>,
        newRequestRmaLines,
      }),
    );
    dispatch(newRmaSlice.actions.FORM_UPDATE_INPUT_VISIBLE({ inputName: 'notaFiscal', isVisible: CountryId === 'BR' }));
  });
