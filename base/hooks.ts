import { useDispatch, useSelector } from 'react-redux';
import { type AppDispatch, type AppState, type SliceHandle, sliceOf } from './store';

export const useAppDispatch = () => useDispatch<AppDispatch>();
export const useAppSelector = <Result>(select: (state: AppState) => Result): Result =>
  useSelector<AppState, Result>(select);
export const useSlice = <State>(slice: SliceHandle<State>): State => useAppSelector((state) => sliceOf(state, slice));
