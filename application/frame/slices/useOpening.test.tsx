import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react';
import { act, useEffect } from 'react';
import { Provider } from 'react-redux';
import { useSlice } from '../../../base/hooks';
import type { AppThunk } from '../../../base/store';
import { createStore } from '../../../test/session';
import { useOpening } from './useOpening';

const slice = createSlice({
  name: 'report',
  initialState: { rows: '' },
  reducers: { loaded: (_, { payload }: PayloadAction<string>) => ({ rows: payload }), clear: () => ({ rows: '' }) },
});

const answers: Record<string, () => void> = {};
const load =
  (node: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await new Promise<void>((resolve) => {
      answers[node] = resolve;
    });
    await dispatch(async (inner) => void inner(slice.actions.loaded(`rows of ${node}`)));
  };

function Report({ node }: { readonly node: string }) {
  const dispatch = useOpening(slice, slice.actions.clear, node);
  useEffect(() => void dispatch(load(node)), [dispatch, node]);
  return <p>{useSlice(slice).rows || `nothing yet of ${node}`}</p>;
}

const answer = (node: string) => act(async () => answers[node]?.());

test('an answer that comes when the screen is closed or shows something else changes nothing', async () => {
  const store = createStore({ [slice.name]: slice.reducer });
  const show = (node?: string, key = 'first') => (
    <Provider store={store as never}>{node && <Report key={key} node={node} />}</Provider>
  );
  const { rerender } = render(show('A'));
  rerender(show('B'));
  await answer('A');
  expect(screen.getByText('nothing yet of B')).toBeVisible();
  await answer('B');
  expect(screen.getByText('rows of B')).toBeVisible();

  rerender(show('C', 'second'));
  expect(screen.getByText('nothing yet of C')).toBeVisible();
  rerender(show());
  await answer('C');
  expect(store.getState()).toMatchObject({ report: { rows: '' } });
});

test('a screen that closes leaves the next one its rows, and gives the slice back to the one below', async () => {
  const store = createStore({ [slice.name]: slice.reducer });
  const show = (nodes: readonly string[]) => (
    <Provider store={store as never}>
      {nodes.map((node) => (
        <Report key={node} node={node} />
      ))}
    </Provider>
  );
  const { rerender } = render(show(['A']));
  rerender(show(['A', 'B']));
  await answer('B');
  rerender(show(['B']));
  expect(screen.getByText('rows of B')).toBeVisible();

  // A screen that opens above takes over the slice, and gives it back when it closes.
  rerender(show(['C', 'D']));
  await answer('D');
  rerender(show(['C']));
  expect(screen.getByText('nothing yet of C')).toBeVisible();
  await answer('C');
  expect(screen.getByText('rows of C')).toBeVisible();
});
