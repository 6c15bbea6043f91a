import type { ViewProps } from 'react-native';
import type { SideButtonMetadata } from './SideButtonMetadata';

/** Offers the side buttons as actions of the row, for users who cannot swipe. */
export const rowActions = (
  buttons: readonly SideButtonMetadata[],
): Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'> => ({
  accessibilityActions: buttons.map(({ key, label }) => ({ name: key, label })),
  onAccessibilityAction: ({ nativeEvent }) => buttons.find(({ key }) => key === nativeEvent.actionName)?.onPress(),
});
