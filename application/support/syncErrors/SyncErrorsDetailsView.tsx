import { useLayoutEffect } from 'react';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { useEachShowing } from '../../../base/useEachShowing';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorHeaderLabel } from '../../../components/VantorHeaderLabel';
import { VantorLabelElement } from '../../../components/VantorLabelElement';
import { VantorLabelElementHorizontal } from '../../../components/VantorLabelElementHorizontal';
import { VantorStyledContent } from '../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import { leaveWhenSettled, showDetails } from './actions';
import { syncErrorsDetailsSlice } from './detailsSlice';
import { OBJECT_DETAILS_SCREEN } from './syncErrors';

export default function SyncErrorsDetailsView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { id, tableName, errorStatus, errorMessage } = useSlice(syncErrorsDetailsSlice).errorDetails;
  const { item } = paramsOf<'SyncErrorsDetails'>(navigation);
  useLayoutEffect(() => void dispatch(showDetails(item)), [dispatch, item]);
  useEachShowing(navigation, () => leaveWhenSettled(item, navigation));

  const shown = ({ label, value }: typeof id) => ({ label: t(label), value });
  const object = OBJECT_DETAILS_SCREEN[item.tableName ?? ''];
  return (
    <>
      <VantorStyledContent>
        <VantorHeaderLabel item={shown(id)} />
        <VantorLabelElement item={shown(tableName)} />
        <VantorLabelElement item={shown(errorStatus)} />
        <VantorLabelElementHorizontal item={shown(errorMessage)} />
      </VantorStyledContent>
      {object && (
        <VantorStyledFooter>
          <VantorFooterButton
            primary
            text={t(`SyncErrors.ButtonNames.${object.route}`)}
            action={() => navigation.navigate(object.route, { [object.idParamName]: item.id ?? '' })}
          />
        </VantorStyledFooter>
      )}
    </>
  );
}
