import { Platform, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { useAppSelector } from '../../../base/hooks';
import type { Navigation } from '../../../base/navigation';
import { sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { VantorIcon } from '../../../components/Icons';
import { onControls, Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchables';
import { popupSlice } from '../popups/slice';
import { HeaderStyles } from './styles';

interface ButtonProps {
  readonly navigation: Navigation;
}

interface BackButtonProps extends ButtonProps {
  readonly style?: { readonly button?: StyleProp<ViewStyle>; readonly icon?: StyleProp<TextStyle> };
  readonly onPress?: () => void;
}

/**
 * A scanner that types ends each label with Enter. On Android that key leaves the field, and then presses the first
 * button of the screen. So "Back" may have the focus, but only a finger or a screen reader presses it.
 */
const notByKeys = Platform.OS === 'android' && { focusable: false };

export const VtBackButton = ({ navigation, style, onPress = () => navigation.goBack() }: BackButtonProps) => (
  <Touchable
    {...notByKeys}
    accessibilityLabel={t('Commons.Back')}
    // The caller chooses the colour, but not the size.
    style={[style?.button, HeaderStyles.headerIcon]}
    onPress={() => onPress()}
  >
    <VantorIcon name="arrow-left" size={20} style={StyleSheet.compose(HeaderStyles.headerElements, style?.icon)} />
  </Touchable>
);

export const VtDrawerButton = ({ navigation }: ButtonProps) => (
  <Touchable
    accessibilityLabel={t('Header.MainMenu')}
    style={HeaderStyles.headerIcon}
    onPress={() => navigation.openDrawer()}
  >
    <VantorIcon name="nav" style={HeaderStyles.headerElements} />
  </Touchable>
);

export function NotificationsButton({ navigation }: ButtonProps) {
  const unreadCount = useAppSelector((state) => sliceOf(state, popupSlice).unreadCount);
  const shown = unreadCount > 9 ? '9+' : String(unreadCount);
  return (
    <Touchable
      accessibilityLabel={
        unreadCount > 0 ? `${t('PushNotificationsScreen.Title')} ${shown}` : t('PushNotificationsScreen.Title')
      }
      style={HeaderStyles.headerIcon}
      onPress={() => navigation.navigate('PushNotificationsScreen')}
    >
      {unreadCount > 0 && (
        <Text {...onControls} style={HeaderStyles.unreadCount}>
          {shown}
        </Text>
      )}
      <VantorIcon
        name="bell"
        size={20}
        style={unreadCount > 0 ? HeaderStyles.unreadBell : HeaderStyles.headerElements}
      />
    </Touchable>
  );
}
