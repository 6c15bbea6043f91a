import { useState } from 'react';
import { FormRow } from '../FormRow';
import type { FormLabelProps } from '../FormRow/FormLabel';
import { ModalPickerButton } from '../ModalPickerButton';
import { withTheme } from '../theme';
import { type ChoiceItem, VantorMultiChoicePicker } from '../VantorMultiChoicePicker';
import { choiceText, getNumberOfCheckedItems } from './choiceText';

export type { ChoiceItem as MultiPickerItem } from '../VantorMultiChoicePicker';

export interface VantorFormMultiChoicePickerProps extends Omit<FormLabelProps, 'colon'> {
  readonly children: readonly ChoiceItem[];
  /** Called with all items when the list closes. */
  readonly setSelectedItems?: (items: readonly ChoiceItem[]) => void;
  /** When this text changes, the button shows it until the items change. */
  readonly locationButtonText?: string;
  readonly isValid?: boolean;
  /** Not used, since the row opens its list itself. */
  readonly onLocationButtonPress?: () => unknown;
}

const textOf = (items: readonly ChoiceItem[]) => choiceText(getNumberOfCheckedItems(items), items);

/** A form row in which the user can choose several of the `children`. */
export const VantorFormMultiChoicePicker = withTheme((props: VantorFormMultiChoicePickerProps) => {
  const { children, setSelectedItems, locationButtonText = '', isValid, onLocationButtonPress: _, ...label } = props;
  const [isModalVisible, setModalVisible] = useState(false);
  const [seen, setSeen] = useState({ children, locationButtonText });
  const [buttonText, setButtonText] = useState(() => (children.length ? textOf(children) : locationButtonText));

  if (seen.children !== children || seen.locationButtonText !== locationButtonText) {
    setSeen({ children, locationButtonText });
    setButtonText(seen.children !== children ? textOf(children) : locationButtonText);
  }

  const toggle = () => setModalVisible((visible) => !visible);
  return (
    <>
      <FormRow {...label}>
        <ModalPickerButton
          theme={label.theme}
          contentDescription={label.label}
          icon="chevron-down"
          buttonText={buttonText}
          onPressButton={toggle}
          isInvalid={!isValid}
        />
      </FormRow>
      <VantorMultiChoicePicker
        theme={label.theme}
        contentDescription={label.label}
        showModal={isModalVisible}
        toggleModal={toggle}
        setSelectedItems={setSelectedItems}
        setButtonText={(count: number, items: readonly ChoiceItem[]) => setButtonText(choiceText(count, items))}
        getNumberOfCheckedItems={getNumberOfCheckedItems}
      >
        {children}
      </VantorMultiChoicePicker>
    </>
  );
});
