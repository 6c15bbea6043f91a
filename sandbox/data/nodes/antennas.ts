import type { Chance } from '../chance';
import type { Equipment } from './equipment';
import { colorOf, type Status, someStatus } from './statuses';

/** One tilt unit for each antenna. The app's narrow table shows the fields in this order. */
export const tilts = ({ radios }: Equipment, chance: Chance) =>
  radios.map((radio, index) => {
    const status = someStatus(chance);
    const row = {
      iuantBsid: `ANT-${radio.sector}-${index + 1}`,
      anuAdmState: chance.below(15) ? 'UNLOCKED' : 'LOCKED',
      anuOpState: status === 'NOT OK' ? 'DISABLED' : 'ENABLED',
      retOpState: status === 'OK' ? 'ENABLED' : 'DISABLED',
      userLabel: `Sector ${radio.sector}, ${radio.board.split(' ').at(-1)}`,
      antennUnitGroup: `AntennaUnitGroup=${radio.sector},AntennaNearUnit=${index + 1},RetSubUnit=1`,
      onUnitUniqueId: `TA${radio.serial}`,
      retTilt: `${chance.below(12)}.${chance.below(10)}`,
      status,
    };
    return { status, row };
  });

const LETTERS = ['A', 'B', 'C', 'D', 'E', 'F', 'G', 'H'] as const;
const portsOf = (count: number) => LETTERS.slice(0, count);

/** How well each antenna branch is matched: as a ratio, where 1 is perfect, or as return loss, where high is good. */
const match = (kind: 'vswr' | 'returnLoss') => (equipment: Equipment, chance: Chance) =>
  equipment.cells.map(({ name, technology, sector, radio }) => {
    const branches = portsOf(radio.ports).map((letter) => ({
      letter,
      status: someStatus(chance),
      by: chance.below(20),
    }));
    const isBad = branches.some((branch) => branch.status !== 'OK');
    const status: Status = isBad ? 'NOT OK' : 'OK';
    const measured = (branch: (typeof branches)[number]) => {
      const ratio = (branch.status === 'OK' ? 1.05 : 1.8) + branch.by / 100;
      return kind === 'vswr' ? ratio.toFixed(2) : (-20 * Math.log10((ratio - 1) / (ratio + 1))).toFixed(1);
    };
    const row = {
      cell: name,
      technology,
      sector,
      rruType: radio.board,
      auxpiu: radio.name,
      ...Object.fromEntries(branches.map((branch) => [`branch${branch.letter}`, measured(branch)])),
      status,
      ...Object.fromEntries(
        branches.map((branch) => [`branch${branch.letter}Color`, branch.status === 'OK' ? 'Green' : 'Red']),
      ),
      maxBranches: radio.ports,
    };
    return { status, row };
  });

export const standingWaves = match('vswr');
export const returnLosses = match('returnLoss');

/** The noise at the receivers of each cell. */
export const uplinkNoise = ({ cells }: Equipment, chance: Chance) =>
  cells.map(({ name, technology, sector, radio }) => {
    const status = someStatus(chance);
    const noise = () => (-118 + (status === 'OK' ? 0 : 14) + chance.below(30) / 10).toFixed(1);
    const ports = portsOf(radio.ports);
    const row = {
      cell: name,
      technology,
      sector,
      radioModel: radio.board,
      device: radio.name,
      pusch: noise(),
      pucch: noise(),
      ...Object.fromEntries(ports.map((letter) => [`rfPort${letter}`, noise()])),
      delta: status === 'OK' ? chance.below(12) / 4 : 8 + chance.below(30) / 4,
      status,
      puschColor: colorOf(status),
      pucchColor: colorOf(status),
      ...Object.fromEntries(ports.map((letter) => [`port${letter}Color`, status === 'OK' ? 'Green' : 'Red'])),
      maxRFPorts: radio.ports,
      adminStateColor: 'Green',
    };
    return { status, row };
  });
