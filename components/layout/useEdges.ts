import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none = { top: 0, right: 0, bottom: 0, left: 0 };

/** The width of the phone's own areas at each edge: the status bar, the notch, the home bar. */
export const useEdges = () => useContext(SafeAreaInsetsContext) ?? none;
