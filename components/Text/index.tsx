/** The text of every screen: one place to change how the app writes. */
export { Text, type TextProps } from 'react-native';
