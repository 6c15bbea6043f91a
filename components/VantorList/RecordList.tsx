import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { Fragment, type ReactElement, type Ref, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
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
  /** Draws the whole row instead of the columns. */
  customElementRenderer?(record: Item): ReactElement | null;
  /** Not used: the engine decides itself how many rows it draws. */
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

/** Rows up to this many points beyond the visible ones are drawn, too, so that quick scrolling shows no gaps. */
const DRAW_DISTANCE = 600;

/** Of a value beside its header, at the usual text size. */
const LEAST_WIDTH = 100;

// Otherwise the list would stay where it is when new records come in at the top, and hide them.
const STAY = { disabled: true };

/** The engine of the kit's lists. It only draws the rows around the visible ones, and again when they change. */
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
  const leastWidth = LEAST_WIDTH * useWindowDimensions().fontScale;
  const perRow = columnsPerRow({ propertiesArray, numberOfColumns, columnizeThreshold });
  const canPress = Boolean(onPress);
  const canLongPress = Boolean(onLongPress);
  const canEdit = Boolean(editAction);
  const canDelete = Boolean(deleteAction);
  const face = useMemo<RowFace>(
    () => ({ theme, perRow, leastWidth, showCheckboxes, canPress, canLongPress, canEdit, canDelete }),
    [theme, perRow, leastWidth, showCheckboxes, canPress, canLongPress, canEdit, canDelete],
  );

  // The engine draws new records with the rows of old ones. This key gives each record its own row: an open side
  // button, or the guard against double presses, must not pass to another record. The engine itself gets no keys,
  // because it would leave out records with the same one.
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
      // Lets the keyboard of a browser scroll the list, as in a `ScrollArea`.
      tabIndex={0}
      ref={innerListRef}
      data={data}
      renderItem={renderItem}
      drawDistance={DRAW_DISTANCE}
      maintainVisibleContentPosition={STAY}
      ItemSeparatorComponent={Separator}
      CellRendererComponent={RowCell}
      // A press on a row counts at once, also while the keyboard is open.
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
