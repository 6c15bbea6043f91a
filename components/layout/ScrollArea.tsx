import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

interface ScrollAreaProps extends ScrollViewProps {
  readonly ref?: Ref<ScrollView>;
}

/** Can also be scrolled by the keyboard of a browser, even when it contains no button. Phones need no help for that. */
export const ScrollArea = (props: ScrollAreaProps) => <ScrollView tabIndex={0} {...props} />;
