import { heightWithPorts, type Label, type Layout, SIZE } from './layout';

/** A part of a drawing, over its whole width. */
export interface Strip extends Layout {
  readonly top: number;
}

/** A whole number of pixels on every phone, so that no line appears between two strips. */
const HEIGHT = 1600;

const endsOf = ({ lines, y }: Label) => [y, y + lines.length * SIZE.line];

/**
 * Cuts a drawing into strips. Phones keep each one as a picture: Android ends the app if that is too large, and iPhones
 * leave it blank. What lies over a cut is in both strips.
 */
export function stripsOf({ boxes, links, notReachable, width, height }: Layout): readonly Strip[] {
  return Array.from({ length: Math.ceil(height / HEIGHT) }, (_, index) => {
    const top = index * HEIGHT;
    // Letters and lines reach a little beyond their places.
    const isIn = (heights: readonly number[]) =>
      Math.max(...heights) > top - SIZE.line && Math.min(...heights) < top + HEIGHT + SIZE.line;
    return {
      top,
      width,
      height: Math.min(HEIGHT, height - top),
      boxes: boxes.filter((box) => isIn([box.y, box.y + heightWithPorts(box)])),
      links: links.filter(({ points, labels }) => isIn([...points.map(({ y }) => y), ...labels.flatMap(endsOf)])),
      notReachable: notReachable && isIn(endsOf(notReachable)) ? notReachable : undefined,
    };
  });
}
