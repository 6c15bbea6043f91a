import { createContext, type ReactNode, type Ref, use } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** The header hands it to the title that it shows, which may be the screen's own, and then finds the title by it. */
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
