import { type ReactNode, useId, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../Text';
import { useSpoken } from '../Text/spoken';
import { CommonColors } from '../theme';
import { type Messages, messageText } from './messageText';
import { VerdictContext } from './verdict';
import { covered, FieldPress } from './wholePress';

interface FieldFrameProps {
  readonly children: ReactNode;
  readonly sectionStyle: StyleProp<ViewStyle>;
  readonly invalidStyle?: StyleProp<ViewStyle>;
  readonly isInvalid?: boolean;
  /** The caller's style, which replaces the frame's own. */
  readonly style?: StyleProp<ViewStyle>;
  readonly messages?: Messages;
  readonly messageStyle?: StyleProp<TextStyle>;
  /** Makes the whole field one button. */
  readonly onWholePress?: () => void;
  readonly description?: string;
}

/** The frame around a text field and its icons. An invalid field has its message below. */
export function FieldFrame(props: FieldFrameProps) {
  const { children, sectionStyle, invalidStyle, style, messageStyle, onWholePress, description } = props;
  const { isInvalid = false, messages } = props;
  const [isFocused, setFocused] = useState(false);
  const message = isInvalid ? messageText(messages) : '';
  // Many fields of a new form may lack something. Only the one that the user is in speaks of it by itself.
  const spoken = useSpoken(isFocused ? message : '');
  const verdict = { isInvalid, message, messageId: useId() };
  const section = (
    <View
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      {...(onWholePress && covered)}
      style={[sectionStyle, isFocused && styles.focused, isInvalid && invalidStyle, style]}
    >
      {children}
    </View>
  );
  return (
    <View style={styles.field}>
      <VerdictContext value={verdict}>
        {onWholePress ? (
          <FieldPress onPress={onWholePress} accessibilityLabel={description}>
            {section}
          </FieldPress>
        ) : (
          section
        )}
      </VerdictContext>
      {message !== '' && (
        <Text id={verdict.messageId} {...spoken} style={messageStyle}>
          {message}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch' },
  focused: { borderColor: CommonColors.buttonPrimary },
});
