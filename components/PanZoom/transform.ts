/** How a canvas lies in its window: scaled, then shifted. */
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

/** Zooms by a factor, with the point of the window under the fingers staying where it is. */
export function zoomedAt({ x, y, zoom }: Transform, factor: number, at: { readonly x: number; readonly y: number }) {
  'worklet';
  const next = Math.min(MOST, Math.max(LEAST, zoom * factor));
  const by = next / zoom;
  return { x: at.x - (at.x - x) * by, y: at.y - (at.y - y) * by, zoom: next };
}

/** As wide as the window, the upper left corner a little inside. */
export function fitted(canvas: Size, window: Size): Transform {
  const zoom = Math.min(MOST, Math.max(LEAST, (window.width - 2 * MARGIN) / canvas.width));
  return { x: MARGIN, y: MARGIN, zoom };
}
