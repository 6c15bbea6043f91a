import { useEffect, useMemo, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import type { ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { VantorFormPicker } from '../../../components/VantorFormPicker';
import { newUuid } from '../../../device/random';
import { ReportForm } from '../reportForm/ReportForm';
import { form, resetState, setInitialValues, updateCapability } from './actions';
import { sendFeedback } from './sendFeedback';
import { feedbackSlice } from './slice';

const WITH_CUSTOMERS = 'SiteAnalytics';

export default function FeedbackView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const state = useSlice(feedbackSlice);
  const { inputs, capabilities, customers } = state;
  const capability = inputs.capability.value;
  const [screenId] = useState(newUuid);
  // What the screen was opened with holds for as long as it is open.
  const [opened] = useState(() => ({ state: navigation.state }));

  useEffect(() => {
    void dispatch(setInitialValues(opened, screenId));
    return () => void dispatch(resetState(screenId));
  }, [dispatch, opened, screenId]);

  const capabilityItems = useMemo(
    () => capabilities.map(({ constName, id, name }) => ({ key: constName, value: id, label: name })),
    [capabilities],
  );
  const customerItems = useMemo(() => customers.map((name) => ({ key: name, value: name, label: name })), [customers]);

  // Nobody should see an empty form where a report is about to be.
  if (state.screenId !== screenId) return null;
  return (
    <ReportForm
      texts="FeedbackView"
      state={state}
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
