export {
  ActionBoxStyles,
  getLoginTitleAzureStyles,
  getLoginTitleStyles,
  getToolbarMenuStyles,
  HeaderMainScreenStyles,
  LoginLogoAzureStyles,
  LoginLogoStyles,
  TolvaneToolbarMenuStyles,
} from './branding';
export { getButtonStyles, getFooterButtonStyles, getIconButtonStyles } from './buttons';
export { getCheckboxStyles } from './checkboxes';
export {
  type FooterStyles,
  getStyledContainerStyles,
  getStyledContentStyles,
  getStyledFooterStyles,
  getStyledHeaderStyles,
} from './containers';
export { getFormCheckboxStyles, getFormCommonStyles, getFormInputStyles, getFormTextStyles } from './forms';
export { getInputWithButtonStyles, getInputWithIconStyles, getSignumInputStyles } from './inputs';
export { DetailsScreenStyles, getHeaderLabelStyles, getLabelStyles } from './labels';
export {
  DataWarehouseUnavailableErrorStylesDark,
  DataWarehouseUnavailableErrorStylesLight,
  getDataWarehouseUnavailableErrorStyles,
  getErrorNotificationStyles,
  getLoadingComponentStyles,
  getLoadingModalStyles,
  getWarningNotificationStyles,
  LoadingIconStyles,
} from './notices';
export { getFilePickerStyles, getModalPickerStyles, getMultiChoicePickerStyles } from './pickers';
export { getSwitchStyles, SwitchStyleLight, SwitchStylesDark } from './switches';
