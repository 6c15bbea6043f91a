export const LanguageExport = {};
