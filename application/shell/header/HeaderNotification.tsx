import { ScrollView, View } from 'react-native';
import { useSlice } from '../../../base/hooks';
import { Text } from '../../../components/Text';
import { headerSlice } from './slice';
import { noticeStyles } from './styles';

/** One line under the header that any part of the app can fill. */
export function HeaderNotification() {
  const { text, type } = useSlice(headerSlice);
  const styles = noticeStyles[type] ?? noticeStyles.success;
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
