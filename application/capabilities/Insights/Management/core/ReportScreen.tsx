import type { UnknownAction } from '@reduxjs/toolkit';
import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, StyleSheet, View } from 'react-native';
import { useAppDispatch } from '../../../../../base/hooks';
import type { AppThunk } from '../../../../../base/store';
import { t } from '../../../../../base/texts';
import { LoadingOverlay } from '../../../../../components/LoadingOverlay';
import { ScrollToTopButton } from '../../../../../components/ScrollToTopButton';
import { VantorFooterButton } from '../../../../../components/VantorFooterButton';
import { VantorFormLabel } from '../../../../../components/VantorFormLabel';
import { VantorList } from '../../../../../components/VantorList';
import { VantorStyledContainer } from '../../../../../components/VantorStyledContainer';
import { VantorStyledFooter } from '../../../../../components/VantorStyledFooter';
import { useOpening } from '../../../../frame/slices/useOpening';
import { NoResultsFound } from './NoResultsFound';
import { ReportFailure } from './ReportFailure';
import type { ReportState } from './reportState';

interface ReportScreenProps<Row extends object> {
  /** The fields of the search. */
  readonly panel: ReactNode;
  /** Stays in view when the screen moves to the table. */
  readonly summary?: ReactNode;
  /** The lines of the table, including its heads. */
  readonly rows: readonly Row[];
  readonly drawRow: (row: Row) => ReactElement;
  /** Explains the table. Without this, the table has no title. */
  readonly explainTable?: () => void;
  /** The first row stays in view while the others scroll. */
  readonly hasFixedHead?: boolean;
  readonly slice: { readonly name: string };
  /** The state of the slice. */
  readonly report: ReportState<object, unknown>;
  readonly canSearch: boolean;
  /** So far down, a button leads back to the search. */
  readonly far?: number;
  readonly actions: ReportActions;
  /** The screen begins with this. Without it, it begins by loading the user's customers. */
  readonly firstAction?: () => AppThunk<unknown>;
}

/** The actions that every report has. */
interface ReportActions {
  /** Loads what the search needs. */
  readonly PopulateCustomer: () => AppThunk<unknown>;
  readonly submitSearch: () => AppThunk<unknown>;
  /** Empties the search and its table. */
  readonly clearSearch: () => AppThunk;
  /** Leaves nothing behind for the next time the report is opened. */
  readonly ClearNffData: () => AppThunk;
  readonly scrollToTable: (isWanted: boolean) => UnknownAction;
}

/** The rows need this time to be drawn. */
const BEFORE_SCROLLING = 300;
const FIRST = [0];
/** Browsers have no native animations, and would warn of them. */
const FIXED_HEAD = { useNativeDriver: Platform.OS !== 'web' };
/** How much of the search stays in view above the table. */
const REST = 50;

/** A report: a search, and below it the table with the results. If the data cannot be loaded, it says so. */
export function ReportScreen<Row extends object>(props: ReportScreenProps<Row>) {
  const { slice, actions, firstAction = actions.PopulateCustomer } = props;
  const { loading, errors, isUnavailable } = props.report;
  const dispatch = useOpening(slice, actions.ClearNffData);
  const begin = useRef(firstAction);
  useEffect(() => void dispatch(begin.current()), [dispatch]);

  if (!isUnavailable) return <Report {...props} />;
  return <ReportFailure errors={errors} loading={loading} onRefresh={() => dispatch(actions.PopulateCustomer())} />;
}

function Report<Row extends object>(props: ReportScreenProps<Row>) {
  const { panel, summary, rows, drawRow, explainTable, hasFixedHead, canSearch, far = 100, actions } = props;
  const { table, loading, scrollToTable } = props.report;
  const list = useRef<FlashListRef<Row>>(null);
  const panelHeight = useRef(0);
  const [isFar, setFar] = useState(false);

  const dispatch = useAppDispatch();
  const { scrollToTable: setScrollToTable } = actions;
  useEffect(() => {
    if (!scrollToTable) return;
    const timer = setTimeout(() => {
      dispatch(setScrollToTable(false));
      list.current?.scrollToOffset({ offset: Math.max(0, panelHeight.current - REST), animated: true });
    }, BEFORE_SCROLLING);
    return () => clearTimeout(timer);
  }, [scrollToTable, dispatch, setScrollToTable]);

  const toTop = (animated: boolean) => list.current?.scrollToOffset({ offset: 0, animated });
  const hasRows = rows.length > 0;
  return (
    <>
      <VantorStyledContainer style={layout.body}>
        <VantorList
          innerListRef={list}
          data={rows}
          customElementRenderer={drawRow}
          itemSeparatorStyle={layout.noSeparator}
          stickyHeaderIndices={hasFixedHead && hasRows ? FIRST : undefined}
          stickyHeaderConfig={FIXED_HEAD}
          contentContainerStyle={layout.content}
          onScroll={({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
            setFar(nativeEvent.contentOffset.y > far)
          }
          ListHeaderComponent={
            <>
              <View
                onLayout={({ nativeEvent }) => {
                  panelHeight.current = nativeEvent.layout.height;
                }}
              >
                {panel}
                {table.searched && !hasRows && <NoResultsFound />}
              </View>
              {summary}
              {hasRows && explainTable && (
                <VantorFormLabel label={t('ManagementCockpit.Commons.DataTable')} helpModal={explainTable} />
              )}
            </>
          }
        />
        <ScrollToTopButton visible={isFar && hasRows} onPress={() => toTop(true)} />
        <LoadingOverlay loading={loading} />
      </VantorStyledContainer>
      <VantorStyledFooter>
        <VantorFooterButton
          text={t('Commons.Clear')}
          disabled={loading}
          action={() => {
            toTop(false);
            dispatch(actions.clearSearch());
          }}
        />
        <VantorFooterButton
          primary
          text={t('Commons.SearchButton')}
          disabled={loading || !canSearch}
          action={() => dispatch(actions.submitSearch())}
        />
      </VantorStyledFooter>
    </>
  );
}

const layout = StyleSheet.create({
  body: { padding: 0 },
  content: { paddingBottom: 80 },
  noSeparator: { height: 0 },
});
