import { useEffect } from 'react';
import { useAppDispatch } from '../../../base/hooks';
import type { Screen } from '../../../base/navigation';
import { placeholderFeature } from '../../frame/placeholder';
import { initialization } from './initialization';

const settings = placeholderFeature('SettingsView', 'SettingsView.Title');

/** The settings are not there yet, but the server may already send the user here to have the phone set up anew. */
const SettingsView: Screen = (props) => {
  const dispatch = useAppDispatch();
  const initRequired = Boolean(props.navigation.getParam<boolean>('initRequired'));
  useEffect(() => {
    if (initRequired) void dispatch(initialization(true));
  }, [dispatch, initRequired]);
  return <settings.View {...props} />;
};
SettingsView.navigationOptions = settings.View.navigationOptions;

export const SettingsViewFeature = { ...settings, View: SettingsView };
