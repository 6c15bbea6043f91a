import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

interface ScrollAreaProps extends ScrollViewProps {
  readonly ref?: Ref<ScrollView>;
}

/** In a browser a keyboard scrolls it, too, also where it holds nothing to press. Phones do so by themselves. */
export const ScrollArea = (props: ScrollAreaProps) => <ScrollView tabIndex={0} {...props} />;
