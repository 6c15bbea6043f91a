import type { Device } from './Device';
import type { Screen, Shape, View } from './screen';

/** What the user of this phone mistypes, and what an iPhone makes of it. */
const MISTYPED = /\bbrokn$/;
const CORRECTED = 'broken';

/** How high an iPhone's keyboard is. With a home bar below it, it stands higher. */
const heightOn = ({ width, height, insets }: Shape): number => {
  if (width > height) return 209;
  return insets.bottom ? 336 : 260;
};

/** The keyboard on the screen, and the field that it writes into. */
export class Keyboard {
  private field: View | undefined;
  private text = '';

  constructor(
    private readonly device: Device,
    private readonly screen: Screen,
    private readonly emit: (name: string, event: object) => void,
  ) {}

  /** Where the keyboard begins, seen from the top of the screen. */
  get top(): number {
    const { shape } = this.device;
    return shape.height - (this.field ? heightOn(shape) : 0);
  }

  /** The user touches a field. The one before loses the focus, but the keyboard stays. */
  enter(field: View): void {
    if (this.field?.tag === field.tag) return;
    const wasOpen = this.field !== undefined;
    this.finish();
    this.field = field;
    this.text = String(field.props.text ?? '');
    this.screen.happen(field, 'topFocus');
    if (!wasOpen) this.tell('Show');
  }

  write(text: string): void {
    const { keyboardType, secureTextEntry, importantForAutofill } = this.field?.props ?? {};
    if (this.device.system === 'android' && secureTextEntry && importantForAutofill !== 'no') {
      this.device.faults.push(`Android offers "${text}" to the next person`);
    }
    this.change(this.device.system === 'ios' ? this.onKeys(text, String(keyboardType)) : text);
  }

  /** An iPhone's number pads have no "+", and write the digits of its language (`RCTTextInputUtils.mm`). */
  private onKeys(text: string, keyboardType: string): string {
    const typed = /^(numeric|(number|decimal)-pad)$/.test(keyboardType) ? text.replace(/[^\d.]/g, '') : text;
    const { digits } = this.device;
    return digits && /^numeric$|-pad$/.test(keyboardType)
      ? typed.replace(/\d/g, (digit) => digits.charAt(Number(digit)))
      : typed;
  }

  leave(): void {
    if (!this.field) return;
    this.finish();
    this.tell('Hide');
  }

  /** Enter, which most fields of one line also leave. Answers whether a field has heard it. */
  submit(): boolean {
    const { field } = this;
    if (!field) return false;
    this.screen.happen(field, 'topSubmitEditing', { text: this.text });
    if (field.props.submitBehavior === 'blurAndSubmit') this.leave();
    return true;
  }

  /** A field that has gone takes the keyboard with it. */
  look(): void {
    if (!this.field || this.screen.find(this.field.tag)) return;
    this.field = undefined;
    this.tell('Hide');
  }

  /** The field loses the focus. Only now an iPhone corrects its last word, and tells the app (`RCTTextInputComponentView.mm`). */
  private finish(): void {
    if (!this.field) return;
    const { autoCorrect, secureTextEntry } = this.field.props;
    const corrects = this.device.system === 'ios' && autoCorrect !== false && !secureTextEntry;
    if (corrects && MISTYPED.test(this.text)) this.change(this.text.replace(MISTYPED, CORRECTED));
    this.screen.happen(this.field, 'topEndEditing', { text: this.text });
    this.screen.happen(this.field, 'topBlur');
    this.field = undefined;
  }

  private change(text: string): void {
    const field = this.field && this.screen.find(this.field.tag);
    if (!field) return;
    this.text = text;
    this.screen.happen(field, 'topChange', { text, eventCount: Number(field.props.mostRecentEventCount ?? 0) + 1 });
  }

  /** Android only tells when the keyboard is there or gone, and its height without the system's bar below it. */
  private tell(change: 'Show' | 'Hide'): void {
    const { shape, system } = this.device;
    const { width, height, insets } = shape;
    const covered = height - this.top;
    const endCoordinates = {
      screenX: 0,
      screenY: this.top,
      width,
      height: system === 'ios' ? covered : Math.max(0, covered - insets.bottom),
    };
    for (const time of system === 'ios' ? ['Will', 'Did'] : ['Did']) {
      this.emit(`keyboard${time}${change}`, { endCoordinates, duration: 0 });
    }
  }
}
