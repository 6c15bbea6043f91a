import { memo } from 'react';
import { View } from 'react-native';
import { t } from '../../base/texts';
import { rowActions, SideButtonMetadata, SideButtons } from '../SideButtons';
import { TouchableOpacityDebounce } from '../Touchables';
import type { ThemeName } from '../theme';
import { VantorCheckbox } from '../VantorCheckbox';
import { VantorIconButton } from '../VantorIconButton';
import { type Cell, sameCells } from './columns';
import { ListRowColumns } from './ListRowColumns';
import { getListStyles } from './styles';

/** The actions of a row. These functions never change, and always act on the row's current record. */
export interface RowActions {
  readonly press: () => void;
  readonly longPress: () => void;
  readonly check: () => void;
  readonly edit: () => void;
  readonly remove: () => void;
  readonly selectSection: () => void;
}

/** The look that all rows of a list share. */
export interface RowFace {
  readonly theme: ThemeName;
  readonly perRow: number;
  /** The room that a value needs beside its header, for the size of the user's texts. */
  readonly leastWidth: number;
  readonly showCheckboxes: boolean;
  readonly canPress: boolean;
  readonly canLongPress: boolean;
  readonly canEdit: boolean;
  readonly canDelete: boolean;
}

interface ListRowProps extends RowFace {
  readonly cells: readonly Cell[];
  readonly checked: boolean;
  readonly actions: RowActions;
  /** In a list with sections: a head, which can select its whole section, or an indented record of that section. */
  readonly section?: 'head' | 'child';
}

const sideButtons = ({ canEdit, canDelete, actions }: ListRowProps) => [
  ...(canEdit ? [new SideButtonMetadata('edit', 'edit1', actions.edit, t('Commons.Edit'))] : []),
  ...(canDelete ? [new SideButtonMetadata('delete', 'trashcan1', actions.remove, t('Commons.Delete'))] : []),
];

function Row(props: ListRowProps) {
  const { theme, perRow, leastWidth, cells, checked, showCheckboxes, canPress, canLongPress, actions, section } = props;
  const styles = getListStyles(theme);
  const buttons = sideButtons(props);
  const hasButtons = buttons.length > 0;
  const fields = {
    style: [hasButtons ? styles.opacitySwipeout : styles.opacity, section === 'child' && styles.child],
    children: <ListRowColumns cells={cells} perRow={perRow} theme={theme} leastWidth={leastWidth} />,
    ...rowActions(buttons),
  };

  const row = (
    <View style={hasButtons ? styles.viewSwipeout : styles.view}>
      {showCheckboxes && (
        <VantorCheckbox
          theme={theme}
          checked={checked}
          contentDescription={cells.map(({ text }) => text).join(' ')}
          onPress={actions.check}
          areaStyle={styles.checkBoxContainer}
        />
      )}
      {canPress || canLongPress ? (
        <TouchableOpacityDebounce
          onPress={canPress ? actions.press : undefined}
          onLongPress={canLongPress ? actions.longPress : undefined}
          {...fields}
        />
      ) : (
        <View accessible={hasButtons} {...fields} />
      )}
      {section === 'head' && (
        <VantorIconButton
          theme={theme}
          iconSource="view-list1"
          contentDescription={t('Commons.SelectAll')}
          onPress={actions.selectSection}
        />
      )}
    </View>
  );
  return hasButtons ? (
    <SideButtons theme={theme} rightButtons={buttons}>
      {row}
    </SideButtons>
  ) : (
    row
  );
}

/** Is only drawn again when something that it shows has changed. */
export const ListRow = memo(Row, ({ cells, ...before }, { cells: newCells, ...now }) => {
  const names = Object.keys(now) as (keyof typeof now)[];
  return sameCells(cells, newCells) && names.every((name) => before[name] === now[name]);
});
