import { useEffect, useState } from 'react';

/** Whether the screen has asked for what it shows. It does so only once it was drawn: until then nobody knows anything. */
export function useHasBegun(): boolean {
  const [hasBegun, setHasBegun] = useState(false);
  useEffect(() => setHasBegun(true), []);
  return hasBegun;
}
