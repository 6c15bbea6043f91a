import { useState } from 'react';
import { View } from 'react-native';
import { DatePicker } from '../../DatePicker';
import { ModalPickerButton } from '../../ModalPickerButton';
import { VantorFilePicker } from '../../VantorFilePicker';
import { VantorFormMultiChoicePicker } from '../../VantorFormMultiChoicePicker';
import { VantorPicker } from '../../VantorPicker';
import { VantorStyledContent } from '../../VantorStyledContent';

const nothing = () => {};
const NAMES = ['Northern valley radio', 'Harbour', 'Old town', 'Airport', 'University', 'Stadium', 'Central station'];
const OPTIONS = NAMES.map((label) => ({ key: label, value: label, label }));
const MANY = Array.from({ length: 2000 }, (_, index) => ({ key: index, value: index, label: `Customer ${index}` }));

export function Pickers() {
  const [files, setFiles] = useState([
    { name: 'log-2024-03-08.txt' },
    { name: 'a photograph with a very long name.jpg' },
  ]);
  const [sites, setSites] = useState(OPTIONS.map((option, index) => ({ ...option, checked: index === 1 })));
  const [isCalendarOpen, setCalendarOpen] = useState(false);
  const [day, setDay] = useState<string>();
  const close = () => setCalendarOpen(false);
  return (
    <VantorStyledContent>
      <View style={{ padding: 10, gap: 10 }}>
        <VantorPicker contentDescription="Site">{OPTIONS}</VantorPicker>
        <VantorPicker noInitialValue contentDescription="Customer">
          {MANY}
        </VantorPicker>
        <VantorPicker noInitialValue valid={false} invalidText="Cannot be empty. ">
          {OPTIONS}
        </VantorPicker>
        <VantorPicker disable>{OPTIONS}</VantorPicker>
        <ModalPickerButton buttonText="Location" onPressButton={nothing} />
        <ModalPickerButton buttonText={day ?? 'Date'} onPressButton={() => setCalendarOpen(true)} />
        {isCalendarOpen && (
          <DatePicker
            label="Date"
            onDismiss={close}
            onChoose={(chosen) => {
              setDay(chosen.toDateString());
              close();
            }}
          />
        )}
        <ModalPickerButton isInvalid />
        <VantorFormMultiChoicePicker
          label="Sites"
          isValid
          setSelectedItems={(items) => setSites(items as typeof sites)}
        >
          {sites}
        </VantorFormMultiChoicePicker>
        <VantorFilePicker
          label="Files"
          files={files}
          noSelectionText="Files were not selected"
          buttonText="Attach files"
          onButtonPress={nothing}
          onItemDeletePress={({ name }) => setFiles(files.filter((file) => file.name !== name))}
        />
        <VantorFilePicker
          label="Files"
          files={[]}
          noSelectionText="Files were not selected"
          buttonText="Attach files"
          onButtonPress={nothing}
          onItemDeletePress={nothing}
        />
      </View>
    </VantorStyledContent>
  );
}
