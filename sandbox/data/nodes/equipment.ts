import { Chance } from '../chance';
import { REMARKABLE } from './networks';

export interface Unit {
  readonly name: string;
  readonly board: string;
  readonly serial: string;
  readonly productNumber: string;
  readonly revision: string;
}

export interface Radio extends Unit {
  readonly sector: number;
  readonly ports: number;
  /** The baseband or extension unit that the radio is connected to, and the port there. */
  readonly parent: string;
  readonly parentPort: string;
}

export interface Cell {
  readonly name: string;
  readonly technology: 'LTE' | 'NR';
  readonly cellType: 'EUtranCellFDD' | 'EUtranCellTDD' | 'NRCellDU';
  readonly band: string;
  readonly sector: number;
  readonly radio: Radio;
}

/** The equipment of a node. It is the same in every audit. */
export interface Equipment {
  readonly node: string;
  readonly basebands: readonly Unit[];
  readonly extension: Unit;
  readonly radios: readonly Radio[];
  readonly cells: readonly Cell[];
}

const BANDS = [
  { band: 'B7', technology: 'LTE', cellType: 'EUtranCellFDD', board: 'TRU 4T4R B7', ports: 4 },
  { band: 'B20', technology: 'LTE', cellType: 'EUtranCellFDD', board: 'TRU 2T2R B20', ports: 2 },
  { band: 'B38', technology: 'LTE', cellType: 'EUtranCellTDD', board: 'TRU 8T8R B38', ports: 8 },
  { band: 'n78', technology: 'NR', cellType: 'NRCellDU', board: 'TRU 8T8R n78', ports: 8 },
] as const;

const SECTORS: Readonly<Record<string, number>> = { [REMARKABLE.huge]: 125, [REMARKABLE.wellKnown]: 9 };

function build(node: string): Equipment {
  const chance = new Chance(node);
  const unit = (name: string, board: string): Unit => ({
    name,
    board,
    serial: `T${chance.digits(9)}`,
    productNumber: `TPN ${chance.digits(3)} ${chance.digits(4)}/${1 + chance.below(9)}`,
    revision: `R${1 + chance.below(8)}${chance.oneOf(['A', 'B', 'C', 'D'])}`,
  });
  const sectors = SECTORS[node] ?? 2 + chance.below(3);
  const bands = SECTORS[node] ? BANDS : BANDS.slice(0, 2 + chance.below(3));
  const basebands = [unit('BB-1', 'TBB 6600'), unit('BB-2', 'TBB 6600')];
  const extension = unit('XMU-1', 'TXM 03');

  const places = Array.from({ length: sectors }, (_, index) => index + 1).flatMap((sector) =>
    bands.map((band) => ({ ...band, sector })),
  );
  const radios = places.map(({ board, ports, sector }, index): Radio => {
    const onExtension = index % 3 === 2;
    return {
      ...unit(`RRU-${index + 1}`, board),
      sector,
      ports,
      parent: onExtension ? extension.name : `BB-${1 + (index % 2)}`,
      parentPort: String.fromCharCode(65 + (index % 16)) + (index >= 16 ? Math.floor(index / 16) : ''),
    };
  });
  const cells = places.flatMap(({ technology, cellType, band, sector }, index): readonly Cell[] => {
    const radio = radios[index];
    const name = `${node.slice(0, 7)}_${band}_${sector}`;
    return radio ? [{ name, technology, cellType, band, sector, radio }] : [];
  });
  return { node, basebands, extension, radios, cells };
}

const built = new Map<string, Equipment>();

export function equipmentOf(node: string): Equipment {
  const equipment = built.get(node) ?? build(node);
  built.set(node, equipment);
  return equipment;
}
