import { useCallback, useMemo } from 'react';
import { useSlice } from '../../../../base/hooks';
import { type Navigation, paramsOf, type ScreenProps } from '../../../../base/navigation';
import type { AppThunk } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { ABOVE_FOOTER, useScrollToTop } from '../../../../components/ScrollToTopButton/useScrollToTop';
import { type SearchColumns, SearchScreen, useSearch } from '../../../../components/SearchScreen';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { countedBy } from '../../../frame/actions/counted';
import { useLoad, useOpening } from '../../../frame/slices/useOpening';
import { type DatedAudit, isDated, type NodeAudit } from '../core/records';
import { SiteAnalyticsService } from '../core/SiteAnalyticsService';
import { Unavailable } from '../core/Unavailable';
import type { NodeJobsParams } from '../core/ways';
import { AuditRow } from './AuditRow';
import type { AuditListSlice } from './slice';

/** What a list of audits is there for. */
interface Purpose {
  readonly slice: AuditListSlice;
  /** How many audits the user chooses. */
  readonly count: number;
  /** The key of the button's text. */
  readonly button: string;
  readonly goOn: (
    navigation: Navigation,
    node: NodeJobsParams,
    chosen: readonly DatedAudit[],
  ) => AppThunk<Promise<void>>;
}

interface ListedAudit extends NodeAudit {
  readonly itemUniqueKey: string;
}

/** The search looks at these fields. */
const COLUMNS: SearchColumns<ListedAudit> = { jobId: '', auditDate: '', note: '' };

export function auditListView({ slice, count, button, goOn }: Purpose) {
  const types = slice.actions;
  const counted = countedBy(slice, types.loading);
  const fetchJobsStatuses = ({ sourceId, eNodeB }: NodeJobsParams) =>
    counted(async (dispatch) => {
      const { payload } = await SiteAnalyticsService.fetchJobsStatusesAsync(sourceId, eNodeB);
      dispatch(payload ? types.fetchJobsStatuses(payload) : types.error());
    });

  return function AuditListView({ navigation }: ScreenProps) {
    const params = paramsOf<'JobsList' | 'JobsComparationList'>(navigation);
    const { sourceId, eNodeB, customerName } = params;
    const dispatch = useOpening(slice, types.clearJobsStatuses, JSON.stringify([sourceId, eNodeB]));
    const { audits, chosen, hasFailed, loading } = useSlice(slice);
    const load = useCallback(
      () => void dispatch(fetchJobsStatuses({ sourceId, eNodeB })),
      [dispatch, sourceId, eNodeB],
    );
    useLoad(load);

    const rows = useMemo(
      () => audits.map((audit, index): ListedAudit => ({ ...audit, itemUniqueKey: `${audit.jobId}-${index}` })),
      [audits],
    );
    const search = useSearch(rows, COLUMNS);
    const choose = useCallback((date: string) => dispatch(types.selectJobs(date)), [dispatch]);
    const draw = useCallback(
      (audit: ListedAudit) => {
        const isChosen = isDated(audit) && chosen.includes(audit.auditDate);
        return (
          <AuditRow
            audit={audit}
            node={eNodeB}
            customerName={customerName}
            isChosen={isChosen}
            isDisabled={!isDated(audit) || (!isChosen && chosen.length >= count)}
            onChoose={choose}
          />
        );
      },
      [chosen, eNodeB, customerName, choose],
    );
    const { list, button: toTop } = useScrollToTop<ListedAudit>(ABOVE_FOOTER);
    const press = () => {
      const dated = audits.filter(isDated);
      const picked = chosen.flatMap((date) => dated.find(({ auditDate }) => auditDate === date) ?? []);
      void dispatch(counted(goOn(navigation, params, picked)));
    };

    if (hasFailed) return <Unavailable loading={loading} onRefresh={load} />;
    return (
      <>
        <SearchScreen {...search} loading={loading} customElementRenderer={draw} {...list} />
        {toTop}
        <VantorStyledFooter>
          <VantorFooterButton
            primary
            text={t(button)}
            disabled={loading > 0 || chosen.length !== count}
            action={press}
          />
        </VantorStyledFooter>
      </>
    );
  };
}
