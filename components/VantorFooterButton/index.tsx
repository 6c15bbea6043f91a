import { type ComponentProps, useCallback, useMemo } from 'react';
import { Keyboard } from 'react-native';
import { isFunction } from '../../base/utils/CallbackUtil';
import { getFooterButtonStyles } from '../styles';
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
    const press = useCallback(() => {
      Keyboard.dismiss();
      if (isFunction(action)) action();
    }, [action]);
    return <VantorButton style={style} {...button} theme={theme} action={press} />;
  },
);
