import { useEffect, useState } from 'react';

/** Whether the screen has asked for its data. It does so after it was first drawn: that drawing knows nothing yet. */
export function useHasBegun(): boolean {
  const [hasBegun, setHasBegun] = useState(false);
  useEffect(() => setHasBegun(true), []);
  return hasBegun;
}
