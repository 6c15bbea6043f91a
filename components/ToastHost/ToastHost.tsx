import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { setToastHost, type Toast } from '../../base/utils/vantorToast';
import { useEdges } from '../layout/useEdges';
import { inBrowsers, say } from '../Text/spoken';
import { Touchable } from '../Touchables';
import { Fonts, Primary } from '../theme';

const styles = StyleSheet.create({
  place: { position: 'absolute', alignItems: 'center' },
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    maxWidth: 560,
    minHeight: 48,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: Primary.TolvaneGray2,
    backgroundColor: Primary.TolvaneBlack,
  },
  text: {
    flex: 1,
    paddingHorizontal: 12,
    paddingVertical: 8,
    textAlign: 'center',
    fontFamily: Fonts.Ondrea,
    fontSize: 15,
    color: Primary.TolvaneWhite,
  },
  button: { minWidth: 56, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontFamily: Fonts.OndreaBold, fontSize: 15, color: Primary.TolvaneWhite },
});

/** Shows the app's short messages at the top of the screen. A new message replaces the last one. */
export function ToastHost() {
  const [toast, setToast] = useState<Toast>();
  const shown = useRef<{ readonly toast: Toast; readonly timer: ReturnType<typeof setTimeout> }>(undefined);
  const { top, left, right } = useEdges();

  const close = useCallback(() => {
    const closed = shown.current;
    if (!closed) return;
    clearTimeout(closed.timer);
    shown.current = undefined;
    setToast(undefined);
    closed.toast.onClose?.();
  }, []);

  useEffect(() => {
    setToastHost((next) => {
      close();
      shown.current = { toast: next, timer: setTimeout(close, next.duration) };
      setToast(next);
      say(next.text);
      return () => {
        if (shown.current?.toast === next) close();
      };
    });
    return () => {
      setToastHost(undefined);
      clearTimeout(shown.current?.timer);
    };
  }, [close]);

  // Leaves the header's first button free, so that the user can go back without closing the message.
  return (
    <View
      style={[styles.place, { top: top + 4, left: left + 56, right: right + 8 }]}
      pointerEvents="box-none"
      role="alert"
      {...inBrowsers}
    >
      {toast && (
        <View style={styles.toast}>
          <Text style={styles.text}>{toast.text}</Text>
          {toast.withButton && (
            <Touchable style={styles.button} onPress={close}>
              <Text style={styles.buttonText}>OK</Text>
            </Touchable>
          )}
        </View>
      )}
    </View>
  );
}
