import { useEffect, useRef, useState } from 'react';
import { Dimensions, Image, type LayoutRectangle, ScrollView, StyleSheet, View } from 'react-native';
import { t } from '../../../../../base/texts';
import { VantorIcon } from '../../../../../components/Icons';
import { Text } from '../../../../../components/Text';
import { Touchable } from '../../../../../components/Touchables';
import { Fonts, Primary } from '../../../../../components/theme';

interface ScrapPicturesCarouselProps {
  /** As base64. Empty if the picture is not loaded yet. */
  readonly pictures: readonly string[];
  /** Called when this picture comes into view. */
  readonly onShow: (index: number) => void;
}

/** After a press the slider moves for about this long. At first it still shows the old picture. */
const MOVING = 400;

const text = (key: string, slots?: Record<string, number>) => t(`ManagementCockpit.ScrapPictures.${key}`, slots);

/** Pictures side by side, each as wide as the screen. The user swipes through them. */
export function ScrapPicturesCarousel({ pictures, onShow }: ScrapPicturesCarouselProps) {
  const [{ width, height }, setSize] = useState<Pick<LayoutRectangle, 'width' | 'height'>>(() =>
    Dimensions.get('window'),
  );
  const slider = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(0);
  const movesUntil = useRef(0);

  const show = (index: number) => {
    if (index === current || !(index in pictures)) return;
    setCurrent(index);
    onShow(index);
  };
  const goTo = (index: number) => {
    show(index);
    movesUntil.current = Date.now() + MOVING;
    slider.current?.scrollTo({ x: index * width, animated: true });
  };

  // When the phone is turned, the picture in view stays the same.
  const shown = useRef(current);
  shown.current = current;
  useEffect(() => {
    slider.current?.scrollTo({ x: shown.current * width, animated: false });
  }, [width]);

  const arrow = (step: 1 | -1, icon: string, label: string) =>
    current + step in pictures && (
      <Touchable
        style={[styles.arrow, step === 1 ? styles.next : styles.previous]}
        accessibilityLabel={text(label)}
        onPress={() => goTo(current + step)}
      >
        <VantorIcon name={icon} size={26} style={styles.icon} />
      </Touchable>
    );
  return (
    <View style={styles.carousel} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      <ScrollView
        ref={slider}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          if (Date.now() > movesUntil.current) show(Math.round(nativeEvent.contentOffset.x / width));
        }}
      >
        {pictures.map((picture, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a picture is its place.
          <View key={index} style={{ width, height }}>
            {picture !== '' && (
              <Image
                source={{ uri: `data:image/jpeg;base64,${picture}` }}
                accessibilityLabel={text('Picture', { number: index + 1 })}
                resizeMode="contain"
                // These come from cameras. By itself Android would hold them in memory as large as they are.
                resizeMethod="resize"
                style={styles.picture}
              />
            )}
          </View>
        ))}
      </ScrollView>
      <Text style={styles.numeration}>{`${current + 1} / ${pictures.length}`}</Text>
      {arrow(-1, 'chevron-left1', 'Previous')}
      {arrow(1, 'chevron-right1', 'Next')}
    </View>
  );
}

/** This stays readable over a bright picture. */
const legible = { borderRadius: 5, backgroundColor: 'rgba(24, 24, 24, 0.6)' } as const;

const styles = StyleSheet.create({
  carousel: { flex: 1, backgroundColor: Primary.TolvaneGray1 },
  picture: { flex: 1, width: '100%' },
  numeration: {
    position: 'absolute',
    top: 2.5,
    right: 10,
    paddingHorizontal: 8,
    ...legible,
    fontFamily: Fonts.Ondrea,
    fontSize: 15,
    lineHeight: 22,
    color: Primary.TolvaneWhite,
  },
  arrow: {
    position: 'absolute',
    bottom: 24,
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    ...legible,
  },
  previous: { left: 10 },
  next: { right: 10 },
  icon: { color: Primary.TolvaneWhite },
});
