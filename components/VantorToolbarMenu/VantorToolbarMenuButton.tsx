import type { StyleProp, ViewStyle } from 'react-native';
import { VantorToolbarButton } from '../VantorToolbarButton';

export interface VantorToolbarMenuButtonProps {
  readonly onPress?: () => unknown;
  readonly style?: StyleProp<ViewStyle>;
}

export const VantorToolbarMenuButton = (props: VantorToolbarMenuButtonProps) => (
  <VantorToolbarButton {...props} iconName="more" />
);
