import { useAppDispatch } from '../../../../../base/hooks';
import type { Navigation } from '../../../../../base/navigation';
import { trackEvent } from '../../../../../base/statistics';
import type { AppState } from '../../../../../base/store';
import { t } from '../../../../../base/texts';
import { VantorToolbarButton } from '../../../../../components/VantorToolbarButton';
import { INSIGHTS_EVENT_CATEGORY } from './managementCockpitConstants';
import { navigateToFeedbackView } from './reportHelpers';

interface FeedbackButtonProps {
  readonly navigation: Navigation;
  readonly report: string;
  readonly errorsOf: (state: AppState) => readonly string[];
}

/** Stands in the header of a report. The user can write about the report, and about what went wrong there. */
export default function FeedbackButton({ navigation, report, errorsOf }: FeedbackButtonProps) {
  const dispatch = useAppDispatch();
  const press = () => {
    trackEvent({ category: INSIGHTS_EVENT_CATEGORY, action: 'Header button pressed', label: 'Feedback' });
    dispatch(navigateToFeedbackView(navigation, report, errorsOf));
  };
  return (
    <VantorToolbarButton iconName="message-single1" contentDescription={t('FeedbackView.Title')} onPress={press} />
  );
}
