import { View } from 'react-native';
import { VantorIcon } from '../../../components/Icons';
import { Text } from '../../../components/Text';
import { HeaderStyles } from './styles';

export const HeaderTitle = ({ titleText }: { readonly titleText: string }) => (
  <View style={HeaderStyles.titleRow}>
    <VantorIcon name="tolmark" size={26} style={HeaderStyles.headerElements} />
    <Text role="heading" numberOfLines={1} style={HeaderStyles.titleText}>
      {titleText}
    </Text>
  </View>
);
