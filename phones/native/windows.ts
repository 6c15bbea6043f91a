import type { Clock } from '../engine/clock';
import type { Device } from './Device';
import { isWindow } from './layout';
import { allViews, type Screen, type View } from './screen';

/** How long an iPhone takes to close a page of its own, such as the one with the user's pictures. */
const CLOSING = 400;

/** From this number on, the library means the directions in which a phone lies. Up to 1 it means all. */
const LYING = 5;

/**
 * The app's windows, and the system's pages in front of them. On an iPhone they lie one on the other, and the app does not
 * hear what goes wrong there (`RCTModalHostViewComponentView.mm`, `RCTUtils.mm`, `ScreenOrientationAppDelegate.swift`).
 */
export class Windows {
  private readonly opened = new Set<number>();
  /** The window in front, where a page of the system goes. */
  private front: number | undefined;
  private isPageClosing = false;
  private allowed = ['portrait', 'landscape'];

  constructor(
    private readonly device: Device,
    private readonly screen: Screen,
    private readonly clock: Clock,
  ) {}

  /** React has drawn, and may have opened windows. Its changes get to the screen when the app's task has ended. */
  look(): void {
    for (const window of this.all()) {
      if (this.opened.has(window.tag)) continue;
      this.opened.add(window.tag);
      this.open(window);
    }
    this.clock.set(() => {
      this.front = this.all().findLast(({ props }) => !props.accessibilityElementsHidden)?.tag;
    });
  }

  lockAsync = async (lock: number): Promise<void> => {
    this.allowed = ['portrait', 'landscape'].filter((one) => lock < 2 || (one === 'landscape') === lock >= LYING);
  };

  /** Shows a page that the user leaves at once. If it lies on a window that is closing, it cannot be got rid of. */
  showPage(): void {
    if (this.device.system !== 'ios') return;
    const { front } = this;
    this.isPageClosing = true;
    this.clock.set(() => {
      this.isPageClosing = false;
      if (front && !this.screen.find(front)) {
        this.device.faults.push(
          'A window that closed under a page of the system stays there unseen, and takes every press',
        );
      }
    }, CLOSING);
  }

  private all = (): readonly View[] => [...allViews(this.screen.views)].filter(isWindow);

  /** Nobody sees the window before the system shows it. One that comes while a page is still closing never appears. */
  private open({ tag, props }: View): void {
    const directions = props.supportedOrientations as readonly string[];
    if (this.device.system === 'ios' && !directions.some((one) => this.allowed.includes(one))) {
      this.device.faults.push(`iOS ends the app: it may stand ${this.allowed}, and its window ${directions}`);
    }
    this.hide(tag, true);
    if (this.isPageClosing) return;
    this.clock.set(() => {
      const window = this.hide(tag, false);
      if (window) this.screen.happen(window, 'topShow');
    }, this.device.windowDelay);
  }

  private hide(tag: number, accessibilityElementsHidden: boolean): View | undefined {
    const window = this.screen.find(tag);
    if (window) this.screen.measures.setNativeProps(window, { accessibilityElementsHidden });
    return window;
  }
}
