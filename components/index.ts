import { VantorIcon } from './Icons';
import { CustomModal } from './ModalWindow';
import { getShellParts } from './shellParts';
import { VantorActionBox } from './VantorActionBox';
import { VantorAutoSizeHeaderTitle } from './VantorAutoSizeHeaderTitle';
import { VantorBubleButton } from './VantorBubleButton';
import { VantorButton } from './VantorButton';
import { VantorCheckbox } from './VantorCheckbox';
import { VantorCheckboxWithLabel } from './VantorCheckboxWithLabel';
import { VantorCollapsingList } from './VantorCollapsingList';
import { VantorFilePicker } from './VantorFilePicker';
import { VantorFooterButton } from './VantorFooterButton';
import { VantorFormCheckbox } from './VantorFormCheckbox';
import { VantorFormInput } from './VantorFormInput';
import { VantorFormInputMultiline } from './VantorFormInputMultiline';
import { VantorFormLabel } from './VantorFormLabel';
import { VantorFormMultiChoicePicker } from './VantorFormMultiChoicePicker';
import { VantorFormPicker } from './VantorFormPicker';
import { VantorFormSegmentInput } from './VantorFormSegmentInput';
import { VantorFormText } from './VantorFormText';
import { VantorFormWithButton } from './VantorFormWithButton';
import { VantorHeaderLabel } from './VantorHeaderLabel';
import { VantorHorButton } from './VantorHorButton';
import { VantorIconButton } from './VantorIconButton';
import { VantorInputMultiline } from './VantorInputMultiline';
import { VantorInputWithButton } from './VantorInputWithButton';
import { VantorInputWithIcon } from './VantorInputWithIcon';
import { VantorLabelElement } from './VantorLabelElement';
import { VantorLabelElementHorizontal } from './VantorLabelElementHorizontal';
import { VantorLabelUrlElement } from './VantorLabelUrlElement';
import { VantorList } from './VantorList';
import { VantorListWithSearch } from './VantorListWithSearch';
import { VantorLoadingComponent, VantorLoadingComponentNoThemable } from './VantorLoadingComponent';
import { VantorLoginLogo, VantorLoginLogoNoThemable } from './VantorLoginLogo';
import { VantorLoginLogoAzure } from './VantorLoginLogoAzure';
import { VantorMainAzureButton } from './VantorMainAzureButton';
import { VantorMultiChoicePicker } from './VantorMultiChoicePicker';
import { VantorNoDataInformation } from './VantorNoDataInformation';
import { VantorPicker } from './VantorPicker';
import { VantorPlusBubleButton } from './VantorPlusBubleButton';
import { VantorSectionListWithSearch } from './VantorSectionListWithSearch';
import { VantorSecureInput } from './VantorSecureInput';
import { VantorSignumInput } from './VantorSignumInput';
import { VantorStyledContainer } from './VantorStyledContainer';
import { VantorStyledContent } from './VantorStyledContent';
import { VantorStyledFooter } from './VantorStyledFooter';
import { VantorStyledHeader } from './VantorStyledHeader';
import { VantorStyles } from './VantorStyles';
import { VantorToolbarButton } from './VantorToolbarButton';
import { VantorToolbarMenu, VantorToolbarMenuButton } from './VantorToolbarMenu';

/** All parts for screens. The app itself imports each part from its own folder, and so loads only what it needs. */
export const VantorComponents = {
  VantorButton,
  VantorFooterButton,
  VantorHorButton,
  VantorBubleButton,
  VantorPlusBubleButton,
  VantorIconButton,
  VantorMainAzureButton,

  VantorFormInput,
  VantorFormInputMultiline,
  VantorFormLabel,
  VantorFormSegmentInput,
  VantorFormText,
  VantorFormCheckbox,
  VantorFormPicker,
  VantorFormMultiChoicePicker,
  VantorFormWithButton,
  VantorHeaderLabel,

  VantorCheckbox,
  VantorCheckboxWithLabel,
  VantorInputMultiline,
  VantorSecureInput,
  VantorSignumInput,
  VantorInputWithIcon,
  VantorInputWithButton,
  VantorPicker,
  VantorMultiChoicePicker,
  VantorFilePicker,

  VantorList,
  VantorListWithSearch,
  VantorSectionListWithSearch,
  VantorCollapsingList,
  VantorNoDataInformation,

  VantorLabelElement,
  VantorLabelElementHorizontal,
  VantorLabelUrlElement,
  VantorStyledHeader,
  VantorStyledContent,
  VantorStyledContainer,
  VantorStyledFooter,

  VantorLoadingComponent,
  VantorLoadingComponentNoThemable,
  VantorModalWindow: CustomModal,

  VantorAutoSizeHeaderTitle,
  VantorLoginLogo,
  VantorLoginLogoNoThemable,
  VantorLoginLogoAzure,
  VantorActionBox,
  VantorToolbarButton,
  VantorToolbarMenu,
  VantorToolbarMenuButton,
  VantorStyles,
  VantorIcon,

  // These belong to the main shell. Read them only when needed, because the shell itself uses the kit.
  get VantorMenuTilesContainer() {
    return getShellParts().MenuTilesContainer;
  },
  get VantorMenuSubsectionContainer() {
    return getShellParts().MenuSubsectionContainer;
  },
  get VantorDrawerMenuContainer() {
    return getShellParts().DrawerMenuContainer;
  },
};
