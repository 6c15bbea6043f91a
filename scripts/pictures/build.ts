/**
 * Draws the app's own pictures: the maker's logo for each theme, the icons that phones show, and the dials that turn
 * while something loads. Run it with `npm run pictures`, and commit the result.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { applyPalette, GIFEncoder, quantize } from 'gifenc';
import { chromium, type Page } from 'playwright-core';
import { Primary, Secondary } from '../../components/theme/palette';
import { findChromium } from '../chromium';
import { TOLMARK } from '../fonts/glyphs';

const folder = join(__dirname, '../../components/Static/Common/Images/NewTolvaneDesignImages');

function write(file: string, content: Uint8Array) {
  const path = join(folder, file);
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, content);
}

interface Look {
  readonly size: number;
  readonly color: string;
  readonly background?: string;
  /** The part of the picture's width that the mark fills. */
  readonly share?: number;
}

async function drawMark(page: Page, { size, color, background = 'transparent', share = 1 }: Look): Promise<Buffer> {
  await page.setViewportSize({ width: size, height: size });
  const edge = (256 / share - 256) / -2;
  const side = 256 / share;
  await page.setContent(
    `<body style="margin:0;background:${background}"><svg viewBox="${edge} ${edge} ${side} ${side}" width="${size}" height="${size}" style="display:block"><path fill="${color}" d="${TOLMARK}"/></svg>`,
  );
  return page.screenshot({ omitBackground: true });
}

const drawLogo = (page: Page, color: string) => drawMark(page, { size: 360, color });

/** Draws the logo with space around it, since phones cut icons into their own shape. */
const drawIcon = (page: Page, share: number, background: string) =>
  drawMark(page, { size: 1024, color: Primary.TolvaneWhite, background, share });

const DIAL = { size: 150, frames: 24, delay: 50, colors: 32 };

/** Draws one turn of the dial. A GIF has no half-transparent points, so its edges are mixed with the background. */
async function drawDial(page: Page, background: string, track: string): Promise<Uint8Array> {
  const frames = await page.evaluate(
    ({ size, frames, background, track, hand }) => {
      const canvas = document.createElement('canvas');
      canvas.width = size;
      canvas.height = size;
      const context = canvas.getContext('2d', { willReadFrequently: true });
      if (!context) throw new Error('This browser draws no canvas.');
      context.lineCap = 'round';
      const turn = 2 * Math.PI;
      return Array.from({ length: frames }, (_, index) => {
        const at = index / frames;
        // The hand grows and shrinks once in each turn.
        const length = turn * (0.2 + 0.12 * Math.sin(turn * at));
        const start = turn * at - length / 2;
        context.clearRect(0, 0, size, size);
        for (const { from, to, width, color } of [
          { from: 0, to: turn, width: 0.12, color: background },
          { from: 0, to: turn, width: 0.06, color: track },
          { from: start, to: start + length, width: 0.085, color: hand },
        ]) {
          context.beginPath();
          context.arc(size / 2, size / 2, size * 0.4, from, to);
          context.lineWidth = size * width;
          context.strokeStyle = color;
          context.stroke();
        }
        return [...context.getImageData(0, 0, size, size).data];
      });
    },
    { ...DIAL, background, track, hand: Secondary.TolvaneBlue },
  );
  const gif = GIFEncoder();
  for (const points of frames) {
    const rgba = Uint8Array.from(points);
    const palette = quantize(rgba, DIAL.colors, { format: 'rgba4444', oneBitAlpha: true, clearAlphaColor: 0 });
    const transparentIndex = palette.findIndex((color) => color[3] === 0);
    gif.writeFrame(applyPalette(rgba, palette, 'rgba4444'), DIAL.size, DIAL.size, {
      palette,
      delay: DIAL.delay,
      transparent: true,
      transparentIndex,
      dispose: 2,
    });
  }
  gif.finish();
  return gif.bytes();
}

async function build() {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage();
  write('TolvaneLogo/tolmark-logo-white.png', await drawLogo(page, Primary.TolvaneWhite));
  write('TolvaneLogo/tolmark-logo-black.png', await drawLogo(page, Primary.TolvaneBlack));
  write('Icons/dial-dark.gif', await drawDial(page, Primary.TolvaneGray1, Primary.TolvaneGray2));
  write('Icons/dial-light.gif', await drawDial(page, Primary.TolvaneGray5, Primary.TolvaneGray3));
  write('AppIcon/icon.png', await drawIcon(page, 0.62, Primary.TolvaneBlack));
  write('AppIcon/adaptive.png', await drawIcon(page, 0.42, 'transparent'));
  await browser.close();
}

void build();
