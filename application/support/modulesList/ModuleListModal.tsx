import { useState } from 'react';
import { KeyboardAvoidingView, Pressable, ScrollView, View } from 'react-native';
import { t } from '../../../base/texts';
import { Text } from '../../../components/Text';
import { useSpoken } from '../../../components/Text/spoken';
import { type ThemeName, withTheme } from '../../../components/theme';
import { VantorButton } from '../../../components/VantorButton';
import { getModalStyles } from './styles';

interface ModuleListModalProps {
  readonly theme: ThemeName;
  readonly title: string;
  readonly text: string;
  readonly isModalVisible: boolean;
}

/**
 * A message over the screen. It is part of the screen and no window of the platform, because a phone shows only one of
 * those at a time, and a question may need it.
 */
export const ModuleListModal = withTheme(({ theme, title, text, isModalVisible }: ModuleListModalProps) => {
  const [isVisible, setIsVisible] = useState(isModalVisible);
  useSpoken(isVisible ? text : '');
  if (!isVisible) return null;
  const styles = getModalStyles(theme);
  const close = () => setIsVisible(false);
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.place}>
      <Pressable style={styles.backdrop} aria-hidden focusable={false} onPress={close} />
      <View
        collapsable={false}
        style={styles.window}
        role="alertdialog"
        aria-label={title}
        accessibilityViewIsModal
        onAccessibilityEscape={close}
      >
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <ScrollView style={styles.body}>
          <Text style={styles.text}>{text}</Text>
        </ScrollView>
        <View style={styles.footer}>
          <VantorButton text={t('Commons.Close')} action={close} />
        </View>
      </View>
    </KeyboardAvoidingView>
  );
});
