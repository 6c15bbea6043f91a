import { ScrollView, View } from 'react-native';
import { useSlice } from '../../../base/hooks';
import { Text } from '../../../components/Text';
import { inBrowsers } from '../../../components/Text/spoken';
import { headerSlice } from './slice';
import { briefNoticeStyles, noticeStyles } from './styles';

/** One line under the header. Every part of the app can show its notices there. */
export function HeaderNotification() {
  const { text, type, isBrief } = useSlice(headerSlice);
  // Good news disappears by itself, even when the caller has not said so.
  const isOverHeader = isBrief || type === 'success' || type === 'information';
  const all = isOverHeader ? briefNoticeStyles : noticeStyles;
  const styles = all[type] ?? all.success;
  // Keep the outer view: screen readers only announce a change within a view that was there before.
  return (
    <View role="status" {...inBrowsers}>
      {text ? (
        <View style={styles.view}>
          <ScrollView horizontal showsHorizontalScrollIndicator={false}>
            <Text numberOfLines={1} maxFontSizeMultiplier={isOverHeader ? 1 : undefined} style={styles.text}>
              {text}
            </Text>
          </ScrollView>
        </View>
      ) : null}
    </View>
  );
}
