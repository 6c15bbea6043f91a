import { useState } from 'react';
import type { ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { VantorMenuSubsectionContainer } from '../../../../shell/menu/VantorMenuSubsectionContainer';
import { useScreenTurn } from '../core/screenTurn';

const REPORTS = [
  ['ManagementCockpit.HwReturnInsights.Title', 'HWReturnInsightsReport'],
  ['ManagementCockpit.HwReplacementHistory.Title', 'ManagementHwReplacementHistory'],
  ['ManagementCockpit.HwReturnRateInsights.Title', 'HWReturnRateInsightsReport'],
] as const;

export default function ReportMenuView({ navigation }: ScreenProps) {
  useScreenTurn('free');
  const [menu] = useState(() => ({
    subsections: REPORTS.map(([title, routeName]) => ({ title: t(title), routeName, params: { serviceUrl: '' } })),
  }));
  return <VantorMenuSubsectionContainer subsection={menu} navigation={navigation} />;
}
