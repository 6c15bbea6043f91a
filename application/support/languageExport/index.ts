import { placeholderFeature } from '../../frame/placeholder';

export const LanguageExportFeature = placeholderFeature('languageExport', 'LanguageExport.Title');
