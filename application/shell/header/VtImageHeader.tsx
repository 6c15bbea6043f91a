import { View } from 'react-native';
import type { HeaderProps } from '../../../base/navigation';
import { useEdges } from '../../../components/layout/useEdges';
import { onControls, Text } from '../../../components/Text';
import { HeaderNotification } from './HeaderNotification';
import { ScreenTitle, TitleRef } from './ScreenTitle';
import { HeaderStyles } from './styles';
import { useHeaderRoom } from './useHeaderRoom';
import { useLeadToTitle } from './useLeadToTitle';

/** The header of every screen, with the notice bar under it. */
export function VtImageHeader(props: HeaderProps) {
  const { title, headerTitle, headerLeft, headerRight, headerStyle, headerTitleStyle } = props;
  const { top, left, right } = useEdges();
  const place = useLeadToTitle(props.navigation);
  const takeRoom = useHeaderRoom(props.navigation);
  return (
    <View onLayout={takeRoom}>
      <View style={[HeaderStyles.bar, headerStyle, { paddingTop: top, paddingLeft: left, paddingRight: right }]}>
        <View style={HeaderStyles.side}>{headerLeft}</View>
        <TitleRef value={place}>
          {headerTitle ?? (
            <ScreenTitle title={title} style={HeaderStyles.titlePlace}>
              <Text {...onControls} numberOfLines={2} style={headerTitleStyle}>
                {title}
              </Text>
            </ScreenTitle>
          )}
        </TitleRef>
        <View style={HeaderStyles.side}>{headerRight}</View>
      </View>
      <HeaderNotification />
    </View>
  );
}
