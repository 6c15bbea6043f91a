import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { t } from '../../../../../base/texts';
import { VantorIcon } from '../../../../../components/Icons';
import { Touchable } from '../../../../../components/Touchables';
import { themedStyles, useTheme } from '../../../../../components/theme';

const getScrollStyles = themedStyles((colors) => ({
  frame: { flex: 1, backgroundColor: colors.primaryBackground },
  more: {
    position: 'absolute',
    top: 10,
    right: 0,
    width: 24,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
    backgroundColor: colors.hover,
  },
  icon: { color: colors.text },
}));

/** The part of the visible width that one press moves out of sight. */
const PAGE = 0.7;

interface SidewaysScrollProps {
  readonly width: number;
  readonly children: ReactNode;
}

/** The user moves the content sideways with a finger. An arrow says if there is more, which the edge may not show. */
export function SidewaysScroll({ width, children }: SidewaysScrollProps) {
  const styles = getScrollStyles(useTheme());
  const view = useRef<ScrollView>(null);
  const seen = useRef({ from: 0, size: width }).current;
  const [hasMore, setMore] = useState(false);
  const look = (change: Partial<typeof seen>) => {
    Object.assign(seen, change);
    setMore(seen.from + seen.size < width - 1);
  };
  return (
    <View style={styles.frame}>
      <ScrollView
        ref={view}
        horizontal
        bounces={false}
        scrollEventThrottle={50}
        onLayout={({ nativeEvent }) => look({ size: nativeEvent.layout.width })}
        onScroll={({ nativeEvent }) => look({ from: nativeEvent.contentOffset.x })}
      >
        <View style={{ width }}>{children}</View>
      </ScrollView>
      {hasMore && (
        <Touchable
          style={styles.more}
          accessibilityLabel={t('Commons.NextColumns')}
          onPress={() => view.current?.scrollTo({ x: seen.from + seen.size * PAGE, animated: true })}
        >
          <VantorIcon name="chevron-right1" size={15} style={styles.icon} />
        </Touchable>
      )}
    </View>
  );
}
