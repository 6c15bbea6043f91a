import { View } from 'react-native';
import type { MenuItem } from '../../../base/capabilities/MenuItem';
import type { Navigation } from '../../../base/navigation';
import { VantorIcon } from '../../../components/Icons';
import { Text } from '../../../components/Text';
import { Touchable, TouchableOpacityDebounce } from '../../../components/Touchables';
import { prepareHamburgerNavigationItemOnPress } from './itemPress';
import type { getDrawerMenuStyles } from './styles';

interface RowProps {
  readonly nav: Navigation;
  readonly style: ReturnType<typeof getDrawerMenuStyles>;
}

const LONGEST_DESCRIPTION = 37;

const DrawerMenuSubItem = ({ item, nav, style }: RowProps & { readonly item: MenuItem }) => (
  <Touchable
    testID={item.VantorGuid}
    style={style.subItem}
    onPress={() => prepareHamburgerNavigationItemOnPress(nav, item)}
  >
    <Text style={style.subText}>{item.title}</Text>
  </Touchable>
);

const DrawerMenuSubSection = ({ subSection, nav, style }: RowProps & { readonly subSection: MenuItem }) => (
  <>
    <Touchable
      testID={subSection.VantorGuid}
      style={style.subSection}
      onPress={() => prepareHamburgerNavigationItemOnPress(nav, subSection)}
    >
      <VantorIcon name="more1" size={16} style={style.icon} />
      <Text style={style.subText}>{subSection.title}</Text>
    </Touchable>
    {subSection.items?.map((item) => (
      <DrawerMenuSubItem key={item.title} item={item} nav={nav} style={style} />
    ))}
  </>
);

export function DrawerMenuSection({ section, nav, style }: RowProps & { readonly section: MenuItem }) {
  const { VantorGuid, sectionTitle, sectionDescription = '', sectionIcon = '', subsections, hideSubItems } = section;
  const description = sectionDescription.trim().slice(0, LONGEST_DESCRIPTION);
  return (
    <View>
      <TouchableOpacityDebounce
        testID={VantorGuid}
        style={style.section}
        onPress={() => prepareHamburgerNavigationItemOnPress(nav, section)}
      >
        <VantorIcon name={sectionIcon} size={22} style={style.icon} />
        <View style={style.sectionTexts}>
          <Text numberOfLines={2} style={style.sectionText}>
            {sectionTitle}
          </Text>
          {description ? <Text style={style.sectionDescription}>{description}</Text> : null}
        </View>
      </TouchableOpacityDebounce>
      {hideSubItems
        ? null
        : subsections?.map((subSection) => (
            <DrawerMenuSubSection key={subSection.title} subSection={subSection} nav={nav} style={style} />
          ))}
    </View>
  );
}
