import type { ReactNode } from 'react';
import { Animated, Platform, View } from 'react-native';
import { type ThemeName, withTheme } from '../theme';
import { SideButtonElement } from './SideButtonElement';
import type { SideButtonMetadata } from './SideButtonMetadata';
import { getStyles, ON_SWIPE_PERFORMED_THRESHOLD } from './styles';
import { type Side, useSwipe } from './useSwipe';

export { rowActions } from './rowActions';
export { SideButtonMetadata } from './SideButtonMetadata';

interface SideButtonsProps {
  readonly children: ReactNode;
  readonly leftButtons?: readonly SideButtonMetadata[];
  readonly rightButtons?: readonly SideButtonMetadata[];
  readonly theme: ThemeName;
}

const NONE: readonly SideButtonMetadata[] = [];

/** A row with buttons beyond its edges. A swipe slides them in over the content, and a swipe back hides them. */
export const SideButtons = withTheme(
  ({ children, leftButtons = NONE, rightButtons = NONE, theme }: SideButtonsProps) => {
    const styles = getStyles(theme);
    const { open, offsets, taps, swipes, focus, blur } = useSwipe({
      left: leftButtons.length,
      right: rightButtons.length,
    });

    const panel = (side: Side, buttons: readonly SideButtonMetadata[]) => {
      if (buttons.length === 0) return null;
      const width = buttons.length * ON_SWIPE_PERFORMED_THRESHOLD;
      const isHidden = Platform.OS !== 'web' && open !== side;
      return (
        <Animated.View
          onFocus={() => focus(side)}
          onBlur={blur}
          accessibilityElementsHidden={isHidden}
          importantForAccessibility={isHidden ? 'no-hide-descendants' : 'auto'}
          style={[styles[`${side}Panel`], { width, [side]: -width, transform: [{ translateX: offsets[side] }] }]}
        >
          {buttons.map(({ key, icon, label, onPress }) => (
            <SideButtonElement
              key={key}
              id={key}
              icon={icon}
              label={label}
              theme={theme}
              onPress={onPress}
              styles={styles}
            />
          ))}
        </Animated.View>
      );
    };

    return (
      <View style={styles.row} {...swipes}>
        {panel('left', leftButtons)}
        <View style={styles.content} {...taps}>
          {children}
        </View>
        {panel('right', rightButtons)}
      </View>
    );
  },
);
