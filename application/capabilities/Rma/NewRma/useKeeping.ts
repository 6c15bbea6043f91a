import { useEffect, useRef } from 'react';
import { useAppDispatch, useSlice } from '../../../../base/hooks';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import { newRmaSlice } from './slice';
import { keepUnfinished } from './unfinished';

/** While somebody types, nothing is written. */
const PAUSE = 300;

/** Keeps the lines as soon as they change, and the header with them. */
export function useKeeping(isOn: boolean): void {
  const dispatch = useAppDispatch();
  const { inputs, rmaLines } = useSlice(newRmaSlice);
  const kept = useRef<readonly RmaLine[]>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is typed into the header is to be kept too.
  useEffect(() => {
    // An empty form leaves alone what was begun before.
    if (!isOn || (!kept.current && rmaLines.length === 0)) return;
    const isTyping = kept.current === rmaLines;
    kept.current = rmaLines;
    const timer = setTimeout(() => void dispatch(keepUnfinished()), isTyping ? PAUSE : 0);
    return () => clearTimeout(timer);
  }, [dispatch, isOn, inputs, rmaLines]);
}
