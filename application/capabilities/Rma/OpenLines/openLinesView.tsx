import { useEffect, useState } from 'react';
import { useSlice } from '../../../../base/hooks';
import type { ScreenProps } from '../../../../base/navigation';
import { SearchScreen } from '../../../../components/SearchScreen';
import { CommonColors } from '../../../../components/theme';
import { useRowsOfNow } from '../../../data/rowsOfNow';
import { useOpening } from '../../../frame/slices/useOpening';
import { fetchLines, filterLines } from './actions';
import type { OpenLinesList } from './lists';
import type { OpenLine } from './openLines';

const formattedValues = {
  FaultyReturnDueDate: {
    trigger: (_: unknown, { formatted }: OpenLine) => formatted,
    style: { color: CommonColors.errorRed },
  },
};

/** Makes the screen of a list. */
export const openLinesView = (list: OpenLinesList) =>
  function OpenLinesView({ navigation }: ScreenProps) {
    const dispatch = useOpening(list.slice, list.slice.actions.RESET_STATE);
    const { lines, filteredLines, loading } = useSlice(list.slice);
    const [text, setText] = useState('');
    useRowsOfNow(navigation, list.slice, () => dispatch(fetchLines(list)));
    // biome-ignore lint/correctness/useExhaustiveDependencies: new lines are searched for what the user has typed.
    useEffect(() => dispatch(filterLines(list, text)), [dispatch, lines, text]);

    const open = ({ itemUniqueKey: requestLineId }: OpenLine) =>
      navigation.navigate('RmaLineView', { requestLineId, editable: list.editable });
    return (
      <SearchScreen
        columns={list.columns}
        found={filteredLines}
        total={lines.length}
        loading={loading}
        formattedValues={formattedValues}
        searchTextValue={text}
        onChangeSearchText={setText}
        onPress={open}
      />
    );
  };
