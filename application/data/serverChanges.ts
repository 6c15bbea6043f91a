import { useEffect, useRef } from 'react';

const followers = new Set<() => void>();

/**
 * Tells the open screens that rows on this phone have changed since they were read. Whoever leaves a form while it is
 * saved is on such a screen: it has read its rows too early.
 */
export function tellOfServerChange(): void {
  for (const tell of followers) tell();
}

/** Has an open screen read its rows again whenever the server has changed anything on this phone. */
export function useServerChanges(readAgain: () => unknown): void {
  const newest = useRef(readAgain);
  newest.current = readAgain;
  useEffect(() => {
    const follower = () => void newest.current();
    followers.add(follower);
    return () => void followers.delete(follower);
  }, []);
}
