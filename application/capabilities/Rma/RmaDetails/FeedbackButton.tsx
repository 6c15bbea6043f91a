import { useAppDispatch } from '../../../../base/hooks';
import type { Navigation } from '../../../../base/navigation';
import { trackEvent } from '../../../../base/statistics';
import { t } from '../../../../base/texts';
import { VantorToolbarButton } from '../../../../components/VantorToolbarButton';
import { RMA_EVENT_CATEGORY } from '../core/rmaConstants';
import { navigateToFeedback } from './reportError';

/** Stands in the header. The user can report what is wrong with this RMA. */
export default function FeedbackButton({ navigation }: { readonly navigation: Navigation }) {
  const dispatch = useAppDispatch();
  const report = () => {
    trackEvent({ category: RMA_EVENT_CATEGORY, action: 'Header button pressed', label: 'Feedback' });
    void dispatch(navigateToFeedback(navigation));
  };
  return (
    <VantorToolbarButton iconName="message-single1" contentDescription={t('FeedbackView.Title')} onPress={report} />
  );
}
