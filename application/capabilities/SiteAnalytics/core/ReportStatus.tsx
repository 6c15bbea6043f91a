import { VantorIcon } from '../../../../components/Icons';
import { Text } from '../../../../components/Text';
import { CommonColors } from '../../../../components/theme';

export interface Sign {
  readonly icon: string;
  readonly color: string;
}

const FAILED: Sign = { icon: 'cross1', color: CommonColors.errorRed };

const SIGNS: Readonly<Record<string, Sign>> = {
  OK: { icon: 'check1', color: CommonColors.greenSuccess },
  '-': { icon: 'check1', color: CommonColors.greenSuccess },
  'Borderline OK': { icon: 'checkmark-circle-outline', color: CommonColors.yellowOK },
  'NOT OKB': { icon: 'ios-checkmark-circle-outline', color: CommonColors.yellowOK },
  'NOT OK': FAILED,
  Warning: { icon: 'checkmark-circle-outline', color: CommonColors.blueOk },
};

/** The colours that the service names. */
const COLORS: Readonly<Record<string, string>> = {
  Green: CommonColors.greenSuccess,
  Red: CommonColors.errorRed,
  Yellow: CommonColors.yellowOK,
  Gray: CommonColors.grayInfo,
  Blue: CommonColors.blueOk,
  blue: CommonColors.blueOk,
};

export const namedColor = (name: unknown): string | undefined => (typeof name === 'string' ? COLORS[name] : undefined);

/** A status that nobody knows counts as a failure. */
export const signOf = (status: string): Sign => SIGNS[status] ?? FAILED;

interface ReportStatusProps {
  readonly value?: string | null;
  /** The service's name of a colour, in place of the status' own. */
  readonly color?: unknown;
}

/** How a report, or a row of one, turned out. Nothing stands for what is not known yet. */
export function ReportStatus({ value, color }: ReportStatusProps) {
  if (!value) return null;
  if (value === 'N/A') return <Text style={{ color: CommonColors.grayInfo }}>N/A</Text>;
  const sign = signOf(value);
  return (
    <Text aria-label={value} role="img">
      <VantorIcon name={sign.icon} size={24} style={{ color: namedColor(color) ?? sign.color }} />
    </Text>
  );
}
