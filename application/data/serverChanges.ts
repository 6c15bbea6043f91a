import { useEffect, useRef } from 'react';

const followers = new Set<() => void>();

/** Tells the open screens that rows on this phone have changed since they were read. */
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
