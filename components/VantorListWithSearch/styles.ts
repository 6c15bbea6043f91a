import { themedStyles } from '../theme';
import { getListStyles } from '../VantorList/styles';

export const getListWithSearchStyles = themedStyles((colors, theme) => {
  const { noResultsInfo, noResultsInfoText } = getListStyles(theme);
  return {
    // Rows are as wide as the screen, so that long values fit. The list scrolls to the end of the screen.
    screen: { padding: 0 },
    search: { paddingHorizontal: 16, paddingVertical: 10 },
    resultsInfo: { paddingVertical: 8, paddingHorizontal: 16, backgroundColor: colors.secondaryBackground },
    resultsInfoText: noResultsInfoText,
    noResultsInfo,
    noResultsInfoText,
    list: { flex: 1 },
    // Keeps the last row above the buttons that float over the end of the screen.
    listContent: { paddingBottom: 105 },
  };
});
