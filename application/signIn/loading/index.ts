import { LoadingView } from './LoadingView';
import { loadingSlice } from './slice';

/** The app's first screen. */
export const LoadingViewFeature = { NAME: loadingSlice.name, Screen: LoadingView, reducer: loadingSlice.reducer };
