import { expect, test } from 'vitest';
import { createLogoHeight } from './logoHeight';

const login = { smallest: 80, usual: 100 };
const azure = { smallest: 70, usual: 80 };

test.each([
  [login, {}, 80],
  [login, { screenHeight: 592 }, 80],
  [login, { screenHeight: 593 }, 81],
  [login, { screenHeight: 638 }, 90],
  [login, { screenHeight: 776 }, 120],
  [login, { screenHeight: 900, controlsHeight: 200, keyboardHeight: 250 }, 105],
  [login, { screenHeight: 800, controlsHeight: 300, keyboardHeight: 300 }, undefined],
  [login, { screenHeight: 638, controlsHeight: 300, keyboardHeight: 0 }, 90],
  [azure, { screenHeight: 638 }, 75],
  [azure, { screenHeight: 900, controlsHeight: 200, keyboardHeight: 250 }, 84],
])('%o in %o is %s high', (sizes, place, height) => {
  expect(createLogoHeight(sizes)(place)).toBe(height);
});

test('the logo keeps its size while the same controls are shown', () => {
  const height = createLogoHeight(login);
  expect(height({ screenHeight: 638 })).toBe(90);
  expect(height({ screenHeight: 776 })).toBe(90);
  const place = { screenHeight: 900, controlsHeight: 200 };
  expect(height({ ...place, keyboardHeight: 250 })).toBe(105);
  expect(height({ ...place, keyboardHeight: 100 })).toBe(105);
});
