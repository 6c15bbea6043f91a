import { useAppDispatch, useSlice } from '../../../../../base/hooks';
import { t } from '../../../../../base/texts';
import { VantorToolbarMenu } from '../../../../../components/VantorToolbarMenu';
import { unmarkAll } from './actions';
import { siteIdSlice } from './slice';

/** Stands in the header once there are sites. */
export default function UnselectAllMenu() {
  const dispatch = useAppDispatch();
  const { items } = useSlice(siteIdSlice);
  if (items.length === 0) return null;
  return <VantorToolbarMenu menuItems={[{ label: t('Commons.UnselectAll'), onPress: () => dispatch(unmarkAll()) }]} />;
}
