import type { ViewProps } from 'react-native';
import type { SideButtonMetadata } from './SideButtonMetadata';

/** Who cannot swipe finds the side buttons among the row's own actions. */
export const rowActions = (
  buttons: readonly SideButtonMetadata[],
): Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'> => ({
  accessibilityActions: buttons.map(({ key, label }) => ({ name: key, label })),
  onAccessibilityAction: ({ nativeEvent }) => buttons.find(({ key }) => key === nativeEvent.actionName)?.onPress(),
});
