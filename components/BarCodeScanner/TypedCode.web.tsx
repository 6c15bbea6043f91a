import { useState } from 'react';
import { View } from 'react-native';
import { t } from '../../base/texts';
import { VantorFooterButton } from '../VantorFooterButton';
import { VantorInputWithIcon } from '../VantorInputWithIcon';
import { getBarCodeScannerStyles } from './styles';
import type { TypedCodeProps } from './typedCodeProps';

/** Most computers have no camera that a unit could be held in front of, so the user types the code. */
export function TypedCode({ theme, onRead }: TypedCodeProps) {
  const styles = getBarCodeScannerStyles(theme);
  const [code, setCode] = useState('');
  const submit = () => {
    if (code.trim()) onRead({ data: code.trim() });
  };
  return (
    <View style={styles.typed}>
      <View style={styles.typedField}>
        <VantorInputWithIcon
          theme={theme}
          autoFocus
          autoCapitalize="none"
          autoCorrect={false}
          placeholder={t('BarCodeScanner.TypeCode')}
          value={code}
          onChangeText={setCode}
          onSubmitEditing={submit}
        />
      </View>
      <View style={styles.typedButton}>
        <VantorFooterButton primary theme={theme} text={t('Commons.Submit')} disabled={!code.trim()} action={submit} />
      </View>
    </View>
  );
}
