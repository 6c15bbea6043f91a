import { Alert } from 'react-native';
import type { ShowDialog } from './contract';

export type { DialogButton, DialogOptions } from './contract';

export const showDialog: ShowDialog = ({ title, message, buttons, onDismiss }) =>
  Alert.alert(
    title,
    message,
    buttons.map(({ text, onPress }) => ({ text, onPress: () => onPress?.() })),
    { cancelable: onDismiss !== undefined, onDismiss },
  );
