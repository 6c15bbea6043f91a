import type { Navigation } from '../../../../../base/navigation';
import { trackEvent } from '../../../../../base/statistics';
import type { AppState, AppThunk } from '../../../../../base/store';
import { joinWithoutUselessSeparators } from '../../../../../base/utils/stringUtils';
import { capabilityAbout } from '../../../../shell/capabilitiesService/capabilityAbout';
import { INSIGHTS_EVENT_CATEGORY } from './managementCockpitConstants';

export function trackSearchForCustomer(customer: string): void {
  if (customer) trackEvent({ category: INSIGHTS_EVENT_CATEGORY, action: 'Data search for customer', label: customer });
}

/** Opens the form for feedback about a report, and fills in what went wrong there. */
export const navigateToFeedbackView =
  (navigation: Navigation, title: string, errorsOf: (state: AppState) => readonly string[]): AppThunk =>
  (_dispatch, getState) => {
    const errors = errorsOf(getState());
    const hasFailed = errors.length > 0;
    navigation.navigate('FeedbackView', {
      subject: hasFailed ? `${title} error` : title,
      capability: capabilityAbout('insights'),
      content: hasFailed ? joinWithoutUselessSeparators(errors, '\n') : undefined,
      attachLogs: hasFailed,
    });
  };
