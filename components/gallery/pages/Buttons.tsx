import { useState } from 'react';
import { View } from 'react-native';
import { vantorToast } from '../../../base/utils/vantorToast';
import { CustomModal, FILLED } from '../../ModalWindow';
import { getResetPasswordModalStyles } from '../../ModalWindow/styles';
import { getTheme } from '../../theme';
import { VantorButton } from '../../VantorButton';
import { VantorFooterButton } from '../../VantorFooterButton';
import { VantorHorButton } from '../../VantorHorButton';
import { VantorIconButton } from '../../VantorIconButton';
import { VantorMainAzureButton } from '../../VantorMainAzureButton';
import { VantorPlusBubleButton } from '../../VantorPlusBubleButton';
import { VantorStyledContent } from '../../VantorStyledContent';
import { VantorStyledFooter } from '../../VantorStyledFooter';
import { VantorSwitch } from '../../VantorSwitch';

const nothing = () => {};

const ask = () =>
  CustomModal({
    title: 'Cancel this RMA?',
    content: 'The places and lines that you entered are not kept.',
    buttons: [
      { text: 'Yes', ...FILLED },
      { text: 'No', onPress: nothing },
    ],
  });

const tellMuch = () =>
  CustomModal({
    title: 'What the fault codes mean',
    content: 'A base station reports each fault with a code and the time at which it was first seen. '.repeat(30),
  });

export function Buttons() {
  const [on, setOn] = useState(true);
  const { defaultTransparentButton } = getResetPasswordModalStyles(getTheme());
  return (
    <>
      <VantorStyledContent>
        <VantorButton text="Button" action={nothing} />
        <VantorButton text="With icon" icon="download-save1" action={nothing} />
        <VantorButton text="Disabled" disabled action={nothing} />
        <VantorButton text="A button with a text that is far too long for one line of it" action={nothing} />
        <View style={{ flexDirection: 'row' }}>
          <VantorIconButton iconSource="phone" onPress={nothing} />
          <VantorIconButton iconSource="view-list1" onPress={nothing} />
        </View>
        <VantorHorButton text="Forgot PIN?" onPress={nothing} />
        <View style={{ padding: 10, gap: 10 }}>
          <VantorMainAzureButton primary text="Log in" height={48} action={nothing} />
          <VantorMainAzureButton text="Use PIN" action={nothing} />
          <VantorMainAzureButton primary disabled text="Log in" action={nothing} />
        </View>
        <View style={[{ margin: 10, borderWidth: 1 }, defaultTransparentButton]}>
          <VantorSwitch text="Synchronise" value={on} action={setOn} />
          <VantorSwitch text="Off" value={false} />
          <VantorSwitch text="Disabled" value={false} disabled />
          <VantorSwitch text="Show modules that are not available in your country as well" value />
        </View>
        <VantorButton text="Question" action={ask} />
        <VantorButton text="Long help" action={tellMuch} />
        <VantorButton
          text="Toast"
          action={() => vantorToast.showLongToast('The RMA was saved and waits for the network')}
        />
      </VantorStyledContent>
      <View>
        <VantorPlusBubleButton visible onPress={nothing} />
      </View>
      <VantorStyledFooter>
        <VantorFooterButton row={0} text="Clear" action={nothing} />
        <VantorFooterButton row={0} text="Save" disabled action={nothing} />
        <VantorFooterButton row={1} primary text="Order" action={nothing} />
      </VantorStyledFooter>
    </>
  );
}
