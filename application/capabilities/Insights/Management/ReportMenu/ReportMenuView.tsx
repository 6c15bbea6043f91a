import { useEffect, useState } from 'react';
import type { ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { orientation } from '../../../../../device/orientation';
import { VantorMenuSubsectionContainer } from '../../../../shell/menu/VantorMenuSubsectionContainer';

const REPORTS = [
  ['ManagementCockpit.HwReturnInsights.Title', 'HWReturnInsightsReport'],
  ['ManagementCockpit.HwReplacementHistory.Title', 'ManagementHwReplacementHistory'],
  ['ManagementCockpit.HwReturnRateInsights.Title', 'HWReturnRateInsightsReport'],
] as const;

let openMenus = 0;

/** The reports turn with the phone. One menu can open before another one that it replaces closes. */
function useTurning() {
  useEffect(() => {
    openMenus += 1;
    void orientation.unlock();
    return () => {
      openMenus -= 1;
      if (openMenus === 0) void orientation.lockToPortrait();
    };
  }, []);
}

export default function ReportMenuView({ navigation }: ScreenProps) {
  useTurning();
  const [menu] = useState(() => ({
    subsections: REPORTS.map(([title, routeName]) => ({ title: t(title), routeName, params: { serviceUrl: '' } })),
  }));
  return <VantorMenuSubsectionContainer subsection={menu} navigation={navigation} />;
}
