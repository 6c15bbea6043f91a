import type { SliceReducer } from '../store';
import type { Reducer } from './model';

const reducers: Record<string, SliceReducer> = {};

/** The first reducer of a name stays. Later ones are dropped. */
export function injectReducer({ name, content }: Reducer): void {
  if (content && !reducerExists(name)) reducers[name] = content;
}

export const getReducers = () => reducers;
export const getReducersArray = () => Object.values(reducers);
export const reducerExists = (name: string) => Object.hasOwn(reducers, name);
