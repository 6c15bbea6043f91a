import { useMemo } from 'react';
import { View } from 'react-native';
import { lazyView } from '../../../base/lazyView';
import { t } from '../../../base/texts';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchables';
import { type CardStyleChanges, type CardStyles, cardStyles } from './cardStyles';
import { isMarkdown } from './isMarkdown';
import { relativeTime } from './relativeTime';

interface MessageProps {
  readonly message: string;
  readonly styles: CardStyles['markdown'];
}

const PlainMessage = ({ message, styles }: MessageProps) => <Text style={styles.text}>{message}</Text>;

// Until its code is there, or where a browser has lost the network, the message stands there with its signs.
const MarkdownMessage = lazyView(() => import('./MarkdownMessage'), PlainMessage);

interface NotificationCardProps {
  /** Titles and messages may be keys of the app's texts. */
  readonly title: string;
  readonly message: string;
  readonly notificationType?: string;
  readonly onPress: () => void;
  readonly onLongPress?: () => void;
  /** Offered by screen readers where others swipe. */
  readonly onDismiss?: () => void;
  /** Of the message, unless it is Markdown. */
  readonly numberOfLines?: number;
  readonly styles?: CardStyleChanges;
  readonly createdDttm?: string;
}

/** One notification, in the inbox as well as over the screens. */
export function NotificationCard({
  title,
  message,
  notificationType,
  onPress,
  onLongPress,
  onDismiss,
  numberOfLines,
  styles: changes,
  createdDttm = '',
}: NotificationCardProps) {
  const styles = useMemo(() => cardStyles(notificationType, changes), [notificationType, changes]);
  const hasMarkdown = useMemo(() => isMarkdown(message), [message]);
  const time = useMemo(() => relativeTime(createdDttm), [createdDttm]);
  const text = t(message);
  return (
    <Touchable
      style={styles.content}
      accessibilityActions={onDismiss && [{ name: 'dismiss', label: t('Commons.Close') }]}
      onAccessibilityAction={onDismiss}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      <View style={styles.titleRow}>
        <Text numberOfLines={1} style={[styles.title, { flexShrink: 1 }]}>
          {t(title)}
        </Text>
        {time ? <Text style={[styles.title, { flexShrink: 0 }]}>{time}</Text> : null}
      </View>
      {hasMarkdown ? (
        <MarkdownMessage message={text} styles={styles.markdown} />
      ) : (
        <Text numberOfLines={numberOfLines} style={styles.message}>
          {text}
        </Text>
      )}
    </Touchable>
  );
}
