import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { VantorListWithSearch } from '.';

const NOTHING = 'No results were found';

test('an empty list says that it is empty, but not while it is loading', () => {
  const list = (loading: number) => <VantorListWithSearch data={[]} propertiesArray={['Name']} loading={loading} />;
  const { rerender } = render(list(2));
  expect(screen.queryByText(NOTHING)).toBeNull();
  rerender(list(0));
  expect(screen.getByText(NOTHING)).toBeVisible();
});

test('the screen gets the text to search for, and says what was found', () => {
  const onChangeSearchText = vi.fn();
  render(
    <VantorListWithSearch
      data={[{ Name: 'Harbour' }]}
      propertiesArray={['Name']}
      searchPlaceholder="Site"
      searchTextValue=""
      onChangeSearchText={onChangeSearchText}
      foundRecordsText="1 out of 2 items found"
    />,
  );
  fireEvent.change(screen.getByLabelText('Site'), { target: { value: 'harb' } });
  expect(onChangeSearchText).toHaveBeenCalledWith('harb');
  expect(screen.getByText('1 out of 2 items found')).toBeVisible();
  expect(screen.getByText('Harbour')).toBeVisible();
});
