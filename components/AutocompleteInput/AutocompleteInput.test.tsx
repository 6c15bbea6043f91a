import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import type { Navigation } from '../../base/navigation';
import { AutocompleteInputFeature, setRowSource } from '.';
import { suggestionsFor } from './suggestions';
// Load the screen's code now, so that no test waits for it.
import './AutocompleteInputView';

test.each([
  ['', []],
  ['al', ['ALPHA', 'alpine']],
  [' AL ', ['ALPHA', 'alpine']],
  ['alpha', []],
  ['(*', ['BETA (*)']],
  [' ', ['ALPHA', 'alpine', 'BETA (*)']],
  ['null', []],
])('%j suggests %j', (query, suggested) => {
  const names = ['ALPHA', null, 'alpine', undefined, 'BETA (*)'];
  const rows = names.map((Name, itemUniqueKey) => ({ Name, itemUniqueKey }));
  expect(suggestionsFor(rows, 'Name', query).map(({ Name }) => Name)).toEqual(suggested);
});

async function open(autocompleteParams: object) {
  const store = configureStore({ reducer: { AutocompleteInput: AutocompleteInputFeature.reducer } });
  const goBack = vi.fn();
  const navigation = { state: { key: 'route-7', params: { autocompleteParams } }, goBack };
  render(
    <Provider store={store}>
      <AutocompleteInputFeature.View navigation={navigation as unknown as Navigation} />
    </Provider>,
  );
  const field = await screen.findByRole('textbox');
  await act(async () => {});
  return { goBack, field };
}

const params = { SqlQuery: 'SELECT Name FROM Site', SearchKeyColumn: 'Name', Placeholder: 'Commons.Search' };

test('the screen below gets every change, be it typed or a suggestion', async () => {
  const query = vi.fn(async () => [{ Name: 'Harbour' }, { Name: 'Harbour east' }]);
  setRowSource(query);
  const OnChangeText = vi.fn();
  const { goBack, field } = await open({ ...params, Value: 'h', OnChangeText });
  expect(query).toHaveBeenCalledExactlyOnceWith(params.SqlQuery);
  expect(field).toHaveFocus();
  fireEvent.change(field, { target: { value: 'harb' } });
  fireEvent.click(screen.getByText('Harbour east'));
  expect(OnChangeText.mock.calls).toEqual([['harb'], ['Harbour east']]);
  expect(field).toHaveValue('Harbour east');
  expect(screen.queryByText('Harbour east')).toBeNull();
  expect(goBack).not.toHaveBeenCalled();
  fireEvent.keyDown(field, { key: 'Enter' });
  expect(goBack).toHaveBeenCalledExactlyOnceWith('route-7');
});

test('when the suggestions cannot be read, the user can still type', async () => {
  setRowSource(async () => {
    throw new Error('no such table');
  });
  const OnChangeText = vi.fn();
  const { field } = await open({ ...params, OnChangeText });
  fireEvent.change(field, { target: { value: 'x' } });
  expect(OnChangeText).toHaveBeenCalledExactlyOnceWith('x');
});

test('a query in the address of the page is not run', async () => {
  const query = vi.fn(async () => []);
  setRowSource(query);
  await open({ ...params, OnChangeText: 'text' });
  expect(query).not.toHaveBeenCalled();
});
