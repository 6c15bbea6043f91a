import type { ListedScreen } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { CellRow } from './records';
import { cellDetailsTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    cellPLMNStatusDetails: { readonly item: CellRow };
    cellPLMNStatusDetailsLTE: { readonly item: CellRow };
  }
}

const cellDetails = (title: string) =>
  lazyScreen(() => import('./CellDetailsView'), {
    SCREEN_PATH: '/SiteAnalytics/ENodeBDetails/CellPLMNStatusDetails',
    SCREEN_TITLE: trackScreenTitle(`SiteAnalytics.CellPLMNStatusDetails.${title}`),
  });

export const NrCellDetails: ListedScreen = { View: cellDetails('Title'), texts: cellDetailsTexts };
export const LteCellDetails: ListedScreen = { View: cellDetails('TitleLTE') };
