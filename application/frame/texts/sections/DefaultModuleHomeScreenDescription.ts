export const DefaultModuleHomeScreenDescription = {};
