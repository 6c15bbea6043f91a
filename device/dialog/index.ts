import { Alert } from 'react-native';
import { appState } from '../appState';
import type { DialogOptions, ShowDialog } from './contract';

export type { DialogButton, DialogOptions } from './contract';

const show = ({ title, message, buttons, onDismiss }: DialogOptions) =>
  Alert.alert(
    title,
    message,
    buttons.map(({ text, onPress }) => ({ text, onPress: () => onPress?.() })),
    { cancelable: onDismiss !== undefined, onDismiss },
  );

/** The toolkit loses a dialog that it is asked for while the app is not in front. So the dialog waits for the user. */
export const showDialog: ShowDialog = (options) => void appState.untilActive().then(() => show(options));
