export { getButtonStyles, getFooterButtonStyles, getIconButtonStyles } from './buttons';
export { getCheckboxStyles } from './checkboxes';
export {
  type FooterStyles,
  getStyledContainerStyles,
  getStyledContentStyles,
  getStyledFooterStyles,
  getStyledHeaderStyles,
} from './containers';
export { getInputWithButtonStyles, getInputWithIconStyles, getSignumInputStyles } from './inputs';
export { DetailsScreenStyles, getHeaderLabelStyles, getLabelStyles } from './labels';
export { getFilePickerStyles, getModalPickerStyles, getMultiChoicePickerStyles } from './pickers';
