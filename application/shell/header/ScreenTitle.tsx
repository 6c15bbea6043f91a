import { createContext, type ReactNode, type Ref, use } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** By this, the header finds the title, also where the screen brings its own. */
export const TitleRef = createContext<Ref<View>>(null);

interface ScreenTitleProps {
  readonly title: string | undefined;
  readonly children: ReactNode;
  readonly style: StyleProp<ViewStyle>;
}

/** The place of a title. Screen readers take all of it for one heading. */
export const ScreenTitle = ({ title, ...place }: ScreenTitleProps) => (
  <View ref={use(TitleRef)} accessible role="heading" aria-label={title} {...place} />
);
