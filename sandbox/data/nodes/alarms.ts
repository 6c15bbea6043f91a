import type { Chance } from '../chance';
import type { Equipment } from './equipment';
import type { Status } from './statuses';

interface Kind {
  readonly severity: string;
  readonly statusColor: string;
  readonly status: Status;
  readonly cause: string;
  readonly text: string;
}

const KINDS: readonly Kind[] = [
  {
    severity: 'Critical',
    statusColor: 'Red',
    status: 'NOT OK',
    cause: 'Link failure',
    text: 'No light on the fibre since the last restart. Check the connector at the radio first, then the patch panel.',
  },
  { severity: 'Major', statusColor: 'Red', status: 'NOT OK', cause: 'Antenna fault', text: 'VSWR over threshold' },
  { severity: 'Minor', statusColor: 'Yellow', status: 'NOT OKB', cause: 'Fan failure', text: 'Fan 2 stands still' },
  { severity: 'Warning', statusColor: 'Blue', status: 'Warning', cause: 'Clock drift', text: 'Holdover for 3 hours' },
  { severity: 'Cleared', statusColor: 'Green', status: 'OK', cause: 'Door open', text: 'Site door open, closed again' },
];

export const alarms = ({ radios, node }: Equipment, chance: Chance, at: Date) =>
  Array.from({ length: chance.below(3) === 0 ? 0 : 1 + chance.below(radios.length + 4) }, (_, index) => {
    const { status, severity, statusColor, cause, text } = chance.oneOf(KINDS);
    const [alarmDate, alarmTime = ''] = new Date(at.getTime() - (index * 53 + chance.below(50)) * 60_000)
      .toISOString()
      .split('T');
    const row = {
      alarmDate,
      alarmTime: alarmTime.slice(0, 8),
      alarmSeverity: severity,
      alarmCause: cause,
      additionalText: text,
      moReference: `ManagedElement=${node},Equipment=1,FieldReplaceableUnit=${chance.oneOf(radios).name}`,
      statusColor,
    };
    return { status, row };
  });
