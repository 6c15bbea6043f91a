import { useEffect } from 'react';
import { orientation } from '../../../../../device/orientation';

type Turn = 'free' | 'portrait' | 'landscape';

const APPLY = {
  free: orientation.unlock,
  portrait: orientation.lockToPortrait,
  landscape: orientation.lockToLandscape,
};

/** What the open screens of the reports want. The newest one decides. */
const wishes: { readonly turn: Turn }[] = [];

/** The rest of the app stays upright. */
const settle = () => void APPLY[wishes.at(-1)?.turn ?? 'portrait']();

/** How the phone may be turned while this screen is open. Screens above it without a wish of their own keep it. */
export function useScreenTurn(turn: Turn | undefined): void {
  useEffect(() => {
    if (!turn) return;
    const wish = { turn };
    wishes.push(wish);
    settle();
    return () => {
      wishes.splice(wishes.indexOf(wish), 1);
      settle();
    };
  }, [turn]);
}
