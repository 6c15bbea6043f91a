import { themedStyles } from '../theme';
import { getListStyles } from '../VantorList/styles';

export const getListWithSearchStyles = themedStyles((colors, theme) => {
  const { noResultsInfo, noResultsInfoText } = getListStyles(theme);
  return {
    // Rows reach from edge to edge, so that they scroll to the end of the screen and long values find room.
    screen: { padding: 0 },
    search: { paddingHorizontal: 16, paddingVertical: 10 },
    resultsInfo: { paddingVertical: 8, paddingHorizontal: 16, backgroundColor: colors.secondaryBackground },
    resultsInfoText: noResultsInfoText,
    noResultsInfo,
    noResultsInfoText,
    list: { flex: 1 },
    // Keeps the last row clear of what floats over the lower end of a screen.
    listContent: { paddingBottom: 105 },
  };
});
