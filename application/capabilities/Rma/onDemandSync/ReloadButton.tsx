import { useAppDispatch } from '../../../../base/hooks';
import { trackEvent } from '../../../../base/statistics';
import { t } from '../../../../base/texts';
import { VantorToolbarButton } from '../../../../components/VantorToolbarButton';
import { RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import { listSync } from './listSync';

/** Stands in the header of a list, and brings it up to date with the server. */
export default function ReloadButton() {
  const dispatch = useAppDispatch();
  const reload = () => {
    trackEvent({ category: RMA_EVENT_CATEGORY, action: 'Header button pressed', label: 'Reload' });
    void dispatch(listSync.fetchAllData());
  };
  return <VantorToolbarButton iconName="reload1" contentDescription={t('Commons.Refresh')} onPress={reload} />;
}
