import type { ComponentProps } from 'react';
import { lazy, Suspense } from 'react';
import { View } from 'react-native';

const Icon = lazy(() => import('@expo/vector-icons/FontAwesome'));

export type FontAwesomeName = ComponentProps<typeof Icon>['name'];

/** A glyph of the public Font Awesome set, whose font is fetched when the first one is drawn. */
export const FontAwesomeIcon = ({ size = 20, ...others }: ComponentProps<typeof Icon>) => (
  <Suspense fallback={<View style={{ width: size, height: size }} />}>
    <Icon size={size} {...others} />
  </Suspense>
);
