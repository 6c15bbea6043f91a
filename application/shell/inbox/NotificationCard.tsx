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

/** Takes a finger anywhere on the card, but is no button: that would hide the links in it from a screen reader. */
const onlyForFingers = { accessible: false, focusable: false, accessibilityRole: undefined } as const;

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
  const button = {
    accessibilityActions: onDismiss && [{ name: 'dismiss', label: t('Commons.Close') }],
    onAccessibilityAction: onDismiss,
    onPress,
    onLongPress,
  };
  const head = (
    <View style={styles.titleRow}>
      <Text numberOfLines={1} style={[styles.title, { flexShrink: 1 }]}>
        {t(title)}
      </Text>
      {time ? <Text style={[styles.title, { flexShrink: 0 }]}>{time}</Text> : null}
    </View>
  );
  if (hasMarkdown) {
    return (
      <Touchable {...onlyForFingers} style={styles.content} onPress={onPress} onLongPress={onLongPress}>
        <Touchable {...button}>{head}</Touchable>
        <MarkdownMessage message={text} styles={styles.markdown} />
      </Touchable>
    );
  }
  return (
    <Touchable {...button} style={styles.content}>
      {head}
      <Text numberOfLines={numberOfLines} style={styles.message}>
        {text}
      </Text>
    </Touchable>
  );
}
