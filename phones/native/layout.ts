import type { Shape, View } from './screen';

export interface Place {
  /** Within the parent. */
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** On the screen. */
  readonly left: number;
  readonly top: number;
}

const LINE = 20;

/**
 * Rough places, enough for lists to know how many rows they must draw: everything is as wide as the screen and stands
 * below what comes before it.
 */
export function layOut(views: readonly View[], { width, height: screen }: Shape): ReadonlyMap<number, Place> {
  const places = new Map<number, Place>();

  const place = (view: View, y: number, top: number): number => {
    const { height: wanted, flex } = view.props;
    let content = 0;
    for (const child of view.children) content += place(child, content, top + content);
    if (/Text$/.test(view.kind)) content = LINE;
    const fills = /ScrollView$|Screen|Modal/.test(view.kind) || flex === 1;
    const height = typeof wanted === 'number' ? wanted : fills ? screen : content;
    places.set(view.tag, { x: 0, y, width, height, left: 0, top });
    return height;
  };

  for (const view of views) place(view, 0, 0);
  return places;
}
