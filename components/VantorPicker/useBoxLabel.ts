import { useEffect, useState } from 'react';
import type { PickerOption } from './labels';

export interface BoxLabelProps {
  readonly children: readonly PickerOption[];
  readonly initValue?: string;
  /** Shows nothing until the user chooses, instead of the first option. */
  readonly noInitialValue?: boolean;
  readonly selectedValue?: unknown;
  readonly selectedLabel?: string;
  /** Set to show the first label again. Then the picker calls `ClearWholePicker`, which should end the request. */
  readonly pickerState?: boolean;
  readonly ClearWholePicker?: (pickerState: boolean) => void;
  /** A narrow box for a header. */
  readonly FindENodeB?: boolean;
}

const labelOf = (options: readonly PickerOption[], value: unknown) =>
  options.find((option) => String(option.value) === String(value))?.label;

/** The label of the value that the screen passes. Screens use codes, but users read labels. */
function passedLabel({ children, selectedValue, selectedLabel }: BoxLabelProps): string | undefined {
  if (!selectedValue) return undefined;
  // A value without an option is shown as it is.
  return selectedLabel || labelOf(children, selectedValue) || String(selectedValue);
}

/** What the box shows: the user's last choice, until the screen passes another value or asks for the first label. */
export function useBoxLabel(props: BoxLabelProps) {
  const { children, initValue, noInitialValue, selectedValue, selectedLabel = '', pickerState } = props;
  const firstLabel = noInitialValue ? '' : (children[0]?.label ?? '');
  const passed = passedLabel(props);
  const [label, setLabel] = useState(passed ?? (initValue || firstLabel));

  // Each time the screen passes a value, that replaces the user's last choice.
  const [seen, setSeen] = useState(props);
  if (seen !== props) {
    setSeen(props);
    if (pickerState) setLabel(firstLabel);
    else if (passed !== undefined) setLabel(passed);
    // The form was cleared, so the old choice must not stay.
    else if (seen.selectedValue) setLabel(labelOf(children, selectedValue) ?? firstLabel);
  }

  const { ClearWholePicker } = props;
  const isCleared = Boolean(pickerState) && firstLabel !== '';
  useEffect(() => {
    if (isCleared) ClearWholePicker?.(false);
  }, [isCleared, ClearWholePicker]);

  return {
    shownLabel: props.FindENodeB ? label : label || selectedLabel,
    showChoice: (option: PickerOption) => setLabel(option.label || firstLabel),
  };
}
