export const LanguageExport = {
  Title: 'Language export',
  Description: 'Export localization data',
  Default: 'Default',
  SelectLanguage: 'Select language',
  ExportButton: 'Export',
};
