import { useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Logger } from '../../base/log/Logger';
import { isFunction } from '../../base/utils/CallbackUtil';
import { Backdrop } from '../ChoiceSheet/Backdrop';
import { FrontWindow } from '../ChoiceSheet/FrontWindow';
import { glyphLabel } from '../Icons';
import { getToolbarMenuStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { VantorToolbarMenuButton } from './VantorToolbarMenuButton';

export { VantorToolbarMenuButton } from './VantorToolbarMenuButton';

const logger = new Logger('ToolbarMenu');

export interface ToolbarMenuItem {
  /** Every entry needs a label of its own. */
  readonly label: string;
  readonly onPress?: () => unknown;
  readonly disabled?: boolean;
}

export interface VantorToolbarMenuProps {
  readonly theme: ThemeName;
  readonly menuItems?: readonly ToolbarMenuItem[];
}

const layout = StyleSheet.create({
  menu: {
    position: 'absolute',
    minWidth: 160,
    maxWidth: '90%',
    borderRadius: 4,
    paddingVertical: 4,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.4)',
  },
  item: { minHeight: 48, paddingHorizontal: 16, paddingVertical: 10, justifyContent: 'center' },
  text: { fontSize: 16 },
  disabled: { opacity: 0.4 },
});

const onlyClose: readonly ToolbarMenuItem[] = [
  { label: 'Close', onPress: () => logger.info('No custom items in toolbar menu') },
];

/** A button in a screen's header that opens a menu. */
export const VantorToolbarMenu = withTheme(({ theme, menuItems = onlyClose }: VantorToolbarMenuProps) => {
  const anchor = useRef<View>(null);
  const window = useWindowDimensions();
  const [place, setPlace] = useState<{ readonly top: number; readonly right: number }>();
  const styles = getToolbarMenuStyles(theme);

  const open = () =>
    anchor.current?.measureInWindow((x, y, width) =>
      setPlace({ top: y, right: Math.max(8, window.width - x - width) }),
    );
  const close = () => setPlace(undefined);

  return (
    <View ref={anchor} collapsable={false}>
      <VantorToolbarMenuButton onPress={open} />
      {place && (
        <FrontWindow label={glyphLabel('more')} animation="fade" onClose={close}>
          <Backdrop isClear testID="VantorToolbarMenu.Backdrop" onPress={close} />
          <View role="menu" style={[layout.menu, styles.menu, place]}>
            {menuItems.map(({ label, onPress, disabled = false }) => (
              <Pressable
                key={label}
                role="menuitem"
                disabled={disabled}
                style={({ pressed }) => [
                  layout.item,
                  styles.menuItem.container,
                  pressed && { backgroundColor: styles.underlayColor },
                ]}
                onPress={() => {
                  close();
                  if (isFunction(onPress)) onPress();
                }}
              >
                <Text style={[layout.text, styles.menuItem.text, disabled && layout.disabled]}>{label}</Text>
              </Pressable>
            ))}
          </View>
        </FrontWindow>
      )}
    </View>
  );
});
