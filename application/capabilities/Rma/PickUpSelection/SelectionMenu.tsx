import { useAppDispatch } from '../../../../base/hooks';
import { t } from '../../../../base/texts';
import { VantorToolbarMenu } from '../../../../components/VantorToolbarMenu';
import { listSync } from '../onDemandSync/listSync';
import { markAll, unmarkAll } from './actions';

export default function SelectionMenu() {
  const dispatch = useAppDispatch();
  const menuItems = [
    { label: t('Commons.SelectAll'), onPress: () => dispatch(markAll()) },
    { label: t('Commons.UnselectAll'), onPress: () => dispatch(unmarkAll()) },
    { label: t('Commons.Refresh'), onPress: () => void dispatch(listSync.fetchAllData()) },
  ];
  return <VantorToolbarMenu menuItems={menuItems} />;
}
