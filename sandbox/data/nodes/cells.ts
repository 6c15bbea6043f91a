import type { Chance } from '../chance';
import type { Equipment } from './equipment';
import { someStatus } from './statuses';

export const cellStates = ({ cells }: Equipment, chance: Chance) =>
  cells.map(({ name, technology, cellType, band, sector, radio }, index) => {
    const status = someStatus(chance);
    const isNr = technology === 'NR';
    const carrier = 1200 + chance.below(8) * 150;
    const row = {
      cell: name,
      technology,
      sector,
      sectorPower: radio.ports * 40_000,
      adminState: status === 'NOT OK' ? 'LOCKED' : 'UNLOCKED',
      operState: status === 'NOT OK' ? 'DISABLED' : 'ENABLED',
      cellBarred: status === 'Warning' ? 'BARRED' : 'NOT_BARRED',
      plmnReserved: 'false',
      plmnStatus: status,
      cellType,
      band,
      cid: index + 1,
      phyCID: chance.below(504),
      tac: 41_000 + sector,
      cellRange: 15_000,
      arfcndl: carrier,
      arfcnul: isNr ? carrier : carrier + 18_000,
      bwdl: isNr ? 100 : 20,
      bwul: isNr ? 100 : 20,
      ...(isNr
        ? { nrcid: 900_000 + index, ailgPdcch: 'false', ailgPrb: 'false' }
        : {
            ailg: 'false',
            dlOnly: 'false',
            txPowerMaxTRM: 46,
            antennasRX: radio.ports,
            antennasTX: radio.ports,
            sectorShape: 'Macro',
          }),
      adminStateColor: 'Green',
    };
    return { status, row };
  });

const percent = (chance: Chance) => (100 - chance.below(300) / 100).toFixed(2);

const isRate = (name: string) => /(Rate|Retainability)$/.test(name);

/** What is counted adds up for the whole node. Of a rate this is the average. */
function together<Row extends object>(rows: readonly Row[], total: Row): Row {
  const figures = Object.entries(total).map(([name, own]) => {
    const sum = rows.reduce((all, row) => all + Number(Reflect.get(row, name)), 0);
    if (typeof own === 'boolean' || Number.isNaN(sum)) return [name, own];
    const figure = isRate(name) ? sum / rows.length : sum;
    return [name, typeof own === 'string' ? figure.toFixed(2) : figure];
  });
  return Object.fromEntries(figures);
}

/** Puts the summary rows between the others. The app has to move them to the end. */
function withSummaries<Row extends object>(rows: readonly Row[], summary: (label: string) => Row): readonly Row[] {
  const middle = Math.ceil(rows.length / 2);
  const total = rows.length ? together(rows, summary('Node total')) : summary('Node total');
  return [...rows.slice(0, middle), total, ...rows.slice(middle), summary('Market average')];
}

export function lteTraffic({ cells }: Equipment, chance: Chance) {
  const traffic = (cell: string, summaryRow: boolean) => ({
    summaryRow,
    operStatus: someStatus(chance),
    cell,
    numUEs: chance.below(900),
    accInitialERabEstabSuccRate: percent(chance),
    accInitialErabSetupSuccRate: percent(chance),
    accInitialUEContextEstabSuccRate: percent(chance),
    intDlThroughputKbps: 8000 + chance.below(90_000),
    intUlThroughputKbps: 900 + chance.below(20_000),
    mobHoExecSuccRate: percent(chance),
    mobHoPrepSuccRate: percent(chance),
    mobMobilitySuccRate: percent(chance),
    retERabRetainabilityRate: (chance.below(90) / 100).toFixed(2),
    retErabRelAbnormal: chance.below(60),
  });
  const own = cells.filter(({ technology }) => technology === 'LTE').map(({ name }) => traffic(name, false));
  return withSummaries(own, (label) => traffic(label, true));
}

export function nrTraffic({ cells }: Equipment, chance: Chance) {
  const traffic = (cell: string, summaryRow: boolean) => ({
    summaryRow,
    operStatus: someStatus(chance),
    cell,
    accEndcSetupSuccessRate: percent(chance),
    accEndcSetupScgUeSuccessRate: percent(chance),
    accEndcNRDRBSetupSuccessRate: percent(chance),
    intActivUEsDl: (chance.below(3000) / 100).toFixed(2),
    intActivUEsUl: (chance.below(1500) / 100).toFixed(2),
    retEndcUeRelAbnormal: chance.below(40),
    retNrLegRetainability: (chance.below(90) / 100).toFixed(2),
  });
  const own = cells.filter(({ technology }) => technology === 'NR').map(({ name }) => traffic(name, false));
  return withSummaries(own, (label) => traffic(label, true));
}
