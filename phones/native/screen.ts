import type { HandOver } from '../engine/bridge';
import { layOut, type Place } from './layout';

/** A native view, as React has ordered it. */
export interface View {
  readonly tag: number;
  readonly kind: string;
  readonly props: Readonly<Record<string, unknown>>;
  readonly children: View[];
  /** React recognises the component by this when something happens to the view. */
  readonly handle: unknown;
}

type SendEvent = (handle: unknown, type: string, event: unknown) => void;
type Answer = (...figures: number[]) => void;

export interface Shape {
  readonly width: number;
  readonly height: number;
  readonly insets: { readonly top: number; readonly right: number; readonly bottom: number; readonly left: number };
  /** How much larger the user wants texts. iPhones go up to 3.1, Android to 2. */
  readonly textSize?: number;
}

interface Phone {
  readonly handOver: HandOver;
  /** The app asks a view to do something. */
  readonly command: (view: View, name: string) => void;
  readonly readOut: (text: string) => void;
  /** React has drawn. Soon afterwards the views can be told where they are. */
  readonly drawn: (tellPlaces: () => void) => void;
  readonly complain: (fault: string) => void;
}

const RAW_TEXT = 'RCTRawText';
/** So many lie side by side on a point. */
const PIXELS = 3;

/** Android keeps a drawing as one picture, and ends an app that shows one of more than 100 MB (`SvgView.java`). */
const isTooLarge = (kind: string, { width, height }: View['props']) =>
  kind === 'RNSVGSvgViewAndroid' && Number(width) * Number(height) * PIXELS ** 2 * 4 > 100 * 2 ** 20;

/** Android makes a picture smaller that comes from a file, as a camera's does, but no other one (`ReactImageView.kt`). */
const isUnscaled = (kind: string, { source, resizeMethod }: View['props']) =>
  kind === 'RCTImageView' && /"uri":"data:/.test(JSON.stringify(source)) && resizeMethod !== 'resize';

/** The phone's screen, and the native side of the renderer by which React draws on it. */
export class Screen {
  private readonly roots = new Map<number, readonly View[]>();
  private places: ReadonlyMap<number, Place> | undefined;
  /** The last position that each view was told. */
  private readonly told = new Map<number, string>();
  /** How far each list or form is scrolled down. */
  private readonly scrolled = new Map<number, number>();
  private sendEvent: SendEvent = () => {};
  /** Whether the app keeps the finger's touch from the lists around the view that has it. */
  isTouchKept = false;

  constructor(
    private readonly shape: Shape,
    private readonly phone: Phone,
  ) {}

  get views(): readonly View[] {
    return [...this.roots.values()].flat();
  }

  find = (tag: number): View | undefined => [...allViews(this.views)].find((view) => view.tag === tag);

  /** Sends an event of this view to the app, such as a press. */
  happen(view: View, type: string, event: object = {}): void {
    this.sendEvent(view.handle, type, this.phone.handOver({ target: view.tag, ...event }));
  }

  press(view: View): void {
    const { value, on = value } = view.props;
    if (/Switch$/.test(view.kind)) this.happen(view, 'topChange', { value: !on });
    else this.happen(view, 'topClick');
  }

  /** A finger moves on the screen. It has come down on this view. */
  touch(view: View, change: 'Start' | 'Move' | 'End' | 'Cancel', pageX: number, pageY: number): void {
    const finger = { identifier: 0, target: view.tag, timestamp: performance.now(), pageX, pageY };
    const touches = change === 'Start' || change === 'Move' ? [finger] : [];
    this.happen(view, `topTouch${change}`, { ...finger, changedTouches: [finger], touches });
  }

  placeOf(view: View): Place {
    this.places ??= layOut(this.views, this.shape, textOf, ({ tag }) => this.scrolled.get(tag) ?? 0);
    return this.places.get(view.tag) ?? { x: 0, y: 0, width: 0, height: 0, left: 0, top: 0, scrolled: 0 };
  }

  /** Answers components that ask for their position. */
  readonly measures = {
    measure: (view: View, answer: Answer) => {
      const { x, y, width, height, left, top } = this.placeOf(view);
      answer(x, y, width, height, left, top);
    },
    measureInWindow: (view: View, answer: Answer) => {
      const { width, height, left, top, scrolled } = this.placeOf(view);
      answer(left, top - scrolled, width, height);
    },
    measureLayout: (view: View, within: View, failed: () => void, answer: Answer) => {
      if (!contains(within, view)) return failed();
      const { width, height, left, top } = this.placeOf(view);
      const outer = this.placeOf(within);
      answer(left - outer.left, top - outer.top, width, height);
    },
    getBoundingClientRect: (view: View) => {
      const { width, height, left, top } = this.placeOf(view);
      return [left, top, width, height];
    },
    linkRootNode: () => ({}),
    /** 16 for a view that contains the other one, as in a browser. */
    compareDocumentPosition: (view: View, other: View) => (contains(view, other) ? 16 : 1),
    // Animations change a view this way, without React.
    setNativeProps: (view: View, props: View['props']) => void Object.assign(view.props, props),
  };

  /** React draws with these functions. They never change a view, but make a changed copy. */
  readonly renderer = {
    createNode: (tag: number, kind: string, _root: number, props: View['props'] | null, handle: unknown): View => {
      if (/unknown error/i.test(String(props?.text))) this.phone.complain(`The user reads "${props?.text}"`);
      if (props && isTooLarge(kind, props)) this.phone.complain('Android ends the app: a drawing is too large');
      if (props && isUnscaled(kind, props)) this.phone.complain('A picture may take more memory than the phone has');
      return { tag, kind, handle, props: props ?? {}, children: [] };
    },
    // React adds the new children afterwards.
    cloneNodeWithNewChildren: (view: View): View => ({ ...view, children: [] }),
    cloneNodeWithNewProps: (view: View, props: View['props']): View => ({
      ...view,
      children: [...view.children],
      props: { ...view.props, ...props },
    }),
    cloneNodeWithNewChildrenAndProps: (view: View, props: View['props']): View => ({
      ...view,
      children: [],
      props: { ...view.props, ...props },
    }),
    createChildSet: (): View[] => [],
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    appendChild: (parent: View, child: View): View => {
      if (child.kind === RAW_TEXT && !/Text/.test(parent.kind)) {
        this.phone.complain(`"${child.props.text}" stands in a ${parent.kind}, outside of every Text`);
      }
      parent.children.push(child);
      return parent;
    },
    completeRoot: (root: number, views: readonly View[]) => {
      this.roots.set(root, views);
      this.places = undefined;
      this.phone.drawn(() => this.tellPlaces());
    },
    registerEventHandler: (sendEvent: SendEvent) => {
      this.sendEvent = sendEvent;
    },

    ...this.measures,
    getBoundingClientRect: (view: View) => this.phone.handOver(this.measures.getBoundingClientRect(view)),
    dispatchCommand: (view: View, name: string, given: readonly unknown[]) => {
      if (name === 'scrollTo') {
        this.scrolled.set(view.tag, Number(given[1]));
        this.places = undefined;
      } else this.phone.command(view, name);
    },
    /** The app leads the user's screen reader to this view. */
    sendAccessibilityEvent: (view: View) => this.phone.readOut(textOf(view)),
    setIsJSResponder: (_view: View, isHeld: boolean, isKept: boolean) => {
      this.isTouchKept = isHeld && isKept;
    },
    configureNextLayoutAnimation: () => {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };

  /** After each change, tells the views that want to know where they are now. */
  private tellPlaces(): void {
    for (const view of allViews(this.views)) {
      if (view.kind === 'RNCSafeAreaProvider') this.tell(view, 'topInsetsChange', this.safeArea());
      if (!view.props.onLayout) continue;
      const { x, y, width, height } = this.placeOf(view);
      this.tell(view, 'topLayout', { layout: { x, y, width, height } });
    }
  }

  private tell(view: View, type: string, event: object): void {
    const text = JSON.stringify(event);
    if (this.told.get(view.tag) === text) return;
    this.told.set(view.tag, text);
    this.happen(view, type, event);
  }

  private safeArea() {
    const { insets, width, height } = this.shape;
    return { insets, frame: { x: 0, y: 0, width, height } };
  }
}

const contains = (view: View, { tag }: View): boolean => [...allViews([view])].some((one) => one.tag === tag);

export function* allViews(views: readonly View[]): Generator<View> {
  for (const view of views) {
    yield view;
    yield* allViews(view.children);
  }
}

export const textOf = (view: View): string =>
  String(view.props[view.kind === RAW_TEXT ? 'text' : 'content'] ?? view.children.map(textOf).join(''));
