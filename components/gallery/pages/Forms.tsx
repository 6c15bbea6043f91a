import { useState } from 'react';
import { VantorComponents } from '../..';
import { CustomModal } from '../../ModalWindow';
import { digitsOnlyValue, required, runValidators, valueMinLength } from '../../Validators';
import type { MultiPickerItem } from '../../VantorFormMultiChoicePicker';

const {
  VantorFooterButton,
  VantorFormCheckbox,
  VantorFormInput,
  VantorFormInputMultiline,
  VantorFormLabel,
  VantorFormMultiChoicePicker,
  VantorFormPicker,
  VantorFormSegmentInput,
  VantorFormText,
  VantorFormWithButton,
  VantorHeaderLabel,
  VantorLabelElement,
  VantorStyledContent,
  VantorStyledFooter,
} = VantorComponents;

const nothing = () => {};
const help = () => CustomModal({ title: 'Place', content: 'Where the faulty unit stands.' });

const choices = ['Unspecified', 'Broken on arrival', 'Fails after some hours in a warm room'].map((label) => ({
  key: label,
  label,
  value: label,
}));

const countries: readonly MultiPickerItem[] = ['Norway', 'Sweden', 'Finland'].map((label, index) => ({
  key: label,
  label,
  value: label,
  checked: index > 0,
}));

const serialChecks = [required, digitsOnlyValue, valueMinLength(3)];

export function Forms() {
  const [serial, setSerial] = useState('1a');
  const [fault, setFault] = useState('Unspecified');
  const [agreed, setAgreed] = useState(true);
  const [chosen, setChosen] = useState(countries);
  const [note, setNote] = useState('');
  return (
    <>
      <VantorStyledContent>
        <VantorHeaderLabel item={{ label: 'New RMA line', value: 1 }} />
        <VantorFormLabel label="Faulty unit" helpModal={help} />
        <VantorFormInput
          label="Serial number"
          value={serial}
          onChangeText={setSerial}
          validate={serialChecks}
          valid={runValidators(serial, serialChecks).length === 0}
          onBarcodePress={nothing}
        />
        <VantorFormInput
          label="Place"
          helpModal={help}
          value="Oslo, roof of the old harbour hall"
          onSearchPress={nothing}
        />
        <VantorFormInput label="Date" value="" onDatePickPress={nothing} />
        <VantorFormInput label="Contract" value="Can't be changed" disable editable={false} />
        <VantorFormSegmentInput
          label="Product number"
          value="KDU 137 925/31"
          onSearchPress={nothing}
          onBarcodePress={nothing}
          description="Radio unit, dual band"
        />
        <VantorFormText label="Revision" value="R2B" />
        <VantorFormPicker label="Fault" selectedValue={fault} onValueChange={setFault}>
          {choices}
        </VantorFormPicker>
        <VantorFormMultiChoicePicker label="Countries" isValid setSelectedItems={setChosen}>
          {chosen}
        </VantorFormMultiChoicePicker>
        <VantorFormWithButton
          label="Site"
          locationButtonText="Choose a site"
          onLocationButtonPress={nothing}
          isInvalid
        />
        <VantorFormCheckbox label="Ship only" checked={agreed} onPress={() => setAgreed(!agreed)} />
        <VantorFormInputMultiline label="Note" value={note} onChangeText={setNote} />
        <VantorLabelElement item={{ label: 'Warranty', value: 'Ended' }} alert description="Since May" />
      </VantorStyledContent>
      <VantorStyledFooter>
        <VantorFooterButton text="Clear" action={nothing} />
        <VantorFooterButton primary text="Add line" action={nothing} />
      </VantorStyledFooter>
    </>
  );
}
