import type { UnknownAction } from '@reduxjs/toolkit';
import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { useSlice } from '../../../base/hooks';
import { type Navigation, paramsOf, type ScreenProps } from '../../../base/navigation';
import type { AppDispatch, AppThunk, SliceHandle } from '../../../base/store';
import { useLoad, useOpening } from '../../frame/slices/useOpening';
import { dropFailure } from './messages';
import type { ReportState } from './state';

export interface ReportFormProps<State> {
  readonly state: State;
  /** What comes after the form was closed changes no other one. */
  readonly dispatch: AppDispatch;
}

interface ReportScreenParts<State> {
  readonly slice: SliceHandle<State>;
  readonly fill: (navigation: Pick<Navigation, 'state'>) => AppThunk<unknown>;
  readonly empty: () => UnknownAction | AppThunk;
  readonly Form: ComponentType<ReportFormProps<State>>;
}

/** Makes a screen that fills in a report when it opens, and empties the form when it closes. */
export function reportScreen<State extends ReportState>({ slice, fill, empty, Form }: ReportScreenParts<State>) {
  function OneReport({ navigation }: ScreenProps) {
    const dispatch = useOpening(slice, empty);
    const state = useSlice(slice);
    const [opened] = useState(() => ({ state: navigation.state }));
    useLoad(useCallback(() => void dispatch(fill(opened)), [dispatch, opened]));
    useEffect(() => navigation.addListener('blur', () => dispatch(dropFailure())), [dispatch, navigation]);
    // Show nothing until the form is filled in.
    return state.reportId ? <Form state={state} dispatch={dispatch} /> : null;
  }

  return function ReportScreen({ navigation }: ScreenProps) {
    const { subject, content } = paramsOf<'FeedbackView' | 'ReportProblemScreen'>(navigation);
    // The user may press another failure while the form is open. That one gets a report of its own.
    return <OneReport key={`${subject}\n${content}`} navigation={navigation} />;
  };
}
