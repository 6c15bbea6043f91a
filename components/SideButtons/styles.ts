import { Dimensions, Platform, type ViewStyle } from 'react-native';
import { Primary, themedStyles } from '../theme';

const WIDTH = Dimensions.get('window').width;

/** A touch that has moved this far sideways is a swipe. */
export const SWIPE_START_THRESHOLD = 0.05 * WIDTH;
/** The width of each button in a panel. */
export const ON_SWIPE_PERFORMED_THRESHOLD = 0.1 * WIDTH;

// When a button gets the focus, a browser scrolls hidden overflow to it and so moves the row. With "clip" it does not.
// It still scrolls the list up and down when a finger moves that way.
const inBrowser = (style: Record<string, string>) => (Platform.OS === 'web' ? (style as ViewStyle) : {});

export const getStyles = themedStyles((_, theme) => {
  const panel = {
    position: 'absolute',
    top: 0,
    bottom: 0,
    zIndex: 1,
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: Primary.TolvaneGray2,
    backgroundColor: theme === 'Dark' ? Primary.TolvaneGray1 : Primary.TolvaneWhite,
  } as const;
  return {
    row: {
      width: '100%',
      flexDirection: 'row',
      justifyContent: 'center',
      overflow: 'hidden',
      ...inBrowser({ overflow: 'clip' }),
    },
    content: { width: '100%', ...inBrowser({ touchAction: 'pan-y', userSelect: 'none' }) },
    leftPanel: { ...panel, justifyContent: 'flex-end', borderRightWidth: 3 },
    rightPanel: { ...panel, justifyContent: 'flex-start', borderLeftWidth: 3 },
    button: {
      width: ON_SWIPE_PERFORMED_THRESHOLD,
      flexShrink: 1,
      alignSelf: 'stretch',
      alignItems: 'center',
      justifyContent: 'center',
    },
  };
});
