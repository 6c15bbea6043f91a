import { type ReactNode, type RefObject, useRef } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { ScrollArea } from '../layout/ScrollArea';
import { ScrollRoom } from '../layout/ScrollRoom';
import { useUncovering } from '../layout/useUncovering';
import { getStyledContentStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';

export interface VantorStyledContentProps {
  readonly theme: ThemeName;
  readonly children: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
  readonly contentContainerStyle?: StyleProp<ViewStyle>;
  /** Scrolls to the end whenever the height of the content changes. For a screen that has something important there. */
  readonly showsEnd?: boolean;
}

const layout = StyleSheet.create({ area: { flex: 1 } });

/** The scrolling part of a screen. A long list scrolls by itself, so put it into a `VantorStyledContainer`. */
export const VantorStyledContent = withTheme((props: VantorStyledContentProps) => {
  const { theme, children, style, contentContainerStyle, showsEnd } = props;
  const area = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const uncover = useUncovering(area, content);
  return (
    <ScrollRoom>
      <ScrollArea
        ref={area}
        innerViewRef={content as RefObject<View>}
        onContentSizeChange={() => {
          if (showsEnd) area.current?.scrollToEnd();
          uncover();
        }}
        onFocus={uncover}
        style={[layout.area, getStyledContentStyles(theme).content, style]}
        contentContainerStyle={contentContainerStyle}
        // A press on a button counts at once, also while the keyboard is open.
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollArea>
    </ScrollRoom>
  );
});
