import { type ComponentType, useEffect, useState } from 'react';
import type { ThemeName } from '../../base/session';
import { getTheme, readTheme } from './currentTheme';

/**
 * The theme of a component: the caller's, or else the user's setting. It reads the setting only once, when it is first
 * shown. Give it the session's `theme` if it must follow a change at once.
 */
export function useTheme(given?: ThemeName | ''): ThemeName {
  const [read] = useState(readTheme);
  const [own, setOwn] = useState(typeof read === 'string' ? read : getTheme);
  useEffect(() => {
    if (typeof read === 'string') return;
    let shown = true;
    void read.then((theme) => shown && setOwn(theme));
    return () => {
      shown = false;
    };
  }, [read]);
  return given || own;
}

// Without this, a union of property types would become a single type.
type WithoutTheme<Props> = Props extends unknown ? Omit<Props, 'theme'> : never;

export type ThemedProps<Props> = WithoutTheme<Props> & { readonly theme?: ThemeName | '' };

/** The same component with its `theme` filled in. */
export function withTheme<Props extends { readonly theme?: ThemeName }>(
  Wrapped: ComponentType<Props>,
): ComponentType<ThemedProps<Props>> {
  const Themed = (props: ThemedProps<Props>) => {
    const theme = useTheme(props.theme);
    return <Wrapped {...(props as unknown as Props)} theme={theme} />;
  };
  Themed.displayName = `Themed(${Wrapped.displayName ?? Wrapped.name})`;
  return Themed;
}
