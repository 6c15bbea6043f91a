import { getShellParts } from './shellParts';
import {
  ActionBoxStyles,
  getButtonStyles,
  getCheckboxStyles,
  getFooterButtonStyles,
  getFormCheckboxStyles,
  getFormCommonStyles,
  getFormInputStyles,
  getFormTextStyles,
  getInputWithIconStyles,
  getLoginTitleStyles,
  getStyledContainerStyles,
  getStyledContentStyles,
  getStyledFooterStyles,
  getToolbarMenuStyles,
  HeaderMainScreenStyles,
  LoginLogoStyles,
  TolvaneToolbarMenuStyles,
} from './styles';
import { getListStyles } from './VantorList/styles';
import { getListWithSearchStyles } from './VantorListWithSearch/styles';

/** Screens build their own styles from these. */
export const VantorStyles = {
  ActionBoxStyles,
  getButtonStyles,
  getCheckboxStyles,
  getFooterButtonStyles,
  getFormCheckboxStyles,
  getFormCommonStyles,
  getFormInputStyles,
  getFormTextStyles,
  getInputWithIconStyles,
  getListStyles,
  getListWithSearchStyles,
  getLoginTitleStyles,
  getStyledContainerStyles,
  getStyledContentStyles,
  getStyledFooterStyles,
  getToolbarMenuStyles,
  HeaderMainScreenStyles,
  LoginLogoStyles,
  TolvaneToolbarMenuStyles,
  // These belong to the main shell. Read them only when needed, because the shell itself uses the kit.
  get getMenuTilesContainerStyles() {
    return getShellParts().getMenuTilesContainerStyles;
  },
  get getMenuSubsectionContainerStyles() {
    return getShellParts().getMenuSubsectionContainerStyles;
  },
};
