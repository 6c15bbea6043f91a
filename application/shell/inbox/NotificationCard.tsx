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

// Shows the plain text until the code for Markdown is loaded, which a browser without network cannot do.
const MarkdownMessage = lazyView(() => import('./MarkdownMessage'), PlainMessage);

/** The whole card reacts to a finger. It is no button, though: a screen reader would not find the links inside one. */
const onlyForFingers = { accessible: false, focusable: false, accessibilityRole: undefined } as const;

interface NotificationCardProps {
  /** Titles and messages may be keys of texts. */
  readonly title: string;
  readonly message: string;
  readonly notificationType?: string;
  readonly onPress: () => void;
  readonly onLongPress?: () => void;
  /** Screen readers offer this as an action, since their users cannot swipe. */
  readonly onDismiss?: () => void;
  /** Cuts the message after so many lines, unless it is Markdown. */
  readonly numberOfLines?: number;
  readonly styles?: CardStyleChanges;
  readonly createdDttm?: string;
}

/** One notification, as the inbox and the popups show it. */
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
