import { useCallback, useMemo, useState } from 'react';
import { useSlice } from '../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { findRecords, type SearchColumns, SearchScreen } from '../../../../components/SearchScreen';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { useNewSession } from '../../../frame/session/useNewSession';
import { useLoad, useOpening } from '../../../frame/slices/useOpening';
import { SITE_ANALYTICS_EVENT_CATEGORY } from '../core/constants';
import { useBlockedInfo } from '../core/customers/offered';
import { nodeJobsSlice } from '../core/nodeJobs/slice';
import { Unavailable } from '../core/Unavailable';
import { openJob } from '../core/ways';
import { fetchJobs } from './actions';
import { jobStatusSlice, type ListedJob } from './slice';

const COLUMNS: SearchColumns<ListedJob> = {
  jobId: 'SiteAnalytics.JobStatus.JobId',
  customerName: 'SiteAnalytics.JobStatus.CustomerName',
  enodeB: 'SiteAnalytics.JobStatus.ENode',
  jobStatus: 'SiteAnalytics.JobStatus.JobStatus',
  typeOfCollection: 'SiteAnalytics.JobStatus.TypeOfCollection',
};

const { CLEAR_DATA, changeSearchText } = jobStatusSlice.actions;

export default function JobStatusView({ navigation }: ScreenProps) {
  const dispatch = useOpening(jobStatusSlice, CLEAR_DATA);
  const { items, searchText, noCustomersAssigned, areSomeBlocked, hasFailed, loading } = useSlice(jobStatusSlice);
  useBlockedInfo(areSomeBlocked);
  const found = useMemo(() => findRecords(items, COLUMNS, searchText), [items, searchText]);

  // The user may order jobs on a screen above this list. They are in it when the user comes back.
  const { orders } = useSlice(nodeJobsSlice);
  const [ordersBefore] = useState(orders);
  const { showToast = true } = paramsOf<'JobStatus'>(navigation);
  const load = useCallback(
    () => void dispatch(fetchJobs(showToast && orders === ordersBefore)),
    [dispatch, showToast, orders, ordersBefore],
  );
  useLoad(load);
  useNewSession(hasFailed ? load : undefined);

  const isEmpty = hasFailed || (noCustomersAssigned && loading === 0);
  return (
    <>
      {isEmpty ? (
        <Unavailable
          loading={loading}
          text={hasFailed ? undefined : t('SiteAnalytics.RequestOnDemand.NoCustomersAssignedMessage')}
        />
      ) : (
        <SearchScreen
          columns={COLUMNS}
          found={found}
          total={items.length}
          loading={loading}
          searchTextValue={searchText}
          onChangeSearchText={(text) => dispatch(changeSearchText(text))}
          onPress={({ job }: ListedJob) => openJob(navigation, job)}
        />
      )}
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t('Commons.Refresh')}
          disabled={loading > 0}
          trackingCategory={SITE_ANALYTICS_EVENT_CATEGORY}
          action={() => void dispatch(fetchJobs(false))}
        />
      </VantorStyledFooter>
    </>
  );
}
