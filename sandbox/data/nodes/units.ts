import type { Chance } from '../chance';
import type { Equipment } from './equipment';
import { type Status, someStatus } from './statuses';

export const hardware = ({ basebands, extension, radios }: Equipment, chance: Chance, at: Date) =>
  [...basebands, extension, ...radios].map((unit) => {
    const status = someStatus(chance);
    const isFaulty = status !== 'OK';
    const row = {
      serial: unit.serial,
      device: unit.name,
      board: unit.board,
      productNumber: unit.productNumber,
      revision: unit.revision,
      riLinks: 'parentPort' in unit ? String(unit.parentPort) : 'A B C D',
      temp: 28 + chance.below(20) + (isFaulty ? 35 : 0),
      date: at.toISOString().slice(0, 10),
      issueType: isFaulty ? 'Temperature' : '',
      issueSubType: isFaulty ? 'Too warm' : '',
      issueDetails: isFaulty ? 'Clean the air inlet' : '',
      status,
      tempColor: isFaulty ? 'Red' : 'Green',
      adminStateColor: 'Green',
    };
    return { status, row };
  });

const SLOGANS = ['Door open', 'Smoke', 'Battery low', 'Mains failure', 'Air conditioning', 'Water in the shelter'];

/** The alarms that the site's sensors report through the support alarm unit. */
export const siteAlarms = (_: Equipment, chance: Chance) =>
  SLOGANS.map((slogan, index) => {
    const status = someStatus(chance);
    const row = {
      mo: `AlarmPort=${index + 1}`,
      adminState: chance.below(6) ? 'UNLOCKED' : 'LOCKED',
      operState: status === 'NOT OK' ? 'DISABLED' : 'ENABLED',
      slogan,
      normallyOpen: String(index % 2 === 0),
      severity: chance.oneOf(['MINOR', 'MAJOR', 'CRITICAL']),
      sauStatus: status,
    };
    return { status, row };
  });

const ISSUES: Readonly<Record<Status, readonly [type: string, subType: string]>> = {
  OK: ['No issue', ''],
  'Borderline OK': ['Optical power', 'Close to the limit'],
  Warning: ['Bit errors', 'Rare'],
  'NOT OKB': ['Optical power', 'Low'],
  'NOT OK': ['Link down', 'No light received'],
};

const ADVICE =
  '1. Clean both connectors.\n2. Exchange the patch cable.\n3. Exchange the optical module at the radio, then the one at the baseband.';

/** The fibres between basebands and radios, and the cables to the transport network. */
export const links = ({ basebands, radios, cells }: Equipment, chance: Chance, at: Date) =>
  radios.map((radio, index) => {
    const status = someStatus(chance);
    const [issueType, issueSubType] = ISSUES[status];
    const isTransport = index === 0;
    const power = () => (-3 - chance.below(40) / 10 - (status === 'OK' ? 0 : 14)).toFixed(1);
    const row = {
      riLink: isTransport ? 'TN-1' : `${radio.parent.replace('-', '')}-${radio.parentPort}`,
      issueType,
      issueSubType,
      cpriStatus: status,
      cpriStatusColor: status === 'Warning' ? 'Yellow' : null,
      auditDate: at.toISOString(),
      cellImpact: cells.find((cell) => cell.radio === radio)?.name ?? '',
      board1: isTransport ? basebands[0]?.board : radio.parent,
      board1MO: `FieldReplaceableUnit=${radio.parent}`,
      board1Port: isTransport ? 'TN_A' : radio.parentPort,
      board2: radio.board,
      board2MO: `FieldReplaceableUnit=${radio.name}`,
      board2Port: 'DATA_1',
      issueDetails: status === 'OK' ? '' : `${issueType}: ${issueSubType}`,
      recommendedActions: status === 'OK' ? '' : ADVICE,
      alarmContext: status === 'NOT OK' ? 'Link failure' : '',
      alarmContextDetails: status === 'NOT OK' ? `Since ${at.toISOString().slice(0, 10)}` : '',
      tXdBm1: power(),
      tXdBm2: power(),
      rXdBm1: power(),
      rXdBm2: power(),
      beR1: status === 'OK' ? 0 : 1e-9,
      beR2: 0,
      temP1: 30 + chance.below(20),
      temP2: 30 + chance.below(20),
      wL1: 1310,
      wL2: 1310,
      admOpMode: isTransport ? '10G_FULL' : null,
      operationalSpeed: isTransport ? '10G_FULL' : null,
    };
    return { status, row };
  });
