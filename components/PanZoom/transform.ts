/** How the canvas is shown in its window: first scaled, then moved. */
export interface Transform {
  readonly x: number;
  readonly y: number;
  readonly zoom: number;
}

export interface Size {
  readonly width: number;
  readonly height: number;
}

const LEAST = 0.1;
const MOST = 3;
const MARGIN = 10;

/** Zooms by a factor. The point under the fingers stays where it is. */
export function zoomedAt({ x, y, zoom }: Transform, factor: number, at: { readonly x: number; readonly y: number }) {
  'worklet';
  const next = Math.min(MOST, Math.max(LEAST, zoom * factor));
  const by = next / zoom;
  return { x: at.x - (at.x - x) * by, y: at.y - (at.y - y) * by, zoom: next };
}

/** Makes the canvas as wide as the window, with a small margin. */
export function fitted(canvas: Size, window: Size): Transform {
  const zoom = Math.min(MOST, Math.max(LEAST, (window.width - 2 * MARGIN) / canvas.width));
  return { x: MARGIN, y: MARGIN, zoom };
}
