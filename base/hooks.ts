import { useDispatch, useSelector } from 'react-redux';
import { type AppDispatch, type AppState, sliceOf } from './store';

export const useAppDispatch = () => useDispatch<AppDispatch>();
export const useAppSelector = <Result>(select: (state: AppState) => Result): Result =>
  useSelector<AppState, Result>(select);
export const useSlice = <Slice>(name: string): Slice => useAppSelector((state) => sliceOf<Slice>(state, name));
