import { useState } from 'react';
import type { TextInputProps, TextStyle } from 'react-native';
import { t } from '../../base/texts';
import { type FieldProps, LINE_HEIGHT } from './fieldProps';

interface Shown {
  readonly value: string | undefined;
  readonly height?: number;
  readonly isShortened: boolean;
}

/** A long value is shown by its first lines and the number of those left out. */
function shorten(value: string | undefined, noOfLines: number): Shown {
  if (!value) return { value, isShortened: false };
  const lines = value.split('\n');
  if (lines.length <= noOfLines) return { value, height: LINE_HEIGHT * (lines.length + 1), isShortened: false };
  const kept = noOfLines - 1;
  const slots = { value: lines.slice(0, kept).join('\n'), counter: lines.length - kept };
  return {
    value: t('Commons.MultilineInputShortValue', slots),
    height: LINE_HEIGHT * noOfLines,
    isShortened: true,
  };
}

type FieldPart = Pick<TextInputProps, 'value' | 'multiline' | 'onChangeText' | 'onFocus' | 'onBlur'>;

/**
 * Shortens a long value while nobody writes in the field. A user who writes gets all of it: otherwise the shortened
 * text would be taken for the whole value. Clearing the field works in both cases.
 */
export function useShortened({ value, multiline = false, noOfLines = 6, onChangeText, onFocus, onBlur }: FieldProps): {
  readonly field: FieldPart;
  readonly heightStyle: TextStyle | undefined;
} {
  const [isWriting, setWriting] = useState(false);
  const hasLines = multiline && noOfLines > 1;
  const shown = hasLines ? shorten(value, noOfLines) : { value, isShortened: false };
  const isShortened = shown.isShortened && !isWriting;
  return {
    field: {
      value: isShortened ? shown.value : value,
      multiline: hasLines,
      onChangeText: (text) => {
        if (!isShortened || text === '') onChangeText?.(text);
      },
      onFocus: (event) => {
        setWriting(true);
        onFocus?.(event);
      },
      onBlur: (event) => {
        setWriting(false);
        onBlur?.(event);
      },
    },
    heightStyle: shown.height === undefined ? undefined : { height: shown.height },
  };
}
