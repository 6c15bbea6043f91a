import { useEffect, useState } from 'react';

/** How many milliseconds have passed since the first drawing, frame by frame, up to `end`. */
export function useElapsed(end: number): number {
  const [elapsed, setElapsed] = useState(0);
  useEffect(() => {
    const begun = performance.now();
    let frame = requestAnimationFrame(function step() {
      const now = Math.min(end, performance.now() - begun);
      setElapsed(now);
      if (now < end) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [end]);
  return elapsed;
}
