import type { Place } from './native/layout';
import type { Shape, View } from './native/screen';
import { asideOf, isButton, isHidden, nameOf } from './visible';

/** The sizes of texts are estimates. */
const TOLERANCE = 6;

/** The buttons outside the screen or under the system's bars, which scrolling does not bring within reach, and why. */
export function outOfReach(views: readonly View[], shape: Shape, placeOf: (view: View) => Place): readonly string[] {
  const { width, height, insets } = shape;

  const search = (view: View, scrolls: { readonly down: number; readonly aside: boolean }): readonly string[] => {
    if (isHidden(view)) return [];
    const { top, left, ...size } = placeOf(view);
    // A view beside the screen comes in with a swipe.
    if (asideOf(view) !== undefined && (left >= width - TOLERANCE || left + size.width <= TOLERANCE)) return [];
    if (isButton(view)) {
      const isAside =
        !scrolls.aside && (left < insets.left - TOLERANCE || left + size.width > width - insets.right + TOLERANCE);
      const isBelow = top + size.height - scrolls.down > height - insets.bottom + TOLERANCE;
      if (isAside) return [`"${nameOf(view)}": it stands beside the screen`];
      return isBelow || top < insets.top - TOLERANCE ? [`"${nameOf(view)}": it stands under the system's bar`] : [];
    }
    const isSideways = view.props.horizontal === true || /Horizontal/.test(view.kind);
    const content = Math.max(0, ...view.children.map((child) => placeOf(child).height));
    const more = /ScrollView$/.test(view.kind) && !isSideways ? Math.max(0, content - size.height) : 0;
    const inner = { down: scrolls.down + more, aside: scrolls.aside || isSideways };
    return view.children.flatMap((child) => search(child, inner));
  };

  return views.flatMap((view) => search(view, { down: 0, aside: false }));
}
