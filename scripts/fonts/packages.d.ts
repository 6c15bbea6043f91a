declare module 'subset-font' {
  export default function subsetFont(
    font: Buffer,
    characters: string,
    options: { readonly targetFormat: 'truetype' | 'woff2' },
  ): Promise<Buffer>;
}

declare module 'svg2ttf' {
  interface Options {
    /** The time that is written into the font, in seconds. */
    readonly ts?: number;
    readonly version?: string;
    readonly description?: string;
  }
  export default function svg2ttf(svgFont: string, options?: Options): { readonly buffer: Uint8Array };
}
