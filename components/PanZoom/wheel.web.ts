import type { WheelEvent } from 'react';

const STEP = 0.002;

/** The wheel of a mouse zooms at the pointer. So do two fingers on a touchpad. */
export const wheelProps = (onWheel: (factor: number, x: number, y: number) => void) => ({
  onWheel: ({ deltaY, clientX, clientY, currentTarget }: WheelEvent<HTMLElement>) => {
    const { left, top } = currentTarget.getBoundingClientRect();
    onWheel(Math.exp(-deltaY * STEP), clientX - left, clientY - top);
  },
});
