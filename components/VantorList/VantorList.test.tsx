import { act, fireEvent, render, screen } from '@testing-library/react';
import { startTransition, use, useState } from 'react';
import { Text, View, type ViewProps } from 'react-native';
import { expect, test, vi } from 'vitest';
import { VantorList } from '.';
import { cellsOf, columnsPerRow, inChunks, LINES } from './columns';

interface Line {
  readonly Id: string;
  readonly Status: string;
  readonly checked?: boolean;
}

const LINES_OF_RMA: readonly Line[] = [
  { Id: '1', Status: 'Ordered' },
  { Id: '2', Status: 'Returned' },
];
const keyOf = ({ Id }: Line) => Id;

test.each([
  { paths: 5, columnizeThreshold: 5, perRow: LINES },
  { paths: 6, columnizeThreshold: 5, perRow: 1, sizes: [1, 1, 1, 1, 1, 1] },
  { paths: 5, numberOfColumns: 2, perRow: 2, sizes: [2, 2, 1] },
  { paths: 2, numberOfColumns: 0, perRow: 1, sizes: [1, 1] },
])('$paths fields, threshold $columnizeThreshold, columns $numberOfColumns', ({ paths, perRow, sizes, ...columns }) => {
  const propertiesArray = Array.from({ length: paths }, (_, index) => `Field${index}`);
  expect(columnsPerRow({ propertiesArray, ...columns })).toBe(perRow);
  if (sizes) expect(inChunks(propertiesArray, perRow).map(({ length }) => length)).toEqual(sizes);
});

test('a row shows values of nested records, leaves out missing ones and marks others', () => {
  const record = { name: 'Unit', Site: { Name: 'Harbour' }, Customer: null, 'Customer.Name': 'Flat', Count: 0 };
  const mark = { trigger: (value: unknown) => value === 0 };
  const shown = cellsOf(record, {
    propertiesArray: ['', 'Site.Name', 'Place.Name', 'Customer.Name', 'Count'],
    propertiesNames: { 'Site.Name': 'Site' },
    formattedValues: { Count: mark },
  });
  expect(shown.map(({ header, text, marked }) => [header, text, marked])).toEqual([
    ['', 'Unit', false],
    ['Site', 'Harbour', false],
    ['Place.Name', '', false],
    ['Customer.Name', 'Flat', false],
    ['Count', '0', true],
  ]);
});

test('records that are loaded again show their new values, and a press gets the newest record', () => {
  const onPress = vi.fn();
  const list = (data: readonly Line[]) => (
    <VantorList
      data={data}
      keyExtractor={keyOf}
      propertiesArray={['Status']}
      columnizeThreshold={1}
      onPress={onPress}
    />
  );
  const { rerender } = render(list(LINES_OF_RMA));
  // This change is in a field that the row does not show.
  const renamed = LINES_OF_RMA.map((line) => ({ ...line, Note: 'urgent' }));
  rerender(list(renamed));
  fireEvent.click(screen.getByText('Returned'));
  expect(onPress).toHaveBeenCalledExactlyOnceWith(renamed[1]);

  rerender(list([{ Id: '1', Status: 'Sync Error' }]));
  expect(screen.getByText('Sync Error')).toBeVisible();
  expect(screen.queryByText('Ordered')).toBeNull();
});

test('a row has its checkbox and its side buttons beside its values', () => {
  const actions = { onPress: vi.fn(), onPressCheckbox: vi.fn(), editAction: vi.fn(), deleteAction: vi.fn() };
  const list = (data: readonly Line[]) => (
    <VantorList
      data={data}
      keyExtractor={keyOf}
      propertiesArray={['Status']}
      columnizeThreshold={1}
      showCheckboxes
      {...actions}
    />
  );
  const [line] = LINES_OF_RMA as [Line];
  const { rerender } = render(list([line]));
  expect(screen.getByRole('checkbox')).not.toBeChecked();
  fireEvent.click(screen.getByRole('checkbox'));
  fireEvent.click(screen.getByRole('button', { name: 'Edit' }));
  fireEvent.click(screen.getByRole('button', { name: 'Delete' }));
  expect(actions.onPress).not.toHaveBeenCalled();
  for (const name of ['onPressCheckbox', 'editAction', 'deleteAction'] as const) {
    expect(actions[name]).toHaveBeenCalledExactlyOnceWith(line);
  }
  rerender(list([{ ...line, checked: true }]));
  expect(screen.getByRole('checkbox')).toBeChecked();
});

test('an empty list can still be refreshed', () => {
  const onRefresh = vi.fn();
  const { rerender } = render(<VantorList data={[]} onRefresh={onRefresh} />);
  fireEvent.click(screen.getByRole('button', { name: 'Refresh' }));
  expect(onRefresh).toHaveBeenCalledOnce();
  rerender(<VantorList data={[]} onRefresh={onRefresh} refreshing />);
  expect(screen.getByRole('button', { name: 'Refresh' })).toHaveAttribute('aria-busy', 'true');
});

/**
 * Without our patch of the engine, these rows end the app on a slow phone. The patch can go once Shopify has closed
 * flash-list's issues 2291 and 2440.
 */
describe('rows of a list that has changed meanwhile', () => {
  const linesOf = (count: number): readonly Line[] =>
    Array.from({ length: count }, (_, index) => ({ Id: String(index), Status: `Line ${index}` }));

  test('may still tell their size', () => {
    const sizeTold: ViewProps['onLayout'][] = [];
    const Cell = (props: ViewProps) => {
      sizeTold.push(props.onLayout);
      return <View {...props} />;
    };
    const list = (count: number) => (
      <VantorList data={linesOf(count)} propertiesArray={['Status']} CellRendererComponent={Cell} />
    );
    const { rerender } = render(list(20));
    rerender(list(1));
    const layout = { x: 0, y: 0, width: 300, height: 40 };
    for (const tell of sizeTold) act(() => tell?.({ nativeEvent: { layout } } as never));
    expect(screen.getAllByText(/Line/)).toHaveLength(1);
  });

  test('are not drawn without a record, when a letter is typed before the longer list is there', async () => {
    const drawn = vi.fn(({ Status }: Line) => <Text>{Status}</Text>);
    const [short, long] = [linesOf(1), linesOf(20)];
    const never = new Promise<never>(() => {});
    const Unfinished = () => use(never);
    let show = (_data: readonly Line[]) => {};
    let type = (_text: string) => {};
    const Search = () => {
      const [data, setData] = useState(short);
      const [text, setText] = useState('');
      [show, type] = [setData, setText];
      return (
        <>
          <VantorList data={data} customElementRenderer={drawn} extraData={text} />
          {data === long && <Unfinished />}
        </>
      );
    };
    render(<Search />);
    await act(async () => startTransition(() => show(long)));
    await act(async () => type('k'));
    expect(drawn).not.toHaveBeenCalledWith(undefined);
    expect(screen.getAllByText(/Line/)).toHaveLength(1);
  });
});
