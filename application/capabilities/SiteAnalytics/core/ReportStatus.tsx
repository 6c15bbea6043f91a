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

/** An unknown status counts as a failure. */
export const signOf = (status: string): Sign => SIGNS[status] ?? FAILED;

interface ReportStatusProps {
  readonly value?: string | null;
  /** The service's name for the colour. Without it the status has its own. */
  readonly color?: unknown;
}

/** Shows how a report, or a row of one, turned out. While that is not known it shows nothing. */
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
