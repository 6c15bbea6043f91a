/** In windows between these heights, the logo grows from its smallest to its usual size. */
const LOW = 592;
const HIGH = 684;

export interface LogoSizes {
  readonly smallest: number;
  readonly usual: number;
}

export interface LogoPlace {
  readonly screenHeight?: number;
  /** The height of everything below the logo. */
  readonly controlsHeight?: number;
  /** 0 or undefined while the keyboard is hidden. */
  readonly keyboardHeight?: number;
}

function scaledHeight({ smallest, usual }: LogoSizes, available?: number, keyboard?: number): number {
  const low = LOW - (keyboard || 0);
  if (available === undefined || (available <= low && !keyboard)) return smallest;
  const start = keyboard ? 0 : smallest;
  return Math.ceil(start + ((usual - start) * (available - low)) / (HIGH - low));
}

/**
 * Computes the height of a logo, or nothing when it would be too small. The logo must not jump: the first height
 * without the keyboard stays for good, and one with the keyboard stays until the controls change.
 */
export function createLogoHeight(sizes: LogoSizes) {
  let plain: number | undefined;
  let withKeyboard: { readonly controlsHeight: number; readonly height: number } | undefined;
  return ({ screenHeight, controlsHeight, keyboardHeight }: LogoPlace): number | undefined => {
    plain ??= scaledHeight(sizes, screenHeight);
    if (!screenHeight || !controlsHeight || !keyboardHeight) return plain;
    if (withKeyboard?.controlsHeight !== controlsHeight) {
      withKeyboard = { controlsHeight, height: scaledHeight(sizes, screenHeight - controlsHeight, keyboardHeight) };
    }
    return withKeyboard.height < sizes.smallest ? undefined : withKeyboard.height;
  };
}
