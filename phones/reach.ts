import { isWindow, type Place } from './native/layout';
import type { Shape, View } from './native/screen';
import { asideOf, isButton, isHidden, nameOf } from './visible';

/** The sizes of texts are estimates. */
const TOLERANCE = 6;

/** How far what is around a view can be scrolled. */
interface Scrolls {
  readonly down: number;
  readonly aside: boolean;
}

const STILL: Scrolls = { down: 0, aside: false };

/** The buttons outside the screen or under the system's bars, which scrolling does not bring within reach, and why. */
export function outOfReach(views: readonly View[], shape: Shape, placeOf: (view: View) => Place): readonly string[] {
  const { width, height, insets } = shape;
  const [start, end] = [insets.left, width - insets.right];

  const search = (view: View, around: Scrolls): readonly string[] => {
    if (isHidden(view)) return [];
    const scrolls = isWindow(view) ? STILL : around;
    const { top, left, ...size } = placeOf(view);
    // A view beside the screen comes in with a swipe.
    if (asideOf(view) !== undefined && (left >= end - TOLERANCE || left + size.width <= start + TOLERANCE)) return [];
    if (isButton(view)) {
      const isAside = !scrolls.aside && (left < start - TOLERANCE || left + size.width > end + TOLERANCE);
      const isBelow = top + size.height - scrolls.down > height - insets.bottom + TOLERANCE;
      if (isAside) return [`"${nameOf(view)}": it stands beside the screen`];
      return isBelow || top < insets.top - TOLERANCE ? [`"${nameOf(view)}": it stands under the system's bar`] : [];
    }
    const sizes = view.children.map(placeOf);
    const larger = (side: 'width' | 'height') => Math.max(0, ...sizes.map((content) => content[side] - size[side]));
    const isScrolling = /ScrollView$/.test(view.kind);
    // What is wider than its view moves aside. Android has a view of its own for that, which moves in no other way.
    const inner = {
      down: scrolls.down + (isScrolling && !/Horizontal/.test(view.kind) ? larger('height') : 0),
      aside: scrolls.aside || (isScrolling && larger('width') > 0),
    };
    return view.children.flatMap((child) => search(child, inner));
  };

  return views.flatMap((view) => search(view, STILL));
}

/** A line of text, which is the least that a user must see of what they type. */
const LINE = 20;

interface Strip {
  readonly top: number;
  readonly bottom: number;
}

/**
 * Whether the user sees the field that they type into. Phones scroll to it by themselves, if there is room for it, but
 * iPhones leave a field of several lines where it is.
 */
export function isSeen(views: readonly View[], field: View, room: Strip, placeOf: (view: View) => Place): boolean {
  return views.some((view) => {
    const { height, ...place } = placeOf(view);
    const top = place.top - place.scrolled;
    const shown = { top: Math.max(room.top, top), bottom: Math.min(room.bottom, top + height) };
    if (view.tag !== field.tag) {
      return isSeen(view.children, field, /ScrollView$/.test(view.kind) ? shown : room, placeOf);
    }
    const seen = /Multiline/.test(view.kind) ? shown.bottom - shown.top : room.bottom - room.top;
    return seen >= Math.min(LINE, height);
  });
}
