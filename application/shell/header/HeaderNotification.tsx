import { ScrollView, View } from 'react-native';
import { useSlice } from '../../../base/hooks';
import { Text } from '../../../components/Text';
import { headerSlice } from './slice';
import { briefNoticeStyles, noticeStyles } from './styles';

/** One line under the header that any part of the app can fill. */
export function HeaderNotification() {
  const { text, type, isBrief } = useSlice(headerSlice);
  // Good news ends by itself, also where nobody has said when.
  const all = isBrief || type === 'success' || type === 'information' ? briefNoticeStyles : noticeStyles;
  const styles = all[type] ?? all.success;
  // Screen readers read out what changes in a place that was there before.
  return (
    <View role="status" aria-live="polite">
      {text ? (
        <View style={styles.view}>
          <ScrollView horizontal showsHorizontalScrollIndicator={false}>
            <Text numberOfLines={1} style={styles.text}>
              {text}
            </Text>
          </ScrollView>
        </View>
      ) : null}
    </View>
  );
}
