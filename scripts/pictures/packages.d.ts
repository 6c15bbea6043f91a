declare module 'gifenc' {
  type Color = readonly number[];
  type Format = 'rgb565' | 'rgb444' | 'rgba4444';
  export function quantize(
    rgba: Uint8Array,
    colors: number,
    options: { readonly format: Format; readonly oneBitAlpha?: boolean; readonly clearAlphaColor?: number },
  ): Color[];
  export function applyPalette(rgba: Uint8Array, palette: readonly Color[], format: Format): Uint8Array;
  export function GIFEncoder(): {
    writeFrame(
      points: Uint8Array,
      width: number,
      height: number,
      options: {
        readonly palette: readonly Color[];
        readonly delay: number;
        readonly transparent: boolean;
        readonly transparentIndex: number;
        readonly dispose: number;
      },
    ): void;
    finish(): void;
    bytes(): Uint8Array;
  };
}
