import { Logger } from '../../../base/log/Logger';
import { type AppThunk, sliceOf } from '../../../base/store';
import { getDefaultTranslations, getTranslations } from '../../../base/texts';
import { files } from '../../../device/files';
import { openFile } from '../../../device/share';
import { countedBy } from '../../frame/actions/counted';
import { languageExportSlice } from './slice';
import { textTable } from './textTable';

const log = new Logger('LanguageExport');
const types = languageExportSlice.actions;
const counted = countedBy(languageExportSlice, (loading) => types.UPDATE_LOADING({ loading }), log);

const FOLDER = `${files.folders.documents}/localizations`;

const writeTexts = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const { language } = sliceOf(getState(), languageExportSlice);
  log.info(`Exporting language: ${language || 'default'}`);
  const texts = language ? getTranslations(language) : (getDefaultTranslations().en ?? {});
  const time = new Date().toISOString().replaceAll(':', '.');
  const path = `${FOLDER}/${language || 'en_default'}-${time}.csv`;
  await files.write(path, textTable(texts));
  await openFile(path, 'text/plain');
};

/** Writes the texts of the chosen language into a file, and opens it. */
export const exportLanguage = () => counted(writeTexts(), Logger.formatErrorLog);

/** Deletes the files that this screen has written. */
export const clear = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    await Promise.all((await files.list(FOLDER)).map((path) => files.remove(path)));
    dispatch(types.CLEAR());
  } catch (error) {
    log.error(error);
  }
};
