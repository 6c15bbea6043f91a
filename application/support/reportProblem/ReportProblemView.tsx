import { useMemo } from 'react';
import { t } from '../../../base/texts';
import { VantorFormPicker } from '../../../components/VantorFormPicker';
import type { SubCategoryOption } from '../reportForm/options';
import { ReportForm } from '../reportForm/ReportForm';
import { type ReportFormProps, reportScreen } from '../reportForm/reportScreen';
import { form, resetState, setInitialValues, updateSubCategory } from './actions';
import { sendErrorReport } from './sendErrorReport';
import { type ReportProblemState, reportProblemSlice } from './slice';
import { TicketPropertiesForm } from './TicketPropertiesForm';

function ReportProblemForm({ state, dispatch }: ReportFormProps<ReportProblemState>) {
  const { subCategories } = state;
  const chosen = state.inputs.subCategory.value;
  const items = useMemo(
    () => subCategories.map((option) => ({ key: option.id || option.constName, value: option, label: option.name })),
    [subCategories],
  );
  return (
    <ReportForm
      texts="ReportProblemScreen"
      state={state}
      dispatch={dispatch}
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

export default reportScreen({
  slice: reportProblemSlice,
  fill: setInitialValues,
  empty: resetState,
  Form: ReportProblemForm,
});
