import dayjs from 'dayjs';
import ar from 'dayjs/locale/ar';
import bg from 'dayjs/locale/bg';
import cs from 'dayjs/locale/cs';
import da from 'dayjs/locale/da';
import de from 'dayjs/locale/de';
import deAt from 'dayjs/locale/de-at';
import deCh from 'dayjs/locale/de-ch';
import el from 'dayjs/locale/el';
import enAu from 'dayjs/locale/en-au';
import enCa from 'dayjs/locale/en-ca';
import enGb from 'dayjs/locale/en-gb';
import enIe from 'dayjs/locale/en-ie';
import enIn from 'dayjs/locale/en-in';
import enNz from 'dayjs/locale/en-nz';
import es from 'dayjs/locale/es';
import esMx from 'dayjs/locale/es-mx';
import et from 'dayjs/locale/et';
import fi from 'dayjs/locale/fi';
import fr from 'dayjs/locale/fr';
import frCa from 'dayjs/locale/fr-ca';
import frCh from 'dayjs/locale/fr-ch';
import he from 'dayjs/locale/he';
import hr from 'dayjs/locale/hr';
import hu from 'dayjs/locale/hu';
import id from 'dayjs/locale/id';
import it from 'dayjs/locale/it';
import ja from 'dayjs/locale/ja';
import ko from 'dayjs/locale/ko';
import lt from 'dayjs/locale/lt';
import lv from 'dayjs/locale/lv';
import nb from 'dayjs/locale/nb';
import nl from 'dayjs/locale/nl';
import pl from 'dayjs/locale/pl';
import pt from 'dayjs/locale/pt';
import ptBr from 'dayjs/locale/pt-br';
import ro from 'dayjs/locale/ro';
import ru from 'dayjs/locale/ru';
import sk from 'dayjs/locale/sk';
import sl from 'dayjs/locale/sl';
import sr from 'dayjs/locale/sr';
import sv from 'dayjs/locale/sv';
import th from 'dayjs/locale/th';
import tr from 'dayjs/locale/tr';
import uk from 'dayjs/locale/uk';
import vi from 'dayjs/locale/vi';
import zh from 'dayjs/locale/zh';
import zhTw from 'dayjs/locale/zh-tw';
import { Logger } from '../../../base/log/Logger';
import { getCrrentLocale } from '../../../base/texts';

export const logger = new Logger('DateTimeFormatter');

let isChosen = false;

const offered: Readonly<Record<string, ILocale>> = {
  ar,
  bg,
  cs,
  da,
  de,
  'de-at': deAt,
  'de-ch': deCh,
  el,
  'en-au': enAu,
  'en-ca': enCa,
  'en-gb': enGb,
  'en-ie': enIe,
  'en-in': enIn,
  'en-nz': enNz,
  es,
  'es-mx': esMx,
  et,
  fi,
  fr,
  'fr-ca': frCa,
  'fr-ch': frCh,
  he,
  hr,
  hu,
  id,
  it,
  ja,
  ko,
  lt,
  lv,
  nb,
  nl,
  pl,
  pt,
  'pt-br': ptBr,
  ro,
  ru,
  sk,
  sl,
  sr,
  sv,
  th,
  tr,
  uk,
  vi,
  zh,
  'zh-tw': zhTw,
};

/** Called for the first date that is shown: from then on all dates are in the language that the phone has now. */
export function chooseLocale(): void {
  if (isChosen) return;
  const locale = getCrrentLocale();
  if (!locale) {
    logger.info('No locale to use!');
    return;
  }
  const code = locale.languageCode.toLowerCase();
  dayjs.locale(offered[code] ?? offered[code.split('-')[0] ?? ''] ?? 'en');
  isChosen = true;
}
