import { Colors } from '../../../../components/theme';
import { type PlacedBox, type Point, SIZE } from './model/layout';
import type { DiagramBox, DiagramLed } from './model/records';

const LEDS = [
  ['faultLed', 'FAULT'],
  ['operLed', 'OPER'],
  ['maintLed', 'MAINT'],
  ['statLed', 'STAT'],
] as const;

const { errorRed, warningYellow, successGreen } = Colors.light;
const COLORS: Readonly<Record<string, string>> = { GREEN: successGreen, YELLOW: warningYellow, RED: errorRed };

export interface PlacedLed extends Point {
  readonly name: string;
  readonly legend: string;
  readonly color: string;
  /** How long one blink takes; 0 for a steady light. */
  readonly frequencyMs: number;
}

const litOf = (box: DiagramBox) =>
  LEDS.flatMap(([field, name], index): readonly { name: string; index: number; led: DiagramLed }[] => {
    const led = box[field];
    return led && led.color !== 'no LED' ? [{ name, index, led }] : [];
  });

/** Each LED has its place on the strip, even if others are missing. */
export const ledsOf = ({ box, x, y }: PlacedBox): readonly PlacedLed[] =>
  litOf(box).map(({ name, index, led }) => ({
    name,
    x: x + (SIZE.block / LEDS.length) * (index + 0.5),
    y: y + 9,
    legend: led.legend ?? '',
    color: COLORS[led.color ?? ''] ?? '#FFFFFF',
    frequencyMs: led.frequencyMs ?? 0,
  }));

/** What the LEDs of a unit say in words. */
export const ledTexts = (box: DiagramBox): string =>
  litOf(box)
    .map(({ name, led }) => `${name}: ${led.text ?? ''}`)
    .join('\n');
