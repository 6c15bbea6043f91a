import { BLANK } from './blanks';
import { whole } from './whole';

const NO_PRODUCT = { pqatLevel2Type: '', pqatProductName: '', productNo: '', scrapPicturesFlag: 0, events: [] };
const NO_MONTH = { eventDate: '', totalReturn: 0, noInfo: 0, nff: 0, scrap: 0, repaired: 0 };

test.each([
  [null, []],
  [[{ productNo: 'KRC 1', events: null }], [{ ...NO_PRODUCT, productNo: 'KRC 1' }]],
  [
    [{ events: [{ eventDate: 202301, nff: null, more: true }, null] }],
    [{ ...NO_PRODUCT, events: [{ ...NO_MONTH, eventDate: '202301', more: true }, NO_MONTH] }],
  ],
])('the answer %j has no gaps left', (told, expected) => {
  expect(whole(BLANK.returnVolume, told)).toEqual(expected);
});
