import { useState } from 'react';
import { View } from 'react-native';
import { InputSegment } from '../../InputSegment';
import { VantorCheckbox } from '../../VantorCheckbox';
import { VantorCheckboxWithLabel } from '../../VantorCheckboxWithLabel';
import { VantorInputMultiline } from '../../VantorInputMultiline';
import { VantorInputWithButton } from '../../VantorInputWithButton';
import { VantorInputWithIcon } from '../../VantorInputWithIcon';
import { VantorSecureInput } from '../../VantorSecureInput';
import { VantorSignumInput } from '../../VantorSignumInput';
import { VantorStyledContent } from '../../VantorStyledContent';

const nothing = () => {};
const LONG = 'TU8XK4102933, TU8XK4102934 and all other units of the northern valley site';
const LINES = ['CXP 901 31', 'CXP 901 32', 'CXP 901 33', 'CXP 901 34', 'CXP 901 35', 'CXP 901 36'].join('\n');

export function Inputs() {
  const [text, setText] = useState('TU8XK4102933');
  const [lines, setLines] = useState(LINES);
  const [checked, setChecked] = useState(true);
  return (
    <VantorStyledContent>
      <View style={{ padding: 10, gap: 10 }}>
        <VantorInputWithIcon placeholder="Empty, with a label" />
        <VantorInputWithIcon placeholder="Serial number" value={text} onChangeText={setText} showClearIcon />
        <VantorInputWithIcon
          contentDescription="Many icons"
          value={LONG}
          onSearchPress={nothing}
          onDatePickPress={nothing}
          onBarcodePress={nothing}
        />
        <VantorInputWithIcon
          placeholder="Invalid"
          value="12x"
          valid={false}
          invalidText={['Only digits allowed. ', 'Must have at least 4 characters. ']}
        />
        <VantorInputWithIcon placeholder="Disabled" value="Cannot be changed" editable={false} disable />
        <VantorInputWithIcon placeholder="Opens a search" value="Site 4" editable={false} onSearchPress={nothing} />
        <VantorInputWithIcon placeholder="Grows" multiline autoHeight value={lines} onChangeText={setLines} />
        <VantorSignumInput placeholder="User id" value={text} onChangeText={setText} />
        <VantorSignumInput placeholder="User id" valid={false} invalidText="Cannot be empty. " />
        <VantorSignumInput
          contentDescription="User ids"
          multiline
          noOfLines={4}
          value={lines}
          onChangeText={setLines}
        />
        <InputSegment placeholder="Segment" onSearchPress={nothing} onBarcodePress={nothing} />
        <InputSegment
          contentDescription="Part"
          value={LONG}
          valid={false}
          invalidText="Unknown part. "
          showClearIcon
          onBarcodePress={nothing}
        />
        <InputSegment
          contentDescription="Disabled segment"
          value="Disabled"
          disable
          editable={false}
          onBarcodePress={nothing}
        />
        <VantorInputMultiline label="Fault description" value={text} onChangeText={setText} />
        <VantorInputMultiline accessibilityLabel="Comment" value="" errorText="Cannot be empty. " minRows={2} />
        <VantorInputWithButton placeholder="Node" buttonContent={{ text: 'Search', onPress: nothing }} />
        <View style={{ flexDirection: 'row' }}>
          <VantorCheckbox contentDescription="Checked" checked={checked} onPress={() => setChecked(!checked)} />
          <VantorCheckbox contentDescription="Unchecked" checked={!checked} onPress={() => setChecked(!checked)} />
          <VantorCheckbox contentDescription="Checked and disabled" checked disabled />
          <VantorCheckbox contentDescription="Unchecked and disabled" checked={false} disabled />
        </View>
        <VantorCheckboxWithLabel
          label="Do not show this again"
          checked={checked}
          onPress={() => setChecked(!checked)}
        />
        <VantorCheckboxWithLabel label="I accept the terms of the repair" errorText={['Must be accepted']} />
      </View>
    </VantorStyledContent>
  );
}

export function Pins() {
  const [pin, setPin] = useState('');
  const errors = pin.length > 0 && pin.length < 4 ? ['Must have at least 4 characters. '] : [];
  return (
    <VantorStyledContent>
      <View style={{ padding: 10, gap: 10 }}>
        <VantorSecureInput text="PIN" value={pin} onChangeText={setPin} errorText={errors} keyboardType="numeric" />
        <VantorSecureInput text="Empty" />
        <VantorSecureInput text="Filled" value="123456" />
        <VantorSecureInput text="Label stays" size="Large" value="123456" />
        <VantorSecureInput text="Small" size="Small" />
        <VantorSecureInput text="Invalid" value="12" errorText={['Only digits allowed. ', 'Too short. ']} />
        <VantorSecureInput text="Disabled" disable editable={false} />
      </View>
    </VantorStyledContent>
  );
}
