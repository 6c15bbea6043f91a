import { useEffect } from 'react';
import type { Screen, ScreenProps } from '../navigation';
import { t, tInDefaultLanguage } from '../texts';
import { screenShown } from './tracking';

/** A screen is counted under one title, whatever language the user reads. */
export const trackScreenTitle =
  (key: string) =>
  (inUserLanguage = true): string =>
    inUserLanguage ? t(key) : tInDefaultLanguage(key);

/** Makes a screen that is counted whenever it is shown. */
export function trackScreenDecorator(Shown: Screen): Screen {
  const Tracked: Screen = (props: ScreenProps) => {
    useEffect(() => screenShown(Shown.SCREEN_PATH, Shown.SCREEN_TITLE?.(false) ?? ''), []);
    return <Shown {...props} />;
  };
  Tracked.displayName = `Tracked(${Shown.displayName ?? Shown.name})`;
  return Object.assign(Tracked, {
    navigationOptions: Shown.navigationOptions,
    SCREEN_PATH: Shown.SCREEN_PATH,
    SCREEN_TITLE: Shown.SCREEN_TITLE,
  });
}
