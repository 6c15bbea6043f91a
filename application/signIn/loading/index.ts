import { LoadingView } from './LoadingView';
import { loadingViewReducer, NAME } from './slice';

/** The app's first screen. */
export const LoadingViewFeature = { NAME, Screen: LoadingView, reducer: loadingViewReducer };
