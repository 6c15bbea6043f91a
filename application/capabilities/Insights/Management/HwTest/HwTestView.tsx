import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { t } from '../../../../../base/texts';
import { ScrollArea } from '../../../../../components/layout/ScrollArea';
import { Text } from '../../../../../components/Text';
import { Fonts, Primary } from '../../../../../components/theme';
import { VantorIconButton } from '../../../../../components/VantorIconButton';
import { useScreenTurn } from '../core/screenTurn';
import { ROWS, YEARS } from './sample';

const DAY = 60;
const PAGE = 2 * DAY;

/** The names of the columns. A press moves the days by a page. */
function Head() {
  const strip = useRef<ScrollView>(null);
  const [offset, setOffset] = useState(0);
  const [visible, setVisible] = useState(0);
  const [content, setContent] = useState(0);
  const end = Math.max(0, content - visible);
  const moveTo = (x: number) => () => {
    setOffset(x);
    strip.current?.scrollTo({ x, animated: false });
  };
  return (
    <View style={styles.head}>
      {['Site ID', 'Product Name', 'Repair Action'].map((title, column) => (
        <Text key={title} style={[styles.text, column === 2 ? styles.action : styles.name]}>
          {title}
        </Text>
      ))}
      <ScrollArea
        ref={strip}
        horizontal
        style={styles.strip}
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setVisible(nativeEvent.layout.width)}
        onContentSizeChange={setContent}
      >
        {YEARS.map(({ year, months }) => (
          <View key={year}>
            <Text style={styles.text}>{year}</Text>
            <View style={styles.line}>
              {months.map(({ name, days }) => (
                <View key={name}>
                  <Text style={styles.text}>{name}</Text>
                  <View style={styles.line}>
                    {days.map((day) => (
                      <Text key={day} style={[styles.text, styles.day]}>
                        {day}
                      </Text>
                    ))}
                  </View>
                </View>
              ))}
            </View>
          </View>
        ))}
      </ScrollArea>
      {offset > 0 && (
        <View style={[styles.arrow, { left: 0 }]}>
          <VantorIconButton
            theme="Light"
            iconSource="chevron-left1"
            contentDescription={t('Commons.PreviousColumns')}
            onPress={moveTo(offset - 2 * PAGE >= 0 ? offset - PAGE : 0)}
          />
        </View>
      )}
      {offset < end && (
        <View style={[styles.arrow, { right: 0 }]}>
          <VantorIconButton
            theme="Light"
            iconSource="chevron-right1"
            contentDescription={t('Commons.NextColumns')}
            onPress={moveTo(offset + 2 * PAGE <= end ? offset + PAGE : end)}
          />
        </View>
      )}
    </View>
  );
}

/** A trial of a grid of sites and days, with samples. */
export default function HwTestView() {
  useScreenTurn('free');
  return (
    <ScrollArea style={styles.screen} stickyHeaderIndices={[1]}>
      <Text style={[styles.text, styles.filter]}>FILTER CONTAINER</Text>
      <Head />
      {ROWS.map(({ siteId, productName, repairs }, row) => (
        // The head of the grid counts as its first record.
        <View key={siteId} style={[styles.line, row % 2 === 0 && styles.odd]}>
          <Text style={[styles.text, styles.name]}>{siteId}</Text>
          <Text style={[styles.text, styles.name]}>{productName}</Text>
          <View style={styles.repairs}>
            {repairs.map(({ repairAction, color, eventDates }) => (
              <View key={repairAction} style={styles.line}>
                <View style={[styles.action, styles.square]}>
                  <View
                    accessible
                    role="img"
                    aria-label={repairAction}
                    style={{ width: 16, height: 16, backgroundColor: color }}
                  />
                </View>
                <ScrollArea horizontal showsHorizontalScrollIndicator={false}>
                  {eventDates.map(({ date, count }) => (
                    <Text key={date} style={[styles.text, styles.day]}>
                      {count}
                    </Text>
                  ))}
                </ScrollArea>
              </View>
            ))}
          </View>
        </View>
      ))}
    </ScrollArea>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#ffffff' },
  filter: { padding: 16 },
  head: { flexDirection: 'row', alignItems: 'flex-end', backgroundColor: '#ffffff' },
  line: { flexDirection: 'row', alignItems: 'center' },
  odd: { backgroundColor: '#f1f1f1' },
  text: { paddingVertical: 4, fontFamily: Fonts.Ondrea, fontSize: 13, lineHeight: 17, color: Primary.TolvaneGray1 },
  name: { width: 120, flexShrink: 0, paddingHorizontal: 8 },
  action: { width: 60, flexShrink: 0 },
  strip: { flex: 1 },
  square: { alignItems: 'center' },
  repairs: { flex: 1 },
  day: { width: DAY },
  arrow: { position: 'absolute', top: 0 },
});
