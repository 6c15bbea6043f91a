import type Icon from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { lazyView } from '../../base/lazyView';

type Props = ComponentProps<typeof Icon>;

export type FontAwesomeName = Props['name'];

const LoadedIcon = lazyView<Props>(
  () => import('@expo/vector-icons/FontAwesome'),
  ({ size }) => <View style={{ width: size, height: size }} />,
);

/** An icon from Font Awesome. The font is loaded with the first one. */
export const FontAwesomeIcon = ({ size = 20, ...others }: Props) => <LoadedIcon size={size} {...others} />;
