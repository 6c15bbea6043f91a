export { getButtonStyles, getFooterButtonStyles, getIconButtonStyles } from './buttons';
export { getCheckboxStyles } from './checkboxes';
export { getInputWithButtonStyles, getInputWithIconStyles, getSignumInputStyles } from './inputs';
export { getFilePickerStyles, getModalPickerStyles, getMultiChoicePickerStyles } from './pickers';
