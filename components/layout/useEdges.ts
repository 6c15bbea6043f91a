import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none = { top: 0, right: 0, bottom: 0, left: 0 };

/** How much of each edge belongs to the phone: its status bar, its notch, its home bar. */
export const useEdges = () => useContext(SafeAreaInsetsContext) ?? none;
