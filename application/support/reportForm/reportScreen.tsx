import { type ComponentType, useEffect, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import type { Navigation, ScreenProps } from '../../../base/navigation';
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

/** A screen that holds a report for as long as it is open. */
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
    // Nobody should see an empty form where a report is about to be.
    return state.screenId === screenId ? <Form state={state} /> : null;
  }

  return function ReportScreen({ navigation }: ScreenProps) {
    const { subject, content } = navigation.state.params;
    // Another failure that is pressed while the form is open has a report of its own.
    return <OneReport key={`${subject}\n${content}`} navigation={navigation} />;
  };
}
