import { useMemo } from 'react';
import { t } from '../../../base/texts';
import { VantorFormPicker } from '../../../components/VantorFormPicker';
import { ReportForm } from '../reportForm/ReportForm';
import { type ReportFormProps, reportScreen } from '../reportForm/reportScreen';
import { form, setInitialValues, updateCapability } from './actions';
import { sendFeedback } from './sendFeedback';
import { type FeedbackState, feedbackSlice } from './slice';

const WITH_CUSTOMERS = 'SiteAnalytics';

function FeedbackForm({ state, dispatch }: ReportFormProps<FeedbackState>) {
  const { inputs, capabilities, customers } = state;
  const capability = inputs.capability.value;
  const capabilityItems = useMemo(
    () => capabilities.map(({ constName, id, name }) => ({ key: constName, value: id, label: name })),
    [capabilities],
  );
  const customerItems = useMemo(() => customers.map((name) => ({ key: name, value: name, label: name })), [customers]);

  return (
    <ReportForm
      texts="FeedbackView"
      state={state}
      dispatch={dispatch}
      actions={form}
      send={sendFeedback}
      about={
        <>
          <VantorFormPicker
            label={t('FeedbackView.Capability')}
            selectedValue={capability.id}
            selectedLabel={capability.name}
            onValueChange={(id) => dispatch(updateCapability(id))}
          >
            {capabilityItems}
          </VantorFormPicker>
          {capability.constName === WITH_CUSTOMERS && (
            <VantorFormPicker
              label={t('FeedbackView.Customer')}
              noInitialValue
              selectedValue={inputs.customer.value}
              onValueChange={(name) => dispatch(form.updateInput('customer', name))}
            >
              {customerItems}
            </VantorFormPicker>
          )}
        </>
      }
    />
  );
}

export default reportScreen({
  slice: feedbackSlice,
  fill: setInitialValues,
  empty: feedbackSlice.actions.RESET_STATE,
  Form: FeedbackForm,
});
