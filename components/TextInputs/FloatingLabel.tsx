import { useEffect, useState } from 'react';
import { Animated, Platform, type StyleProp, type TextStyle } from 'react-native';
import { onControls } from '../Text';
import { Fonts, type ThemeName, themedStyles } from '../theme';

interface FloatingLabelProps {
  readonly theme: ThemeName;
  readonly text: string;
  /** True: small, above the text. False: inside the field, like a placeholder. */
  readonly isUp: boolean;
  readonly style?: StyleProp<TextStyle>;
}

/** The name of a field. It moves up to make room for the text. Screen readers get the name from the field itself. */
export function FloatingLabel({ theme, text, isUp, style }: FloatingLabelProps) {
  const [place] = useState(() => new Animated.Value(isUp ? 1 : 0));
  useEffect(() => {
    Animated.timing(place, { toValue: isUp ? 1 : 0, duration: 120, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [place, isUp]);
  const between = (down: number, up: number) => place.interpolate({ inputRange: [0, 1], outputRange: [down, up] });
  return (
    <Animated.Text
      aria-hidden
      importantForAccessibility="no"
      numberOfLines={1}
      {...onControls}
      style={[
        getStyles(theme).label,
        { transform: [{ translateY: between(0, -12) }, { scale: between(1, 0.75) }] },
        style,
      ]}
    >
      {text}
    </Animated.Text>
  );
}

const getStyles = themedStyles((colors) => ({
  label: {
    position: 'absolute',
    top: 14,
    left: 12,
    right: 12,
    fontFamily: Fonts.Ondrea,
    // No line height: Android would enlarge it beyond the letters, and push the label onto the text.
    fontSize: 15,
    color: colors.text,
    opacity: 0.7,
    transformOrigin: 'left center',
    pointerEvents: 'none',
  },
}));
