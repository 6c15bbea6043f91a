import { useWindowDimensions, View } from 'react-native';
import { VantorIcon } from '../../../../../components/Icons';
import { onControls, Text } from '../../../../../components/Text';
import { Touchable } from '../../../../../components/Touchables';
import { Fonts, themedStyles, useTheme } from '../../../../../components/theme';
import { VantorFooterButton } from '../../../../../components/VantorFooterButton';
import { dtFormatForSA } from '../../core/dates';
import { ReportStatus } from '../../core/ReportStatus';
import type { ReportAudit } from '../../core/reportParams';
import type { ReportView } from './report';

const getReportHeaderStyles = themedStyles((colors) => ({
  header: { flexDirection: 'row', alignItems: 'center', backgroundColor: colors.primaryBackground },
  arrow: { width: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  arrowIcon: { color: colors.text },
  idle: { opacity: 0.3 },
  middle: { flex: 1, alignItems: 'center', paddingHorizontal: 8, paddingVertical: 8, rowGap: 2 },
  /** A phone that lies on its side has little height to spare. */
  flat: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 16, paddingVertical: 2 },
  node: { fontFamily: Fonts.OndreaBold, fontSize: 20, textAlign: 'center', color: colors.text },
  date: { fontFamily: Fonts.Ondrea, fontSize: 16, color: colors.text },
  status: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  name: { fontFamily: Fonts.Ondrea, fontSize: 22, color: colors.text },
  views: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'stretch', justifyContent: 'center' },
}));

interface ReportHeaderProps {
  readonly node: string;
  readonly audit: ReportAudit;
  readonly name: string;
  readonly views: readonly ReportView[];
  readonly view: string;
  readonly onChooseView: (view: string) => void;
  /** What the arrows do. Without this there are no arrows, and one that does nothing is pale. */
  readonly arrows?: Readonly<Record<'left' | 'right', (() => void) | undefined>>;
  readonly otherDate?: string;
}

/** Says which report this is, of which node and audit, and leads to the other audit and to the other tables. */
export function ReportHeader(props: ReportHeaderProps) {
  const { node, audit, name, views, view, onChooseView, arrows, otherDate } = props;
  const styles = getReportHeaderStyles(useTheme());
  const { width, height } = useWindowDimensions();
  const arrow = (side: 'left' | 'right') =>
    arrows && (
      <Touchable
        style={styles.arrow}
        disabled={!arrows[side]}
        accessibilityLabel={dtFormatForSA(otherDate)}
        onPress={arrows[side]}
      >
        <VantorIcon name={`chevron-${side}`} size={40} style={[styles.arrowIcon, !arrows[side] && styles.idle]} />
      </Touchable>
    );
  return (
    <View style={styles.header}>
      {arrow('left')}
      <View style={[styles.middle, width > height && styles.flat]}>
        <Text {...onControls} style={styles.node}>
          {node}
        </Text>
        <Text {...onControls} style={styles.date}>
          {dtFormatForSA(audit.auditDate)}
        </Text>
        <View style={styles.status}>
          <Text {...onControls} style={styles.name}>
            {name}
          </Text>
          <ReportStatus value={audit.status} />
        </View>
        {views.length > 0 && (
          <View style={styles.views}>
            {views.map(({ key, text }) => (
              <VantorFooterButton key={key} primary={key === view} text={text} action={() => onChooseView(key)} />
            ))}
          </View>
        )}
      </View>
      {arrow('right')}
    </View>
  );
}
