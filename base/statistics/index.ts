export {
  disableStatisticsTracker,
  EVENT_CATEGORIES,
  isTrackerInitialized,
  type StatisticsEvent,
  setUpStatisticsTracker,
  trackEvent,
  trackEventDebounced,
  trackEventWrapper,
  trackScreen,
} from './tracking';
export { trackScreenDecorator, trackScreenTitle } from './trackScreenDecorator';
