import { type Shape, textOf, type View } from './native/screen';

export type Wanted = string | RegExp;

/** Icons are letters of a font of their own. Leave them out. */
const readable = (text: string): string => text.replace(/[\s\uE000-\uF8FF]+/g, ' ').trim();

export const nameOf = (view: View): string => readable(String(view.props.accessibilityLabel ?? textOf(view)));

export const isNamed = (name: string, wanted: Wanted): boolean =>
  typeof wanted === 'string' ? readable(name) === wanted : wanted.test(readable(name));

export const isHeading = ({ props }: View): boolean => props.role === 'heading' || props.accessibilityRole === 'header';

const BUTTONS = ['button', 'link', 'menuitem', 'tab', 'checkbox', 'radio', 'switch'];

export const isButton = ({ props }: View): boolean =>
  BUTTONS.includes(String(props.accessibilityRole)) || (props.accessible === true && Boolean(props.onClick));

/**
 * Whether a screen reader would say the letter of an icon. It skips icons that are views of their own, but reads a text
 * with all that is in it (`RCTViewComponentView.mm`).
 */
export const saysIcon = (button: View): boolean =>
  !button.props.accessibilityLabel &&
  visible(button.children, ({ kind }) => kind === 'RCTText').some((text) =>
    /[\uE000-\uF8FF]/.test(String(text.props.accessibilityLabel ?? textOf(text))),
  );

export const isEnabled = ({ props }: View): boolean =>
  !(props.accessibilityState as { readonly disabled?: boolean } | undefined)?.disabled;

export const covering =
  ({ width, height }: Shape) =>
  ({ props }: View): boolean =>
    props.position === 'absolute' && props.width === width && props.height === height;

/** How far a view is moved to the side. Nothing for a view that cannot move. */
export const asideOf = ({ props }: View): number | undefined =>
  (Array.isArray(props.transform) ? props.transform : []).find(({ translateX }) => translateX !== undefined)
    ?.translateX;

export function isHidden(view: View): boolean {
  const { kind, props } = view;
  if (props.display === 'none' || (kind === 'RNSScreen' && props.activityState === 0)) return true;
  const aside = asideOf(view);
  // Moving views, such as the menu, are hidden from screen readers on a thread that is missing here.
  if (aside !== undefined) return Math.abs(aside) >= Number(props.width);
  return props.importantForAccessibility === 'no-hide-descendants' || props.accessibilityElementsHidden === true;
}

/** The visible views that `isWanted` accepts, without those inside them. */
export const visible = (views: readonly View[], isWanted: (view: View) => boolean): readonly View[] =>
  views.flatMap((view) => {
    if (isHidden(view)) return [];
    return isWanted(view) ? [view] : visible(view.children, isWanted);
  });
