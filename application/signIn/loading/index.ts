import { createElement, useEffect } from 'react';
import type { ScreenProps } from '../../../base/navigation';
import { placeholderFeature } from '../../frame/placeholder';

const { NAME, View, reducer } = placeholderFeature('LoadingView', 'Commons.AppInitializing');

function Screen(props: ScreenProps) {
  useEffect(() => props.navigation.reset(0, [{ routeName: 'Login' }]), [props.navigation]);
  return createElement(View, props);
}

export const LoadingViewFeature = { NAME, Screen, reducer };
