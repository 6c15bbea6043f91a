import { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { t } from '../../../../../base/texts';
import { VantorIcon } from '../../../../../components/Icons';
import { themedStyles, useTheme } from '../../../../../components/theme';

const getButtonStyles = themedStyles((colors) => ({
  half: { position: 'absolute', top: 0, bottom: 0, width: '50%' },
  left: { left: 0 },
  right: { right: 0 },
  face: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: colors.hover },
  /** Hides the title below the arrow, which would cross it. */
  edge: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    paddingHorizontal: 3,
    backgroundColor: colors.primaryBackground,
  },
  icon: { color: colors.text },
}));

interface ScrollButtonProps {
  readonly side: 'left' | 'right';
  readonly onPress: () => void;
}

/** Lies over one half of the titles. A press moves the columns that way. */
export function ScrollButton({ side, onPress }: ScrollButtonProps) {
  const styles = getButtonStyles(useTheme());
  const [isPressed, setPressed] = useState(false);
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    Animated.timing(opacity, { toValue: isPressed ? 0.8 : 0, duration: 200, useNativeDriver: false }).start();
  }, [opacity, isPressed]);
  return (
    <Pressable
      role="button"
      aria-label={t(side === 'left' ? 'Commons.PreviousColumns' : 'Commons.NextColumns')}
      style={[styles.half, styles[side]]}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      onPress={onPress}
    >
      <Animated.View style={[styles.face, { opacity }]} />
      <View style={[styles.edge, styles[side]]}>
        <VantorIcon name={`chevron-${side}1`} size={17} style={styles.icon} />
      </View>
    </Pressable>
  );
}
