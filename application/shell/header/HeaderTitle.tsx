import { VantorIcon } from '../../../components/Icons';
import { onControls, Text } from '../../../components/Text';
import { ScreenTitle } from './ScreenTitle';
import { HeaderStyles } from './styles';

export const HeaderTitle = ({ titleText }: { readonly titleText: string }) => (
  <ScreenTitle title={titleText} style={HeaderStyles.titleRow}>
    <VantorIcon name="tolmark" size={24} style={HeaderStyles.headerElements} />
    <Text {...onControls} numberOfLines={1} style={HeaderStyles.titleText}>
      {titleText}
    </Text>
  </ScreenTitle>
);
