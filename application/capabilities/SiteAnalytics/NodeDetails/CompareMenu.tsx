import type { Navigation } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { VantorToolbarMenu } from '../../../../components/VantorToolbarMenu';
import { openAuditsToCompare } from '../core/ways';
import { targetOf } from './params';

export default function CompareMenu({ navigation }: { readonly navigation: Navigation }) {
  const compare = () => {
    const { customerId: sourceId, enodeB: eNodeB, customerName } = targetOf(navigation);
    openAuditsToCompare(navigation, { sourceId, eNodeB, customerName });
  };
  return <VantorToolbarMenu menuItems={[{ label: t('SiteAnalytics.Menu.CompareJobs'), onPress: compare }]} />;
}
