import { vantorToast } from '../../../../base/utils/vantorToast';
import { unavailableText } from '../../../frame/requests/unavailableText';

/** What the user hears of an order or a way on that failed. The screen stays as it is, for another try. */
export const sayItFailed = () => vantorToast.showLongToast(unavailableText());
