import type { Navigation } from '../../../../base/navigation';
import type { AppDispatch } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { SITE_ANALYTICS_EVENT_CATEGORY } from '../core/constants';
import { useMayRetest } from '../core/nodeJobs';
import type { NodeAudit } from '../core/records';
import { getDiagram, getJobDetails, submitReTest } from './actions';
import type { NodeTarget } from './params';

interface NodeFooterProps {
  readonly navigation: Navigation;
  readonly dispatch: AppDispatch;
  readonly target: NodeTarget;
  readonly audit?: NodeAudit;
  readonly hasDiagram: boolean;
  readonly isLoading: boolean;
  readonly onRefresh: () => void;
}

/** What the user can do with a node and with the audit that is shown. */
export function NodeFooter(props: NodeFooterProps) {
  const { navigation, dispatch, target, audit, hasDiagram, isLoading, onRefresh } = props;
  const canRetest = useMayRetest(target.customerId, target.enodeB);
  return (
    <VantorStyledFooter>
      <VantorFooterButton
        primary
        row={0}
        text={t('SiteAnalytics.ENodeBDetails.More')}
        disabled={isLoading || !audit?.jobId}
        action={() => audit?.jobId && void dispatch(getJobDetails(navigation, target, audit.jobId))}
      />
      <VantorFooterButton
        primary
        row={0}
        text={t('SiteAnalytics.ENodeBDetails.Diagram')}
        disabled={isLoading || !hasDiagram || !audit?.auditDate}
        action={() => audit?.auditDate && void dispatch(getDiagram(navigation, target, audit.auditDate))}
      />
      <VantorFooterButton
        primary
        row={1}
        text={t('SiteAnalytics.ENodeBDetails.SubmitReTest')}
        disabled={isLoading || !canRetest}
        trackingCategory={SITE_ANALYTICS_EVENT_CATEGORY}
        action={() => void dispatch(submitReTest(navigation, target, audit))}
      />
      <VantorFooterButton
        primary
        row={1}
        text={t('Commons.Refresh')}
        disabled={isLoading}
        trackingCategory={SITE_ANALYTICS_EVENT_CATEGORY}
        action={onRefresh}
      />
    </VantorStyledFooter>
  );
}
