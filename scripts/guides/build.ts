/**
 * Prints the short user guides that the sign-in screen offers. Run it with `npx tsx scripts/guides/build.ts`, and
 * commit the result.
 */
import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { Primary, Secondary } from '../../components/theme/palette';
import { findChromium } from '../chromium';
import { TOLMARK } from '../fonts/glyphs';
import { guides } from './texts';

const components = join(__dirname, '../../components');
const folder = join(components, 'Static/Common/Documents');

const font = (weight: number, name: string) => {
  const data = readFileSync(join(components, `fonts/TolvaneOndrea-${name}.ttf`), 'base64');
  return `@font-face { font-family: Ondrea; font-weight: ${weight}; src: url(data:font/ttf;base64,${data}); }`;
};

// The page is as wide as a phone, since most people read it there.
const style = `
  ${font(400, 'Regular')} ${font(700, 'Bold')}
  @page { size: 110mm 195mm; margin: 12mm 10mm; }
  body { margin: 0; font: 11pt/1.45 Ondrea; color: ${Primary.TolvaneBlack}; }
  header { display: flex; gap: 3mm; align-items: center; border-bottom: 0.6mm solid ${Secondary.TolvaneBlue}; padding-bottom: 3mm; }
  svg { width: 11mm; }
  h1 { font-size: 14pt; line-height: 1.2; margin: 0; }
  header p { margin: 0; color: ${Primary.TolvaneGray2}; font-size: 9.5pt; }
  h2 { font-size: 12pt; margin: 5mm 0 1.5mm; break-after: avoid; }
  ol, ul { margin: 0; padding-left: 5.5mm; }
  li { margin-bottom: 1.2mm; break-inside: avoid; }
  dt { font-weight: 700; margin-top: 2.5mm; break-after: avoid; }
  dd { margin: 0; break-inside: avoid; }`;

const page = (audience: string, body: string) => `<!doctype html>
  <html lang="en"><title>Kelt Connect Authentication, Quick User Guide: ${audience}</title><style>${style}</style>
  <header>
    <svg viewBox="0 0 256 256"><path d="${TOLMARK}"/></svg>
    <div><h1>Kelt Connect Authentication</h1><p>Quick User Guide: ${audience}</p></div>
  </header>${body}</html>`;

async function build() {
  mkdirSync(folder, { recursive: true });
  const browser = await chromium.launch({ executablePath: findChromium() });
  const printer = await browser.newPage();
  for (const { name, audience, body } of guides) {
    await printer.setContent(page(audience, body));
    await printer.evaluate(() => document.fonts.ready);
    const path = join(folder, `Kelt_Connect_Authentication_Quick_User_Guide_-_${name}.pdf`);
    await printer.pdf({ path, preferCSSPageSize: true, printBackground: true });
  }
  await browser.close();
}

void build();
