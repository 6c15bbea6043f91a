import type { Chance } from '../chance';
import type { Equipment, Unit } from './equipment';
import { someStatus } from './statuses';

const COLORS = { OK: 'Green', 'Borderline OK': 'Yellow', Warning: 'Yellow', 'NOT OKB': 'Yellow', 'NOT OK': 'Red' };

function boxOf(unit: Unit, chance: Chance, more: object = {}) {
  const status = someStatus(chance);
  const led = (color: string, text: string, frequencyMs = 0, legend = '') => ({ color, text, legend, frequencyMs });
  return {
    isRoot: false,
    isXmu: false,
    isBbp: false,
    labels: [unit.board, unit.name],
    portLabels: {},
    boxStatusColor: COLORS[status],
    faultLed: status === 'NOT OK' ? led('RED', 'On: a fault on this unit', 0, '!') : led('WHITE', 'Off'),
    operLed: led('GREEN', status === 'OK' ? 'On: in operation' : 'Blinking: starting', status === 'OK' ? 0 : 1000),
    maintLed: led('no LED', ''),
    statLed: chance.below(4) ? led('no LED', '') : led('YELLOW', 'Blinking: traffic is low', 2000),
    ...more,
  };
}

const linkOf = (
  linkId: string,
  [left, right]: readonly [string, string],
  labels: readonly string[],
  more: object = {},
) => ({
  linkId,
  leftBoxId: left,
  rightBoxId: right,
  leftLabel: labels[0],
  rightLabel: labels[1],
  middleLabels: labels.slice(2),
  isIpl: false,
  linkStatusColor: 'Green',
  status: 'NONE',
  ...more,
});

/**
 * How the units are connected: also by a cable to a root, and one between radios of two basebands. One unit has none.
 */
export function connections({ basebands, extension, radios }: Equipment, chance: Chance) {
  const [first, second] = basebands;
  const units = [extension, ...radios];
  const lost: Unit = { ...extension, name: 'SUP-1', board: 'TSU 01' };
  const boxes = Object.fromEntries([
    ...basebands.map((unit) => [unit.name, boxOf(unit, chance, { isRoot: true, isBbp: true })]),
    ...units.map((unit) => [unit.name, boxOf(unit, chance, { isXmu: unit === extension })]),
    [lost.name, boxOf(lost, chance)],
  ]);

  // Finds two neighbours on one baseband.
  const [upper, lower] = radios
    .filter(({ parent }) => parent === first?.name)
    .sort((a, b) => a.parentPort.localeCompare(b.parentPort));

  const cables = radios.map((radio) => {
    const status = someStatus(chance);
    const colors = { linkStatusColor: COLORS[status] };
    const labels = [radio.parentPort, 'DATA_1', status === 'OK' ? '10.1G' : 'No light'];
    return linkOf(`to ${radio.name}`, [radio.parent, radio.name], labels, colors);
  });
  const links = [
    linkOf('to extension', [first?.name ?? '', extension.name], ['P', 'B1', '10.1G']),
    linkOf('between basebands', [first?.name ?? '', second?.name ?? ''], ['IDL1', 'IDL1'], { status: 'OK' }),
    ...cables,
    ...(upper && lower
      ? [linkOf('between radios', [upper.name, lower.name], ['AUX', 'AUX', 'IPL'], { isIpl: true })]
      : []),
  ];
  return { boxes, links: Object.fromEntries(links.map((link) => [link.linkId, link])) };
}
