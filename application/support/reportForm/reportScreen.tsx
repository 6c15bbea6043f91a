import { type ComponentType, useEffect, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import { type Navigation, paramsOf, type ScreenProps } from '../../../base/navigation';
import type { AppThunk, SliceHandle } from '../../../base/store';
import { newUuid } from '../../../device/random';
import { dropFailure } from './messages';
import type { ReportState } from './state';

interface ReportScreenParts<State> {
  readonly slice: SliceHandle<State>;
  readonly fill: (navigation: Pick<Navigation, 'state'>, screenId: string) => AppThunk<unknown>;
  readonly empty: (screenId: string) => AppThunk;
  readonly Form: ComponentType<{ readonly state: State }>;
}

/** Makes a screen that fills in a report when it opens, and empties the form when it closes. */
export function reportScreen<State extends ReportState>({ slice, fill, empty, Form }: ReportScreenParts<State>) {
  function OneReport({ navigation }: ScreenProps) {
    const dispatch = useAppDispatch();
    const state = useSlice(slice);
    const [screenId] = useState(newUuid);
    const [opened] = useState(() => ({ state: navigation.state }));
    useEffect(() => {
      void dispatch(fill(opened, screenId));
      return () => void dispatch(empty(screenId));
    }, [dispatch, opened, screenId]);
    useEffect(() => navigation.addListener('blur', () => dispatch(dropFailure())), [dispatch, navigation]);
    // Show nothing until the form is filled in.
    return state.screenId === screenId ? <Form state={state} /> : null;
  }

  return function ReportScreen({ navigation }: ScreenProps) {
    const { subject, content } = paramsOf<'FeedbackView' | 'ReportProblemScreen'>(navigation);
    // The user may press another failure while the form is open. That one gets a report of its own.
    return <OneReport key={`${subject}\n${content}`} navigation={navigation} />;
  };
}
