import { createContext, use, useEffect } from 'react';
import { AccessibilityInfo, Platform, type ViewProps } from 'react-native';

/** The title of a new screen would cut off what is said before it. */
const AFTER_TITLE = 1000;

const always = () => true;

/** Says a text to those who listen to the phone. Answers a function that takes it back while it has not been said. */
export function say(text: string, isShown = always): () => void {
  if (Platform.OS === 'web' || !text) return () => {};
  const timer = setTimeout(() => {
    if (isShown()) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, AFTER_TITLE);
  return () => clearTimeout(timer);
}

/** Tells the parts of a screen whether it is the one in front. The others stay silent. */
export const ShownContext = createContext(always);

/** For what appears by itself. Browsers read it from the view that gets these properties. Phones do not: they `say` it. */
export const inBrowsers: Pick<ViewProps, 'aria-live'> = Platform.OS === 'web' ? { 'aria-live': 'polite' } : {};

/** Says the text whenever it changes. The view that shows it gets the properties. */
export function useSpoken(text = ''): typeof inBrowsers {
  const isShown = use(ShownContext);
  useEffect(() => say(text, isShown), [text, isShown]);
  return inBrowsers;
}
