import { type ComponentProps, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { isFunction } from '../../base/utils/CallbackUtil';
import { getFooterButtonStyles } from '../styles';
import { leaveField } from '../TextInputs/leaveField';
import { type ThemeName, withTheme } from '../theme';
import { VantorButton } from '../VantorButton';

export interface VantorFooterButtonProps extends Omit<ComponentProps<typeof VantorButton>, 'theme'> {
  readonly theme: ThemeName;
  /** Filled, for the main action of the screen. Other buttons only have a border. */
  readonly primary?: boolean;
  /** The line of the footer, counted from 0. */
  readonly row?: number;
}

export const VantorFooterButton = withTheme(
  ({ primary = false, row, theme, action, ...button }: VantorFooterButtonProps) => {
    const style = useMemo(() => {
      const styles = getFooterButtonStyles(theme);
      const inLines = row !== undefined && styles.inLines;
      return primary
        ? { opacity: [styles.buttonOpacity, styles.primaryButtonOpacity, inLines], text: styles.primaryButtonText }
        : { opacity: [styles.buttonOpacity, styles.secondaryButtonOpacity, inLines], text: styles.secondaryButtonText };
    }, [primary, theme, row]);
    // The action of the press may still know the old text of a field.
    const latest = useRef({ action, disabled: button.disabled });
    useLayoutEffect(() => {
      latest.current = { action, disabled: button.disabled };
    });
    const press = useCallback(
      () =>
        leaveField(() => {
          const now = latest.current;
          if (!now.disabled && isFunction(now.action)) now.action();
        }),
      [],
    );
    return <VantorButton style={style} {...button} theme={theme} action={press} />;
  },
);
