export const DefaultModuleHomeScreenDescription = {
  beginning: 'This is the default module, where no business functionalities are available. Please go to ',
  bold: 'Modules',
  end: ' and select a module which you would like to use.',
};
