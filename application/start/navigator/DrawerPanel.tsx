import { useDrawerStatus } from '@react-navigation/drawer';
import { type ReactNode, useEffect, useRef } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';

const isBrowser = Platform.OS === 'web';

/** Only browsers have it. */
declare const document: { readonly activeElement: { focus(): void } | null };

const styles = StyleSheet.create({
  panel: { flex: 1, ...(isBrowser && ({ outlineWidth: 0 } as ViewStyle)) },
  // Hide it only after the drawer has slid out.
  closed: isBrowser ? ({ visibility: 'hidden', transition: 'visibility 0.3s' } as ViewStyle) : {},
});

/**
 * The drawer's content. In a browser a closed drawer is beside the window, where keyboard and screen reader reach it.
 */
export function DrawerPanel({ children }: { readonly children: ReactNode }) {
  const isOpen = useDrawerStatus() === 'open';
  const panel = useRef<View>(null);
  useEffect(() => {
    if (!isOpen || !isBrowser) return undefined;
    const opener = document.activeElement;
    panel.current?.focus();
    return () => opener?.focus();
  }, [isOpen]);
  return (
    <View ref={panel} tabIndex={-1} style={[styles.panel, !isOpen && styles.closed]}>
      {children}
    </View>
  );
}
