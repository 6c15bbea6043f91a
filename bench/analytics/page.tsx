import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import DiagramView from '../../application/capabilities/SiteAnalytics/Diagram/DiagramView';
import type { DiagramLink } from '../../application/capabilities/SiteAnalytics/Diagram/model/records';
import type { Column } from '../../application/capabilities/SiteAnalytics/reports/table/columns';
import { SteppedTable } from '../../application/capabilities/SiteAnalytics/reports/table/SteppedTable';
import type { Navigation } from '../../base/navigation';
import { frame, painted } from '../painted';

interface Row {
  readonly cell: string;
  readonly noise: number;
}

const ROWS = Array.from({ length: 2000 }, (_, index): Row => ({ cell: `CELL_${index}`, noise: -118 + (index % 30) }));

let cellsDrawn = 0;
const COLUMNS = Array.from(
  { length: 17 },
  (_, index): Column<Row> => ({
    label: `Column ${index}`,
    width: 90,
    value: ({ cell, noise }) => {
      cellsDrawn += 1;
      return index === 0 ? cell : noise - index;
    },
  }),
);

const led = { color: 'GREEN', text: 'On', frequencyMs: 1000 };
const UNITS = Array.from({ length: 200 }, (_, index) => [
  `unit ${index}`,
  { isRoot: index === 0, labels: ['Radio', `RRU-${index}`], boxStatusColor: 'Green', faultLed: led, operLed: led },
]);
const CABLES = Array.from({ length: 400 }, (_, index): readonly [string, DiagramLink] => {
  const right = 1 + (index % 199);
  const ends = { leftBoxId: `unit ${Math.floor(right / 3)}`, rightBoxId: `unit ${right}` };
  const labels = { leftLabel: `A${index}`, rightLabel: 'DATA_1', middleLabels: ['10.1G'] };
  return [`cable ${index}`, { linkId: `cable ${index}`, ...ends, ...labels }];
});
const data = { boxes: Object.fromEntries(UNITS), links: Object.fromEntries(CABLES) };
const navigation = { state: { params: { data } } } as unknown as Navigation;

function Page() {
  const [shown, show] = useState<'report' | 'diagram'>();
  return (
    <View style={StyleSheet.absoluteFill}>
      {(['report', 'diagram'] as const).map((name) => (
        <Pressable key={name} testID={name} onPress={() => show(name)}>
          <Text>{name}</Text>
        </Pressable>
      ))}
      {shown === 'report' && <SteppedTable columns={COLUMNS} rows={ROWS} />}
      {shown === 'diagram' && <DiagramView navigation={navigation} />}
    </View>
  );
}

const press = (selector: string) => document.querySelector<HTMLElement>(selector)?.click();

async function open(name: string, text: string): Promise<number> {
  const start = performance.now();
  press(`[data-testid="${name}"]`);
  while (!document.body.textContent.includes(text)) await frame();
  await painted();
  return performance.now() - start;
}

const bench = {
  openReport: () => open('report', 'CELL_9'),
  openDiagram: () => open('diagram', 'RRU-199'),

  /** Moves the table one step to the side. Answers how many cells are drawn anew. */
  async step(): Promise<number> {
    const before = cellsDrawn;
    press('[aria-label="chevron right"]');
    await painted();
    return cellsDrawn - before;
  },

  /** Zooms the drawing. Answers how long a frame takes meanwhile. */
  async zoom(): Promise<number> {
    const FRAMES = 120;
    const target = document.querySelector('svg');
    const start = performance.now();
    for (let index = 0; index < FRAMES; index += 1) {
      const deltaY = index % 40 < 20 ? -20 : 20;
      target?.dispatchEvent(new WheelEvent('wheel', { deltaY, clientX: 200, clientY: 400, bubbles: true }));
      await frame();
    }
    return (performance.now() - start) / FRAMES;
  },
};

Object.assign(window, { bench });
registerRootComponent(Page);
