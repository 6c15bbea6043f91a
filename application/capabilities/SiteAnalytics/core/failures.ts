import { t } from '../../../../base/texts';
import { vantorToast } from '../../../../base/utils/vantorToast';

/** What the user hears of an order or a way on that failed. The screen stays as it is, for another try. */
export const sayItFailed = () =>
  vantorToast.showLongToast(t('ManagementCockpit.Commons.DataWarehouseAnavailableMessage'));
