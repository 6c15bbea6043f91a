import { isValidElement, type ReactElement, useMemo } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { trackEventWrapper } from '../../base/statistics';
import { isFunction } from '../../base/utils/CallbackUtil';
import { VantorIcon } from '../Icons';
import type { getButtonStyles } from '../styles';
import { onControls, Text } from '../Text';
import { TouchableOpacityDebounce300 } from '../Touchables';

export type ButtonIcon = string | { readonly name: string; readonly style?: StyleProp<TextStyle> } | ReactElement;

export interface ButtonProps {
  readonly text: string;
  readonly action?: () => unknown;
  readonly disabled?: boolean;
  readonly icon?: ButtonIcon;
  /** The name for tests. Screen readers read the text. */
  readonly contentDescription?: string;
  /** The category under which presses are counted. */
  readonly trackingCategory?: string;
}

interface ButtonPatternProps extends ButtonProps {
  readonly sheet: Pick<ReturnType<typeof getButtonStyles>, 'buttonDisabled' | 'buttonIcon'>;
  readonly area: StyleProp<ViewStyle>;
  readonly label: StyleProp<TextStyle>;
  /** The size, which the caller cannot change. */
  readonly size?: StyleProp<ViewStyle>;
}

function drawn(icon: ButtonIcon | undefined, style: StyleProp<TextStyle>) {
  if (!icon || isValidElement(icon)) return icon;
  const { name, style: own } =
    typeof icon === 'string' ? { name: icon } : (icon as Exclude<ButtonIcon, string | ReactElement>);
  return <VantorIcon name={name} size={15} style={[style, own]} />;
}

/** What all text buttons do: ignore the second tap, count the press, and run the action. */
export function ButtonPattern({
  text,
  action,
  disabled = false,
  icon,
  sheet,
  area,
  label,
  size,
  ...props
}: ButtonPatternProps) {
  const { contentDescription, trackingCategory } = props;
  const press = useMemo(() => {
    const run = () => {
      if (isFunction(action)) action();
    };
    if (!trackingCategory) return run;
    return trackEventWrapper(run, { category: trackingCategory, action: 'Screen button pressed', label: text });
  }, [action, text, trackingCategory]);

  return (
    <TouchableOpacityDebounce300
      style={[area, disabled && sheet.buttonDisabled, size]}
      disabled={disabled}
      testID={contentDescription || undefined}
      onPress={disabled ? undefined : press}
    >
      <Text numberOfLines={2} {...onControls} style={label}>
        {text}
      </Text>
      {drawn(icon, sheet.buttonIcon)}
    </TouchableOpacityDebounce300>
  );
}
