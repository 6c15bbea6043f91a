import { textOf, type View } from './native/screen';

export type Wanted = string | RegExp;

/** Pictures are letters of a typeface of their own. */
const readable = (text: string): string => text.replace(/[\uE000-\uF8FF]/g, '').trim();

export const nameOf = (view: View): string => readable(String(view.props.accessibilityLabel ?? textOf(view)));

export const isNamed = (name: string, wanted: Wanted): boolean =>
  typeof wanted === 'string' ? readable(name) === wanted : wanted.test(readable(name));

export const isHeading = ({ props }: View): boolean => props.role === 'heading' || props.accessibilityRole === 'header';

const isHidden = ({ kind, props }: View): boolean =>
  props.display === 'none' ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  props.accessibilityElementsHidden === true ||
  (kind === 'RNSScreen' && props.activityState === 0);

/** The views that somebody can see, as far as they are wanted; not those within them. */
export const visible = (views: readonly View[], isWanted: (view: View) => boolean): readonly View[] =>
  views.flatMap((view) => {
    if (isHidden(view)) return [];
    return isWanted(view) ? [view] : visible(view.children, isWanted);
  });
