import { t } from '../../base/texts';
import { VantorIcon } from '../Icons';
import { rowActions, SideButtonMetadata, SideButtons } from '../SideButtons';
import { Text } from '../Text';
import { Touchable } from '../Touchables';
import type { ThemeName } from '../theme';
import { getCollapsingListStyles } from './styles';

interface CollapsingListRowProps {
  readonly theme: ThemeName;
  readonly position: number;
  readonly item: string;
  readonly onPress: () => void;
  readonly onDelete: () => void;
}

export function CollapsingListRow({ theme, position, item, onPress, onDelete }: CollapsingListRowProps) {
  const styles = getCollapsingListStyles(theme);
  const buttons = [new SideButtonMetadata('delete', 'trashcan1', onDelete, t('Commons.Delete'))];
  return (
    <SideButtons theme={theme} rightButtons={buttons}>
      <Touchable {...rowActions(buttons)} onPress={onPress} style={styles.row}>
        <Text style={styles.rowText}>{`${position}. ${item}`}</Text>
        <VantorIcon name="more" size={15} style={styles.rowIcon} />
      </Touchable>
    </SideButtons>
  );
}
