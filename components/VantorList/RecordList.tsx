import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { Fragment, type ReactElement, type Ref, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { isFunction } from '../../base/utils/CallbackUtil';
import { type ThemeName, useTheme } from '../theme';
import { type ColumnProps, columnsPerRow } from './columns';
import type { RowFace } from './ListRow';
import { type RecordHandlers, RecordRow } from './RecordRow';
import { RowCell } from './RowCell';
import { refreshProps } from './refresh';
import { getListStyles } from './styles';

type PlatformListProps<Item> = Omit<
  FlashListProps<Item>,
  'data' | 'renderItem' | 'keyExtractor' | 'refreshing' | 'onRefresh' | 'numColumns'
>;

export interface VantorListProps<Item extends object>
  extends ColumnProps<Item>,
    RecordHandlers<Item>,
    PlatformListProps<Item> {
  readonly data: readonly Item[];
  keyExtractor?(record: Item, index: number): string;
  readonly refreshing?: boolean | number;
  readonly onRefresh?: () => void;
  readonly showCheckboxes?: boolean;
  /** Draws every row instead of the columns. */
  customElementRenderer?(record: Item): ReactElement | null;
  /** The engine works out by itself how many rows it draws first and ahead. */
  readonly initialNumToRender?: number;
  readonly scrollRenderAheadDistance?: number;
  readonly itemSeparatorStyle?: StyleProp<ViewStyle>;
  readonly innerListRef?: Ref<FlashListRef<Item>>;
  readonly selectedItems?: unknown;
  readonly theme?: ThemeName | '';
}

interface RecordListProps<Item extends object> extends VantorListProps<Item> {
  readonly withSections: boolean;
}

/** How far beyond the visible rows others stand ready, in points: far enough for a quick thumb. */
const DRAW_DISTANCE = 600;

// New records at the top must show at the top, not push what is there out of sight.
const STAY = { disabled: true };

/** The engine of the kit's lists: only the rows around the visible ones exist, and a row redraws when it must. */
export function RecordList<Item extends object>({
  data,
  keyExtractor,
  refreshing = false,
  onRefresh,
  onPress,
  onLongPress,
  showCheckboxes = false,
  onPressCheckbox,
  propertiesArray,
  propertiesNames,
  numberOfColumns,
  columnizeThreshold,
  formattedValues,
  editAction,
  deleteAction,
  onSelectAllForSectionButtonPress,
  customElementRenderer,
  initialNumToRender: _initialNumToRender,
  scrollRenderAheadDistance: _scrollRenderAheadDistance,
  itemSeparatorStyle,
  innerListRef,
  selectedItems: _selectedItems,
  theme: givenTheme,
  withSections,
  ...others
}: RecordListProps<Item>) {
  const theme = useTheme(givenTheme);
  const styles = getListStyles(theme);

  const handlers = useRef<RecordHandlers<Item>>({});
  useLayoutEffect(() => {
    handlers.current = {
      onPress,
      onLongPress,
      onPressCheckbox,
      editAction,
      deleteAction,
      onSelectAllForSectionButtonPress,
    };
  });

  const columns = useMemo<ColumnProps<Item>>(
    () => ({ propertiesArray, propertiesNames, formattedValues }),
    [propertiesArray, propertiesNames, formattedValues],
  );
  const perRow = columnsPerRow({ propertiesArray, numberOfColumns, columnizeThreshold });
  const canPress = Boolean(onPress);
  const canLongPress = Boolean(onLongPress);
  const canEdit = Boolean(editAction);
  const canDelete = Boolean(deleteAction);
  const face = useMemo<RowFace>(
    () => ({ theme, perRow, showCheckboxes, canPress, canLongPress, canEdit, canDelete }),
    [theme, perRow, showCheckboxes, canPress, canLongPress, canEdit, canDelete],
  );

  // The engine draws a new record with the row that another one has left. The key gives each record a row of its own,
  // so that neither an open side button nor the guard against double presses passes from one record to the next.
  // The engine itself gets no keys: it would leave out records that share one.
  const renderItem = useCallback(
    ({ item, index }: { readonly item: Item; readonly index: number }) => (
      <Fragment key={keyExtractor?.(item, index) ?? index}>
        {isFunction(customElementRenderer) ? (
          customElementRenderer(item)
        ) : (
          <RecordRow record={item} columns={columns} face={face} handlers={handlers} withSections={withSections} />
        )}
      </Fragment>
    ),
    [keyExtractor, customElementRenderer, columns, face, withSections],
  );
  const Separator = useCallback(
    () => <View style={itemSeparatorStyle ?? styles.separator} />,
    [itemSeparatorStyle, styles],
  );

  return (
    <FlashList
      ref={innerListRef}
      data={data}
      renderItem={renderItem}
      drawDistance={DRAW_DISTANCE}
      maintainVisibleContentPosition={STAY}
      ItemSeparatorComponent={Separator}
      CellRendererComponent={RowCell}
      // A press on a row works at once, also while the keyboard of a search is open.
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      style={styles.list}
      {...others}
      {...(onRefresh &&
        refreshProps({
          theme,
          refreshing: Boolean(refreshing),
          onRefresh,
          ListHeaderComponent: others.ListHeaderComponent,
        }))}
    />
  );
}
