export const AppsWizard = {};
