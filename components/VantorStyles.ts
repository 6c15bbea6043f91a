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

/** The styles that screens build their own on. */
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
  // The main shell's own: looked up when read, because the shell is made of the kit.
  get getMenuTilesContainerStyles() {
    return getShellParts().getMenuTilesContainerStyles;
  },
  get getMenuSubsectionContainerStyles() {
    return getShellParts().getMenuSubsectionContainerStyles;
  },
};
