import { useEffect, useMemo, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import type { ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { VantorFormPicker } from '../../../components/VantorFormPicker';
import { newUuid } from '../../../device/random';
import { ReportForm } from '../reportForm/ReportForm';
import type { SubCategoryOption } from '../reportForm/subCategories';
import { form, resetState, setInitialValues, updateSubCategory } from './actions';
import { sendErrorReport } from './sendErrorReport';
import { reportProblemSlice } from './slice';
import { TicketPropertiesForm } from './TicketPropertiesForm';

export default function ReportProblemView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const state = useSlice(reportProblemSlice);
  const { inputs, subCategories } = state;
  const chosen = inputs.subCategory.value;
  const [screenId] = useState(newUuid);
  // What the screen was opened with holds for as long as it is open.
  const [opened] = useState(() => ({ state: navigation.state }));

  useEffect(() => {
    void dispatch(setInitialValues(opened, screenId));
    return () => void dispatch(resetState(screenId));
  }, [dispatch, opened, screenId]);

  const items = useMemo(
    () => subCategories.map((option) => ({ key: option.id || option.constName, value: option, label: option.name })),
    [subCategories],
  );

  // Nobody should see an empty form where a report is about to be.
  if (state.screenId !== screenId) return null;
  return (
    <ReportForm
      texts="ReportProblemScreen"
      state={state}
      actions={form}
      send={sendErrorReport}
      about={
        <VantorFormPicker
          label={t('ReportProblemScreen.Category')}
          selectedValue={chosen.id}
          selectedLabel={chosen.name}
          onValueChange={(option) => dispatch(updateSubCategory(option as SubCategoryOption))}
        >
          {items}
        </VantorFormPicker>
      }
    >
      <TicketPropertiesForm category={chosen.constName} />
    </ReportForm>
  );
}
